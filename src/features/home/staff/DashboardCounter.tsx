/*
 * Shows the day's figures as pressable tiles, each leading to the screen that belongs to it.
 * `DashboardCounter` combines the loaded statistic with the user's rights and decides for each
 * tile whether it is drawn and whether it is barred. `Counter` turns that into a translated label,
 * figures and a press action, and `CounterBox` only draws the result. The style hook at the end is
 * shared with the page itself, which takes its body spacing from it.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, View } from 'react-native'
import type { DashboardStatistic, Presence } from '@/api/endpoints/dashboards'
import type { Figure } from '@/api/replies'
import type { Feature } from '@/base/accessKeys'
import { num } from '@/base/format'
import type { IconName } from '@/base/icons'
import { openByName } from '@/base/navigation'
import { ROUTES, type RouteKey } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useRightsState } from '@/session/rights/load'
import { useAccess } from '@/session/rights/useAccess'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'

/**
 * A tile fills either `value` or the pair `present` and `absent`. The box shows the pair only when
 * both are defined, and otherwise falls back to `value`.
 */
type Numbers = { value?: Figure; present?: number; absent?: number }
type Look = { label: string; icon: IconName; iconColor: string }
type Tile = Look & {
  route: RouteKey
  right: Feature
  /** The counter shows even without the right, though it then leads nowhere. */
  isForAll?: boolean
  numbers: (data: NonNullable<DashboardStatistic['data']>) => Numbers | undefined
}

// People on leave count as absent.
const presenceOf = (count: Presence | undefined) =>
  count && { present: num(count.total_present), absent: num(count.total_absent) + num(count.total_leave) }

/**
 * The position in this list sets both the place on the screen and the `index` handed to the
 * entrance animation. The label doubles as the React key, so it must be unique.
 */
const TILES: Tile[] = [
  {
    label: 'dashboard.total-stud',
    icon: 'userGraduate',
    iconColor: '#E7A873',
    route: 'students',
    right: 'manageStudents',
    isForAll: true,
    numbers: (data) => ({ value: data.total_students }),
  },
  {
    label: 'dashboard.total-fac',
    icon: 'userSolidIcon',
    iconColor: '#5DA55D',
    route: 'userList',
    right: 'manageUsers',
    numbers: (data) => ({ value: data.total_faculties }),
  },
  {
    label: 'dashboard.stud-attendance',
    icon: 'userCheckSolid',
    iconColor: '#5EA5BB',
    route: 'batchList',
    right: 'takeAttendance',
    // With 40 present, 3 absent and 2 on leave, the tile shows 40 and 5. Before the reply there is
    // no counter, so this returns undefined. Spreading undefined adds no props, and the box is
    // left without figures.
    numbers: (data) => presenceOf(data.attendance_counter?.student),
  },
  {
    label: 'dashboard.fac-attendance',
    icon: 'userClock',
    iconColor: '#8787E2',
    route: 'facultyAttendance',
    right: 'teacherAttendance',
    numbers: (data) => presenceOf(data.attendance_counter?.faculty),
  },
]

type BoxProps = Look & Numbers & { isLoading: boolean; disabled: boolean; index: number; onPress: () => void }

/**
 * `touch` holds what remains after the named props, which is `disabled` and `onPress`. The figures
 * are compared with undefined and not tested for truth, so a day with 0 present still shows the
 * pair.
 */
function CounterBox({ label, value, present, absent, icon, iconColor, isLoading, index, ...touch }: BoxProps) {
  const styles = useDashboardStyle()
  const { hp, fs } = useResponsiveScreen()
  const say = useSay()
  return (
    <Enter index={index} step={200} style={styles.back}>
      <Touch opacity={0.4} style={styles.front} {...touch}>
        <AppText fontWeight="semiBold" size={fs(14)} color={COLORS.black} numberOfLines={1}>
          {label}
        </AppText>
        <View style={styles.numbers}>
          {isLoading ? (
            <ActivityIndicator size="small" color={iconColor} aria-label={say('loading')} />
          ) : present !== undefined && absent !== undefined ? (
            <AppText style={styles.presence}>
              {`${say('dashboard.present')}- ${present}\n${say('dashboard.absent')}- ${absent}`}
            </AppText>
          ) : (
            <AppText fontWeight="medium" size={fs(19)}>
              {value}
            </AppText>
          )}
          <View style={styles.badge}>
            <AppIcon name={icon} size={hp(20)} color={COLORS.primary} />
          </View>
        </View>
      </Touch>
    </Enter>
  )
}

/**
 * `Counter` is memoised, so these props are compared one by one. `tile` comes from the constant
 * list and keeps its identity, which lets a tile skip the redraw when its data, loading state and
 * `barred` are unchanged.
 */
type CounterProps = {
  tile: Tile
  index: number
  data?: DashboardStatistic
  isLoading: boolean
  /** This is the state of the rights when they don't allow the tile's screen. */
  barred?: ReturnType<typeof useRightsState>
}

// The rights arrive in several replies at the start, and most of them change nothing on a tile.
const Counter = memo(function Counter({ tile, data, barred, ...box }: CounterProps) {
  const { t } = useTranslation()
  // A right that isn't known yet must not be reported as refused.
  const refusal = barred === 'known' ? 'dont_have_permission' : 'something_went_wrong'
  // `barred` decides the press. Undefined opens the tile's route, 'loading' disables the tile,
  // 'known' reports the missing permission, and another state reports a general failure.
  return (
    <CounterBox
      label={t(tile.label)}
      icon={tile.icon}
      iconColor={tile.iconColor}
      {...tile.numbers(data?.data ?? {})}
      {...box}
      disabled={barred === 'loading'}
      onPress={() => (barred ? showToaster(t(refusal), 'E') : openByName(ROUTES[tile.route]))}
    />
  )
})

type Props = { dashboardStatistic: { data?: DashboardStatistic; isLoading: boolean } }

export function DashboardCounter({ dashboardStatistic: { data, isLoading } }: Props) {
  const { can } = useAccess()
  const rights = useRightsState()
  const styles = useDashboardStyle()
  return (
    <View style={styles.tiles}>
      {TILES.map((tile, at) => {
        // The state of the rights is passed on only when the right is lacking. An allowed tile
        // gets undefined throughout, so a change of that state doesn't redraw it.
        const barred = can(tile.right) ? undefined : rights
        if (barred && !tile.isForAll) return null
        // `at` counts the hidden tiles too. If only the first and last tiles show, they get 1 and
        // 4, and a tile that appears later doesn't renumber the others.
        return <Counter key={tile.label} tile={tile} index={at + 1} data={data} isLoading={isLoading} barred={barred} />
      })}
    </View>
  )
}

/**
 * On a screen 390 wide, `back` is 175 and `front` is 168.5. Since `front` is aligned to the end, a
 * tinted strip of 6.5 stays visible at the start edge. Two tiles take 350 of the width, so they
 * fit in one row if the page's side padding is at most 40 in total. The lower limits in `presence`
 * keep its two lines readable where `hp` shrinks them.
 */
export const useDashboardStyle = makeStyle(({ colors, hp, width }) => ({
  body: { gap: 28, paddingTop: 4 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  back: {
    width: (width - 40) / 2,
    height: hp(90),
    alignItems: 'flex-end',
    borderRadius: 8,
    backgroundColor: addAlphaToHex(colors.primary, 0.6),
  },
  front: {
    flex: 1,
    width: (width - 53) / 2,
    justifyContent: 'space-evenly',
    // The longest label needs the room on a narrow phone.
    paddingHorizontal: width < 380 ? 8 : 12,
    borderRadius: 8,
    backgroundColor: colors.white,
    boxShadow: `0 2px 6px ${addAlphaToHex(colors.primary, 0.25)}`,
  },
  numbers: { height: hp(42), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  presence: { fontSize: Math.max(10, hp(10)), lineHeight: Math.max(14, hp(15)) },
  badge: {
    width: hp(35),
    height: hp(35),
    borderRadius: hp(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlphaToHex(colors.primary, 0.2),
  },
}))
