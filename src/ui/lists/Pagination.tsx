/*
 * Draws four buttons around the number of the current page. The caller owns the offset: a press
 * computes a new `start` and passes it to `setStart`, and the number shown follows from the
 * `start` that comes back as a prop. Pages count from 0 in the calculations and from 1 on the
 * screen.
 */
import { memo } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { useSay, type TextKey } from '@/base/texts/words'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'
import { useBottomInset } from '../hooks/useBottomInset'

type Props = {
  totRecords: number
  recordsPerPage?: number
  start: number
  setStart: (start: number) => void
  style?: StyleProp<ViewStyle>
}

/** Offers the first, previous, next and last page of a list that is requested by offset. */
export const Pagination = memo(function Pagination(props: Props) {
  const { totRecords, recordsPerPage: size = 10, start, setStart, style } = props
  const styles = usePaginationStyle()
  const { hp } = useResponsiveScreen()
  const say = useSay()
  const inset = useBottomInset()
  // Without records this is -1, so `page >= last` holds and both forward buttons are off.
  const last = Math.ceil(totRecords / size) - 1
  // Rounding up suits offsets that are no multiple of the size. With 25 records in tens, the last
  // button goes to 15, which gives page 2 and equals `last`.
  const page = Math.ceil(start / size)
  // Going back from 15 leads to 5 and then to 0, since the offset may not become negative.
  const previous = Math.max(0, start - size)

  // `to` is a record offset, not a page number.
  const button = (icon: IconName, label: TextKey, to: number, disabled: boolean) => (
    <IconButton
      icon={icon}
      label={say(label)}
      size={hp(20)}
      color={disabled ? COLORS.lightPrimary : COLORS.primary}
      disabled={disabled}
      style={styles.button}
      onPress={() => setStart(to)}
    />
  )
  return (
    <View style={[styles.row, { paddingBottom: 8 + inset }, style]}>
      {button('anglesLeft', 'first_page', 0, page === 0)}
      {button('angleLeft', 'previous_page', previous, page === 0)}
      <View style={styles.circle}>
        <AppText size={20} fontWeight="semiBold" color={COLORS.white} aria-live="polite">
          {page + 1}
        </AppText>
      </View>
      {button('angleRight', 'next_page', start + size, page >= last)}
      {button('anglesRight', 'last_page', totRecords - size, page >= last)}
    </View>
  )
})

const usePaginationStyle = makeStyle(({ colors, hp }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingTop: 8,
    backgroundColor: colors.white,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  circle: {
    minWidth: hp(47),
    height: hp(47),
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: hp(24),
    backgroundColor: colors.primary,
  },
}))
