/*
 * Holds the two building blocks that the notice cards share: a head with a coloured pill, date,
 * author and buttons, and a labelled box for HTML text. Both take what they show from their props,
 * and the head reads the date pattern from the access settings.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, View } from 'react-native'
import type { NoticeRecord } from '@/api/endpoints/notices'
import { DATE_FORMAT, showDate } from '@/base/dates'
import type { Maybe } from '@/base/present'
import { noticeColors } from '@/base/tables'
import type { Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { IconLine } from '@/ui/cards/IconLine'
import { IconRow, type IconAction } from '@/ui/cards/IconRow'
import { LabelBox } from '@/ui/cards/LabelBox'
import { AppText } from '@/ui/controls/AppText'
import { HtmlView } from '@/ui/html/HtmlView'

/**
 * Runs the gradient from the top left corner to the bottom right.
 */
const DIAGONAL = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } }

/**
 * Leaving `actions` undefined draws no button row at all, which is how the detail view hides it.
 */
type HeadProps = { notice: NoticeRecord; heading?: string; actions?: Maybe<IconAction>[] }

/**
 * The buttons are built once and placed in one of two spots: on the heading's line when there is a
 * heading, otherwise at the end of the head, centred beside the date and author.
 */
export function NoticeHead({ notice: { notice_type, create_at, created_by }, heading, actions }: HeadProps) {
  const styles = usePiecesStyle()
  // The date follows the pattern from the access settings, and the time is added in brackets.
  const { DT_FORMAT } = useAccess()
  const buttons = actions && <IconRow actions={actions} style={styles.buttons} />
  // `created_by` can be a plain name or an object with `full_name`, so both forms are handled; a
  // missing author gives undefined instead of throwing.
  return (
    <View style={styles.head}>
      <LinearGradient colors={noticeColors(notice_type)} {...DIAGONAL} style={styles.pill} />
      <View style={styles.texts}>
        {!!heading && (
          <View style={styles.line}>
            <AppText size={16} fontWeight="semiBold" color={COLORS.black} style={styles.texts}>
              {heading}
            </AppText>
            {buttons}
          </View>
        )}
        <IconLine icon="calendarRegularIcon" text={showDate(create_at, `${DT_FORMAT} (${DATE_FORMAT.HH_MM_A})`)} />
        <IconLine icon="user" text={typeof created_by === 'string' ? created_by : created_by?.full_name} />
      </View>
      {!heading && buttons}
    </View>
  )
}

/**
 * With `maxHeight` the text scrolls inside its box, as a card's title does beyond 250.
 * `nestedScrollEnabled` is needed for that on Android when the page itself scrolls, and `tabIndex`
 * lets the keyboard reach the box. Without a limit the box grows with its text.
 */
export function BoxedHtml({ label, html, maxHeight }: { label: Words; html?: string | null; maxHeight?: number }) {
  const text = <HtmlView html={html} />
  return (
    <LabelBox label={label}>
      {maxHeight ? (
        <ScrollView nestedScrollEnabled tabIndex={0} showsVerticalScrollIndicator={false} style={{ maxHeight }}>
          {text}
        </ScrollView>
      ) : (
        text
      )}
    </LabelBox>
  )
}

/**
 * The negative margins on `buttons` let the touch areas reach past their line, so they don't make
 * the head taller.
 */
const usePiecesStyle = makeStyle(() => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // The pill reaches through the card's padding to its edge.
  pill: { alignSelf: 'stretch', width: 8, marginLeft: -14, borderTopRightRadius: 8, borderBottomRightRadius: 8 },
  texts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  buttons: { marginVertical: -8, marginRight: -8 },
}))
