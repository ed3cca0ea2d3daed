import { memo, useEffect } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'

type Props = {
  totRecords: number
  recordsPerPage?: number
  start: number
  setStart: (start: number) => void
  /** the page at `start` has come without a row: the pager hides, and leads back while there are rows before it */
  isEmpty?: boolean
  style?: StyleProp<ViewStyle>
}

/** First, previous, next and last page of a list that the screen asks for by offset. */
export const Pagination = memo(function Pagination(props: Props) {
  const { totRecords, recordsPerPage: size = 10, start, setStart, isEmpty, style } = props
  const look = usePaginationStyle()
  const { hp } = useResponsiveScreen()
  const last = Math.ceil(totRecords / size) - 1
  const page = Math.ceil(start / size)
  const previous = Math.max(0, start - size)

  useEffect(() => {
    // a total can count rows that no page holds
    if (isEmpty && start > 0 && last >= 0) setStart(last * size < start ? last * size : previous)
  }, [isEmpty, start, last, size, previous, setStart])

  if (isEmpty) return null
  const button = (icon: IconName, label: string, to: number, disabled: boolean) => (
    <IconButton
      icon={icon}
      label={label}
      size={hp(20)}
      color={disabled ? COLORS.lightPrimary : COLORS.primary}
      disabled={disabled}
      style={look.button}
      onPress={() => setStart(to)}
    />
  )
  return (
    <View style={[look.row, style]}>
      {button('anglesLeft', 'First page', 0, page === 0)}
      {button('angleLeft', 'Previous page', previous, page === 0)}
      <View style={look.circle}>
        <AppText size={20} fontWeight="semiBold" color={COLORS.white} aria-live="polite">
          {page + 1}
        </AppText>
      </View>
      {button('angleRight', 'Next page', start + size, page >= last)}
      {button('anglesRight', 'Last page', totRecords - size, page >= last)}
    </View>
  )
})

const usePaginationStyle = makeStyle(({ colors, hp }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingVertical: 8,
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
