import { View, type StyleProp, type ViewStyle } from 'react-native'
import { showDate, type DateRange } from '@/base/dates'
import type { IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { AppIcon } from '@/ui/controls/AppIcon'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { pickPeriod } from '@/ui/dialogs/questions'
import { fromToday, joined } from './lines'
import { CardText } from './pieces'

type Shared = {
  /** With this callback the filter can be removed, and the field is taller, with its icon first and a cross last. */
  onClear?: () => void
  /** When this is set, a tap on the arrow opens nothing. */
  isArrowApart?: boolean
  style?: StyleProp<ViewStyle>
}

type Props = Shared & {
  /** The label shows while there is no `value`. */
  label: Words
  value?: string
  icon?: IconName
  onPress: () => void
}

/** Shows the filter that narrows a section's rows. */
export function FilterField({ label, value, icon, onPress, onClear, isArrowApart, style }: Props) {
  const styles = useFilterFieldStyle()
  const { wp } = useResponsiveScreen()
  const say = useSay()
  const picture = icon && <AppIcon name={icon} size={wp(15)} color={COLORS.primary} />
  const end =
    value && onClear ? (
      <IconButton
        icon="xmark"
        label={`${say('clear')}: ${say(label)}`}
        size={wp(15)}
        color={COLORS.black}
        hitSlop={4}
        style={styles.end}
        onPress={onClear}
      />
    ) : (
      <View style={styles.end}>
        {(!onClear && picture) || <AppIcon name="solidDownArrow" size={wp(16)} color={COLORS.text} />}
      </View>
    )
  const isEndApart = isArrowApart || (value && onClear)

  return (
    <View style={[styles.field, onClear && styles.tall, style]}>
      <Touch aria-label={joined([say(label), value], ', ')} hitSlop={4} style={styles.opener} onPress={onPress}>
        {onClear && picture}
        <CardText
          size={12.5}
          color={value ? COLORS.black : COLORS.text}
          numberOfLines={onClear ? 2 : 1}
          style={styles.text}
        >
          {value || say(label)}
        </CardText>
        {!isEndApart && end}
      </Touch>
      {!!isEndApart && end}
    </View>
  )
}

type PeriodProps = Shared & {
  period?: DateRange
  min?: string
  /** This words the period from its first and last day. The default is "first To last". */
  tell?: (first: string, last: string) => string
  onChoose: (period: DateRange) => void
}

export const firstDayOnly = (first: string) => `${first}...`

/** A reset in the period's dialog returns to today, unless the field has a cross that removes the period. */
export function PeriodField({ period, min, tell, onChoose, ...field }: PeriodProps) {
  const { DT_FORMAT } = useAccess()
  const say = useSay()

  async function openDatePicker() {
    const chosen = await pickPeriod({ selected: period, min })
    if (chosen) onChoose(chosen)
    else if (chosen === null && !field.onClear) onChoose(fromToday())
  }

  const first = showDate(period?.startDate, DT_FORMAT)
  const last = showDate(period?.endDate, DT_FORMAT)
  const value = period && (tell?.(first, last) ?? `${first} ${say('to')} ${last}`)
  return <FilterField label="select_date" icon="dashboardDate" value={value} onPress={openDatePicker} {...field} />
}

const useFilterFieldStyle = makeStyle(({ colors, wp, hp }) => ({
  field: {
    flexShrink: 1,
    flexDirection: 'row',
    height: Math.max(28, hp(32)),
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  tall: { height: Math.max(42, wp(45)), borderRadius: 10 },
  opener: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: wp(9), gap: wp(5) },
  text: { flexGrow: 1, flexShrink: 1 },
  end: { width: wp(28), alignItems: 'center', justifyContent: 'center' },
}))
