/*
 * Draws a field that opens a chooser on a tap and, once it has a value, offers a cross to clear
 * it. `FilterField` holds no state: the value comes from its parent, and both taps go back as
 * callbacks. `PeriodField` builds on it for dates, turning a period into text and the dialog's
 * answer into `onChange`.
 */
import { useTranslation } from 'react-i18next'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { showDate, type DateRange } from '@/app/dates'
import { useAccess } from '@/app/rights/useAccess'
import { AppIcon } from '@/ui/controls/AppIcon'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { pickPeriod } from '@/ui/dialogs/questions'
import type { IconName } from '@/ui/icons'
import { COLORS, makeStyle, useResponsiveScreen } from '@/ui/theme'
import { CardText } from './pieces'

type Look = {
  /** a tap on the arrow opens nothing */
  isArrowApart?: boolean
  style?: StyleProp<ViewStyle>
}
type Props = Look & { icon?: IconName; placeholder: string; value?: string; onPress: () => void; onClear: () => void }

/** Shows what a section's rows are narrowed to; its cross takes that away. */
export function FilterField({ icon, placeholder, value, onPress, onClear, isArrowApart, style }: Props) {
  const look = useFilterFieldStyle()
  const { wp } = useResponsiveScreen()
  const { t } = useTranslation()
  const arrow = (
    <View style={look.end}>
      <AppIcon name="solidDownArrow" size={wp(16)} color={COLORS.text} />
    </View>
  )
  // The cross stands beside the `Touch`, not in it, so clearing does not open the chooser too. An
  // empty `value` counts as none: the placeholder and the arrow show, and the cross is gone.
  return (
    <View style={[look.field, style]}>
      <Touch style={look.opener} onPress={onPress}>
        {icon && <AppIcon name={icon} size={wp(17)} color={COLORS.primary} />}
        <CardText size={12.5} color={value ? COLORS.black : COLORS.text} numberOfLines={2} style={look.text}>
          {value || placeholder}
        </CardText>
        {!value && !isArrowApart && arrow}
      </Touch>
      {!value && isArrowApart && arrow}
      {!!value && (
        <IconButton
          icon="xmark"
          label={`${t('clear')}: ${placeholder}`}
          size={wp(15)}
          color={COLORS.black}
          hitSlop={4}
          style={look.end}
          onPress={onClear}
        />
      )}
    </View>
  )
}

type PeriodProps = Look & { period?: DateRange; minDate?: string; onChange: (period?: DateRange) => void }

export function PeriodField({ period, minDate, onChange, ...look }: PeriodProps) {
  const { DT_FORMAT } = useAccess()
  const { t } = useTranslation()

  async function openDatePicker() {
    const picked = await pickPeriod({ selected: period, min: minDate })
    // A falsy answer from the dialog leaves the period as it is; undefined reaches `onChange`
    // through the cross alone.
    if (picked) onChange(picked)
  }

  return (
    <FilterField
      icon="dashboardDate"
      placeholder={t('select_date')}
      value={period && `${showDate(period.startDate, DT_FORMAT)} ${t('to')} ${showDate(period.endDate, DT_FORMAT)}`}
      onPress={openDatePicker}
      onClear={() => onChange(undefined)}
      {...look}
    />
  )
}

/**
 * The arrow and the cross share `end`, so both take the same width; `flex: 1` on `opener` makes
 * the rest of the field open the chooser.
 */
const useFilterFieldStyle = makeStyle(({ wp }) => ({
  field: { flexDirection: 'row', height: Math.max(42, wp(45)), borderRadius: 10 },
  opener: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: wp(9), gap: wp(5) },
  text: { flex: 1 },
  end: { width: wp(28), alignItems: 'center', justifyContent: 'center' },
}))
