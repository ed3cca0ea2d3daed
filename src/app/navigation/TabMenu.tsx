import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { CommonActions } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import type { IconName } from '@/ui/icons'
import { COLORS, makeStyle } from '@/ui/theme'
import { showToaster } from '@/ui/toaster'
import { USER_TAB_MENU, type TabEntry } from '../menus'
import { useAccess } from '../rights/useAccess'
import { ROUTES } from '../routes'
import { USER_TYPES } from '../session/types'
import { useAppSelector } from '../store'

/** The bar under the tabs; a tab that isn't for this person says so when it is pressed. */
export function TabMenu({ navigation, state }: BottomTabBarProps) {
  const style = useTabStyle()
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const { mayShow } = useAccess()
  const userType = useAppSelector(({ auth }) => auth.userType)
  const hasBranch = useAppSelector(({ auth }) => !!auth.branchId)
  const [selected, setSelected] = useState<number>()
  const [lastState, setLastState] = useState(state)
  if (state !== lastState) {
    setLastState(state)
    if (state.index === 0) setSelected(0)
  }
  if (userType === USER_TYPES.teacher && !hasBranch) return null

  function open(tab: TabEntry, at: number) {
    if (!mayShow(tab)) return showToaster(t('dont_have_permission'), 'E')
    setSelected(at)
    navigation.dispatch(CommonActions.navigate(tab.routeName, { date: new Date() }))
  }

  /** for everyone, whatever their rights */
  function openDashboard(at: number) {
    setSelected(at)
    navigation.dispatch(
      CommonActions.navigate(userType === USER_TYPES.student ? ROUTES.studentDashboard : ROUTES.dashboard),
    )
  }

  return (
    <View role="tablist" style={[style.bar, { paddingBottom: bottom }]}>
      {USER_TAB_MENU[userType].map((tab, at) => {
        const isSelected = at === selected
        const icon = (isSelected ? tab.activeIcon : tab.inActiveIcon) as IconName
        const name = (
          <AppText fontWeight="semiBold" color={COLORS.unfillTab} numberOfLines={1} style={style.label}>
            {t(tab.name)}
          </AppText>
        )
        if (tab.name !== 'home')
          return (
            <Touch
              key={tab.name}
              role="tab"
              aria-selected={isSelected}
              style={style.cell}
              onPress={() => open(tab, at)}
            >
              <AppIcon name={icon} size={22} color={isSelected ? COLORS.primary : COLORS.unfillTab} />
              {name}
            </Touch>
          )
        return (
          <View key={tab.name} style={style.cell}>
            <Touch aria-label={t('dashboard.dashboard')} style={style.round} onPress={() => openDashboard(at)}>
              <AppIcon name={icon} size={26} />
            </Touch>
            <Touch role="tab" aria-selected={isSelected} onPress={() => open(tab, at)}>
              {name}
            </Touch>
          </View>
        )
      })}
    </View>
  )
}

const useTabStyle = makeStyle(({ colors, hp, height }) => ({
  bar: { flexDirection: 'row', backgroundColor: colors.white, boxShadow: '0 -2px 8px rgba(27, 31, 36, 0.12)' },
  cell: { flex: 1, height: hp(75), paddingTop: 4, gap: 4, alignItems: 'center', justifyContent: 'center' },
  round: {
    marginTop: -height / 18,
    width: hp(60),
    height: hp(60),
    borderRadius: hp(30),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    borderWidth: 1.5,
    borderColor: '#0000001a',
  },
  label: { fontSize: hp(12.5) },
}))
