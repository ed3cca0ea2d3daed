/*
 * Draws one entry of a day as a pressable row with a colour bar, name, type and times. The entry
 * may be an exam, a holiday or an event, and the name and type are taken from different places
 * accordingly. The row does not open anything by itself but reports the press to its parent, which
 * also decides whether the bell is shown.
 */
import { View } from 'react-native'
import type { CalendarItem } from '@/api/endpoints/calendar'
import { showTime } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { IconLine } from '@/ui/cards/IconLine'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { colorOf } from './days'
import { isExam, kindOf } from './entryKinds'

type Props = { item: CalendarItem; hasBell: boolean; onPress: () => void }

export function DayItem({ item, hasBell, onPress }: Props) {
  const styles = useDayItemStyle()
  const say = useSay()
  // The exam check has to come first, so that an exam gets its own word whatever `kindOf` would
  // answer. An entry that is neither exam nor holiday shows its own `type`, and without one the
  // brackets are left out.
  const type = isExam(item) ? say('exam.exam') : kindOf(item) === 'holiday' ? say('holiday') : item.type
  // Missing times are removed before joining, so an entry with one time shows it without the word
  // 'to', and one with none shows an empty text.
  const times = [item.start_time, item.end_time].map(showTime).filter(Boolean)
  return (
    <Touch style={styles.row} onPress={onPress}>
      <AppIcon name="calendarRegularIcon" color={COLORS.text} />
      <View style={[styles.bar, { backgroundColor: colorOf(item) }]} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText
            fontWeight="medium"
            color={COLORS.primary}
            textTransform="capitalize"
            numberOfLines={1}
            style={styles.title}
          >
            {item.name || item.exam_name}
          </AppText>
          {!!type && (
            <AppText size={12} color={COLORS.muted} numberOfLines={1} style={styles.type}>{`(${type})`}</AppText>
          )}
        </View>
        <IconLine icon="clockrRegularIcon" text={times.join(` ${say('to')} `)} />
      </View>
      {hasBell && (
        <View role="img" aria-label={say('notified_entry')}>
          <AppIcon name="bell" color={COLORS.primary} />
        </View>
      )}
    </Touch>
  )
}

/**
 * The name may shrink and the type may not, so a long name is cut first. The type is held to 40%
 * of the line, which always leaves room for the name.
 */
const useDayItemStyle = makeStyle(({ colors }) => ({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: colors.brightGray,
  },
  bar: { width: 4, height: 32, borderRadius: 2 },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1 },
  type: { flexShrink: 0, maxWidth: '40%' },
}))
