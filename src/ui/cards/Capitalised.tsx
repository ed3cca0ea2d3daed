import { COLORS, makeStyle } from '@/base/theme'
import { AppText, type AppTextProps } from '../controls/AppText'

/** Draws a value of `LabelRows` with the first letter of each word in capitals. */
export const Capitalised = (text: AppTextProps) => (
  <AppText
    fontWeight="medium"
    color={COLORS.label}
    textTransform="capitalize"
    style={useCapitalisedStyle().value}
    {...text}
  />
)

/** Draws the title of an `InfoCard` with the first letter of each word in capitals. */
export const CapitalisedTitle = (text: AppTextProps) => (
  <AppText size={16} fontWeight="semiBold" color={COLORS.black} textTransform="capitalize" {...text} />
)

const useCapitalisedStyle = makeStyle(({ fs }) => ({
  value: { fontSize: fs(14), maxWidth: '100%' },
}))
