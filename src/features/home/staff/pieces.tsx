import { useTranslation } from 'react-i18next'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText, type AppTextProps } from '@/ui/controls/AppText'
import { Touch, type TouchProps } from '@/ui/controls/Touch'
import type { IconName } from '@/ui/icons'
import { COLORS, makeStyle } from '@/ui/theme'

/** One line of a row. */
export const Line = (text: AppTextProps) => <AppText size={13} color={COLORS.black} numberOfLines={1} {...text} />

/** What a row is about, and under it where that belongs. */
export const NameLines = ({ name, under }: { name: string; under: string }) => (
  <>
    <Line fontWeight="semiBold" textTransform="capitalize">
      {name}
    </Line>
    <Line size={12} color={COLORS.text} textTransform="capitalize">
      {under}
    </Line>
  </>
)

/** "(Class 5)", and nothing for nothing. */
export const bracketed = (text: string | null | undefined) => (text ? `(${text})` : '')

/** A small button in the school's colour; `children` stand before its label, which is a translation key. */
export function Pill({ label, children, style, ...touch }: TouchProps & { label: string }) {
  const look = usePiecesStyle()
  const { t } = useTranslation()
  return (
    <Touch hitSlop={6} style={[look.pill, style]} {...touch}>
      {children}
      <Line size={12} fontWeight="medium" color={COLORS.white}>
        {t(label)}
      </Line>
    </Touch>
  )
}

export function ViewAll({ onPress }: { onPress: () => void }) {
  const style = usePiecesStyle()
  return (
    <Pill label="view-all" style={style.viewAll} onPress={onPress}>
      <View style={style.eye}>
        <AppIcon name="showEye" size={10} color={COLORS.primary} />
      </View>
    </Pill>
  )
}

type FieldProps = {
  text: string
  /** the key of what a screen reader says before the text */
  label?: string
  icon?: IconName
  style?: StyleProp<ViewStyle>
  onPress: () => void
}

/** What a section's rows are chosen by: days, unless said otherwise. */
export function FilterField({ text, label = 'select_date', icon = 'calendarRegularIcon', style, onPress }: FieldProps) {
  const look = usePiecesStyle()
  const { t } = useTranslation()
  return (
    <Touch aria-label={`${t(label)}, ${text}`} hitSlop={4} style={[look.field, style]} onPress={onPress}>
      <Line size={12} fontWeight="medium" style={look.shrinks}>
        {text}
      </Line>
      <AppIcon name={icon} size={13} color={COLORS.primary} />
    </Touch>
  )
}

const usePiecesStyle = makeStyle(({ colors, hp }) => ({
  pill: {
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingHorizontal: 10,
    borderRadius: 20,
    backgroundColor: colors.primary,
  },
  viewAll: { paddingLeft: 4 },
  eye: {
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  field: {
    height: Math.max(28, hp(32)),
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  shrinks: { flexShrink: 1 },
}))
