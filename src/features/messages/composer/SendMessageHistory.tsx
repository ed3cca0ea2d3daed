/*
 * Shows one day's sent messages, with totals above and a calendar button over the list. The log
 * and the day belong to the parent; a picked day goes up through `setDay`. The list gets a copy of
 * the log whose `more` acts only after a failed load, while the "load_more" button calls the real
 * one. That button depends on the size of the reply: 10 rows keep it, 7 hide it.
 */
import { useNavigation } from '@react-navigation/native'
import dayjs from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import { View } from 'react-native'
import type { SmsHistory, SmsHistoryEntry } from '@/api/endpoints/messages'
import { showDate } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { InfoCard } from '@/ui/cards/InfoCard'
import { StatTiles } from '@/ui/cards/StatTiles'
import { AppButton } from '@/ui/controls/AppButton'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { IconButton } from '@/ui/controls/Touch'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import type { List } from '@/ui/lists/list'
import { PagedList, type CardProps } from '@/ui/lists/PagedList'
import { SentAt } from './SentAt'

// dayjs knows the "Do" of the heading's format, as in "3rd", only with this plugin. Extending
// changes the shared dayjs object, so once at load is enough.
dayjs.extend(advancedFormat)

type Props = { log: List<SmsHistoryEntry, SmsHistory>; day: string; setDay: (day: string) => void }

export function SendMessageHistory({ log, day, setDay }: Props) {
  const styles = useSendMessageHistoryStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  const inset = useBottomInset()
  // While the log isn't ready the tiles show a blank in place of figures. A total of 0 is still
  // shown, since `??` replaces only null and undefined.
  const totals = log.status === 'ready' ? log.reply : undefined
  // A row that came twice is shown once, so only the reply tells whether its page was full.
  const mayHaveMore = log.status === 'ready' && log.rows.length > 0 && (log.reply?.SmsHistory ?? []).length % 10 === 0
  // If the calendar reports no date, the current day is set again, so `day` is never emptied.
  const pickDay = () => navigate(ROUTES.customCalendar, { date: day, onDateSelect: (picked) => setDay(picked ?? day) })

  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <AppText size={15} fontWeight="medium" color={COLORS.black}>
          {showDate(day, 'dddd Do, MMMM YYYY')}
        </AppText>
        <StatTiles
          tiles={[
            { label: 'total_sent', value: totals?.TotalSent ?? ' ', tint: COLORS.sentMessage },
            { label: 'success', value: totals?.Success ?? ' ', tint: COLORS.successMessage },
            { label: 'failed', value: totals?.Failed ?? ' ', tint: COLORS.failedMessage },
          ]}
        />
      </View>
      <PagedList
        // The log grows by its button alone, never by scrolling.
        list={{ ...log, more: () => log.status === 'failed' && log.more() }}
        card={EntryCard}
        empty="send_message.message_history_on_date"
        showsEnd={false}
        bottom={
          <View style={styles.foot}>
            {mayHaveMore && <AppButton label="load_more" labelColor={COLORS.white} onPress={log.more} />}
          </View>
        }
      />
      <IconButton
        icon="calendarDaysSolidIcon"
        label={say('select_date')}
        size={22}
        color={COLORS.white}
        style={[styles.calendar, { marginBottom: inset }]}
        onPress={pickDay}
      />
    </View>
  )
}

/**
 * The WhatsApp badge depends only on whether `messageType` is there, not on its value: null and
 * undefined hide it, anything else shows it. A missing name or number becomes an empty text, so
 * the title never reads "undefined".
 */
function EntryCard({ row }: CardProps<SmsHistoryEntry>) {
  return (
    <InfoCard
      lead={<AppIcon name="envelope" color={COLORS.primary} />}
      title={`${row.name ?? ''} (${row.number ?? ''})`}
      badge={row.messageType != null && <AppIcon name="whatsapp" size={20} color={COLORS.whatsapp} />}
      foot={<SentAt entry={row} />}
    >
      <AppText color={COLORS.label}>{row.massage}</AppText>
    </InfoCard>
  )
}

/**
 * The calendar button floats over the list and takes up the right 16 + 54 = 70 points. The foot's
 * side padding of 84 keeps "load_more" clear of it, with 14 to spare. The radius of 27 is half of
 * 54, which makes the button round.
 */
const useSendMessageHistoryStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  head: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  foot: { minHeight: 70, paddingHorizontal: 84 },
  calendar: {
    position: 'absolute',
    right: 16,
    bottom: 20,
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 27,
    backgroundColor: colors.primary,
    ...SHADOW.shadow2,
  },
}))
