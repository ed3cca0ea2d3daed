/*
 * Shows the menu as groups of tiles, for a student or for staff, below a header with a search
 * field. The search text lives here: the field in the header's band changes it, and `searchMenu`
 * filters the groups by it on each render. Until the rights are there a loading indicator takes
 * the place of the menu, and a pull asks for a refresh through `useRefresh`.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { getFullName } from '@/base/format'
import { MENU_CATEGORIES, TEACHER_MENU_CATEGORIES } from '@/base/menus'
import { COLORS, makeStyle } from '@/base/theme'
import { useRightsState } from '@/session/rights/load'
import { useAppSelector, type RootState } from '@/session/store'
import { useNotificationCounts } from '@/session/unread'
import { useAuthState } from '@/session/useAuthState'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { EmptyView } from '@/ui/controls/EmptyView'
import { LoadingIndicator } from '@/ui/controls/LoadingIndicator'
import { GreetingHeader } from './GreetingHeader'
import { HomePage, useRefresh } from './HomePage'
import { searchMenu } from './menu'
import { MenuCategory, TeacherMenuCategory, useMenuCategoryStyle } from './MenuCard'

/**
 * Staff need all three lists: lengths of 5, 0 and 3 give false, and the menu waits. The result is
 * a plain boolean, so the screen renders again for it only when it flips, not whenever a list is
 * replaced.
 */
const selectHasLists = ({ auth }: RootState) =>
  [auth.permissionList, auth.userPermissionList, auth.instituteModules].every((list) => list.length)

/** The menu tab leads to every screen that the user may open. */
export default function Home() {
  const { user, isStudent, branchId } = useAuthState()
  const hasLists = useAppSelector(selectHasLists)
  // Students wait on this state, but staff wait on the lists above. For staff the state still
  // matters once loading has failed: the lists stay empty, and the indicator has to go or it would
  // turn for good.
  const rights = useRightsState()
  const { refresh } = useRefresh()
  const styles = useHomeStyle()
  const { card } = useMenuCategoryStyle()
  const { t } = useTranslation()
  const [search, onSearch] = useState('')

  const { refresh: getNotifications } = useNotificationCounts()
  // The counts belong to one reader in one branch, so a change of user, branch or role asks for
  // them again. `void` keeps the promise from being returned to React, which expects a cleanup
  // function or nothing.
  useEffect(() => void getNotifications(), [getNotifications, user, branchId, isStudent])

  const name = isStudent
    ? getFullName(user?.stuFirstName, user?.middleName, user?.stuLastName)
    : getFullName(user?.first_name, '', user?.last_name)
  // A search without a match leaves no groups, and the empty view takes their place.
  const groups = searchMenu(isStudent ? MENU_CATEGORIES : TEACHER_MENU_CATEGORIES, search, t)
  const Category = isStudent ? MenuCategory : TeacherMenuCategory

  const band = (
    <AppTextInput
      type="search"
      showIcon
      label={null}
      placeholder="search_here"
      value={search}
      onChangeText={onSearch}
    />
  )

  return (
    <HomePage
      top={(button) => <GreetingHeader name={name} band={band} refreshButton={button} />}
      onPull={refresh}
      overScrollMode="never"
      contentContainerStyle={styles.body}
    >
      {(isStudent ? rights === 'loading' : !hasLists) ? (
        rights !== 'failed' && (
          <View style={styles.waiting}>
            <LoadingIndicator modal={{ params: { color: COLORS.primary } }} />
          </View>
        )
      ) : groups.length ? (
        groups.map((group) => <Category key={`${group.categoryName} ${group.subCategories[0]?.name}`} data={group} />)
      ) : (
        <View style={card}>
          <EmptyView actionName={{ text: 'Menu' }} />
        </View>
      )}
    </HomePage>
  )
}

const useHomeStyle = makeStyle(({ height }) => ({
  body: { paddingHorizontal: 16, paddingBottom: 30 },
  waiting: { height: height / 1.8 },
}))
