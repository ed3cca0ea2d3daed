import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

/** Leads to the filter screen, and tells how many filters are in force. */
export function FilterButton({ filters, onPress }: { filters?: object | null; onPress: () => void }) {
  const style = useFilterStyle()
  const { hp } = useResponsiveScreen()
  const { t } = useTranslation()
  const count = Object.values(filters ?? {}).filter((value) => value !== null && value !== undefined).length
  return (
    <Touch
      aria-label={count ? `${t('filters')} (${count})` : t('filters')}
      hitSlop={12}
      onPress={() => onPress()}
      style={style.button}
    >
      <AppIcon name="filter" size={hp(22)} color={COLORS.primary} />
      {count > 0 && (
        <View style={style.badge}>
          <AppText size={8} fontWeight="semiBold" color={COLORS.white}>
            {count}
          </AppText>
        </View>
      )}
    </Touch>
  )
}

const useFilterStyle = makeStyle(({ colors, hp }) => ({
  button: { width: hp(28), height: hp(28), alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: -5,
    right: -5,
    width: 15,
    height: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.black,
  },
}))
