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
  <AppText
    fontWeight="semiBold"
    color={COLORS.black}
    textTransform="capitalize"
    style={useCapitalisedStyle().title}
    {...text}
  />
)

const useCapitalisedStyle = makeStyle(({ fs }) => ({
  value: { fontSize: fs(14), maxWidth: '100%' },
  title: { fontSize: fs(16) },
}))
