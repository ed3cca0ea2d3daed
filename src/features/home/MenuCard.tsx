/*
 * Draws one menu category as a titled card holding a grid of touchable entries. The card keeps the
 * entries the access check lets through, has gridOf split them into rows, and each cell then
 * translates its name, reads its unread count from the store and opens its route when pressed. The
 * two exported wrappers share that card and differ in whether one entry may be left out as a hole.
 * The exported styles size the cells from the screen's width, so three fit side by side.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, View } from 'react-native'
import { SLUGS } from '@/base/accessKeys'
import type { MenuGroup, MenuItem } from '@/base/menus'
import { openByName } from '@/base/navigation'
import { getEnvConfig } from '@/base/settings'
import { COLORS, makeStyle, SHADOW, useResponsiveScreen } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAppSelector } from '@/session/store'
import { unreadOf } from '@/session/unread'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { UnreadBadge } from '@/ui/controls/UnreadBadge'
import { gridOf } from './menu'

/**
 * The memo works because filtering and slicing pass on the same item objects, so a redraw of the
 * card leaves the cells with an unchanged item and index alone.
 */
const MenuCell = memo(function MenuCell({ item, index }: { item: MenuItem; index: number }) {
  const unread = useAppSelector(({ auth }) => unreadOf(auth.notificationCount, item.moduleName))
  const styles = useMenuCategoryStyle()
  const { hp } = useResponsiveScreen()
  const { t } = useTranslation()
  const onMenuPress = () => openByName(item.routeName, item.routeParams ?? {})

  // The length is measured on the translated name, so the smaller font depends on the language: 20
  // characters keep the normal size and 21 get the small one.
  return (
    <Enter index={index}>
      <Touch style={[styles.cell, { backgroundColor: item.backgroundColor }]} onPress={onMenuPress}>
        <View style={styles.icon}>
          <AppIcon name={item.icon} size={hp(item.iconHeight ?? 34)} color={item.iconColor} />
        </View>
        <AppText
          fontWeight={Platform.OS === 'ios' ? 'medium' : 'bold'}
          color={COLORS.black}
          numberOfLines={2}
          style={[styles.name, t(item.name).length > 20 && styles.long]}
        >
          {t(item.name)}
        </AppText>
        <UnreadBadge count={unread} style={styles.badge} />
      </Touch>
    </Enter>
  )
})

type Props = { data: MenuGroup }

/** Shows the entries of a category that the user may see, and nothing when there are none. */
function MenuCard({ data, holeName }: Props & { holeName?: string }) {
  const { mayShow } = useAccess()
  const styles = useMenuCategoryStyle()
  const { t } = useTranslation()
  // The rights are applied before the grid is laid out, so an entry the user may not see leaves no
  // gap, while the hole still takes its place in the count.
  const items = data.subCategories.filter(mayShow)
  if (!items.length) return null

  return (
    <View style={styles.card}>
      <AppText role="heading" fontWeight="bold" color={COLORS.primary} style={styles.title}>
        {t(data.categoryName)}
      </AppText>
      {gridOf(items, holeName).map((row, at) => (
        <View key={at} style={styles.row}>
          {row.map((item) => (
            <MenuCell key={item.name} item={item} index={items.indexOf(item)} />
          ))}
        </View>
      ))}
    </View>
  )
}

/**
 * Without a hole name gridOf drops nothing, since no entry is named undefined.
 */
export const MenuCategory = ({ data }: Props) => (
  <MenuCard data={data} holeName={getEnvConfig('API_SLUG') === SLUGS.orvanelAcademy ? 'student_of_month' : undefined} />
)

export const TeacherMenuCategory = ({ data }: Props) => <MenuCard data={data} />

export const useMenuCategoryStyle = makeStyle(({ colors, hp, fs, width }) => {
  // The 96 covers the 28 that the page pads at its sides, the card's 22 and six cell margins of 7,
  // which make 92, with 4 to spare. A width of 390 gives cells of 98, and caps the names at about
  // 12.8 and the long ones at 11.
  const side = (width - 96) / 3
  return {
    card: {
      marginTop: 8,
      paddingVertical: 12,
      paddingHorizontal: 11,
      borderRadius: 10,
      backgroundColor: colors.white,
      ...SHADOW.shadow1,
    },
    title: { fontSize: fs(18), marginHorizontal: 10, marginBottom: 2 },
    row: { flexDirection: 'row' },
    cell: { width: side, height: side, margin: 7, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
    icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
    // The longest word fits on a line, and the longest names in a smaller font on two.
    name: { marginTop: 3, fontSize: Math.min(fs(14), side / 7.65), textAlign: 'center' },
    long: { fontSize: Math.min(fs(14), side / 8.9) },
    badge: { top: -6, right: 14 },
  }
})
