/*
 * Shows the history of notifications, filtered by module and period, and opens the screen that a
 * pressed one is about. A press goes through `routeForRecord` for the destination, then through
 * the rights check, and only then to the navigation. The opened screen gets `refresh` along with
 * its params, so that it can bring the list and the unread counts up to date.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import noticesApi, { useGetNotificationHistoryMutation, type NotificationRecord } from '@/api/endpoints/notices'
import { useUpdateNotificationStatusModulewiseMutation } from '@/api/endpoints/signIn'
import { openByName } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { useScope } from '@/session/scope'
import { useNotificationCounts } from '@/session/unread'
import { useAuthState } from '@/session/useAuthState'
import { PERIOD } from '@/ui/filters/commonChips'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { optionsFrom } from '@/ui/selection/useOptions'
import { moduleLabel } from './captions'
import { NotificationCard } from './NotificationCard'
import { routeForRecord } from './routeForRecord'

/**
 * Empty names in the reply are dropped. The raw name stays the value sent to the server, and only
 * the label is put into words.
 */
const MODULE = {
  id: 'module',
  name: 'all_modules',
  title: 'select_module',
  search: 'search_module',
  load: optionsFrom(
    noticesApi.endpoints.getNotificationModuleList,
    ({ place }) => place,
    (reply) => reply.data?.filter(Boolean).map((name) => ({ value: name, label: moduleLabel(name) })),
  ),
} as const satisfies FilterRule

export default function Notification() {
  const { branch_id, student_id, user_id } = useScope()
  const { isStudent } = useAuthState()
  const { studAccess, facAccess } = useAccess()
  const navigation = useNavigation()
  const counts = useNotificationCounts()
  // The counts belong to one branch, student and user, so a change of any of them fetches them
  // anew. `void` keeps the effect from returning a promise, which React would take for a clean-up
  // function.
  useEffect(() => void counts.refresh(), [counts, branch_id, student_id, user_id])

  const filters = useFilters([MODULE, PERIOD])
  const { module, date } = filters.values
  const list = usePagedList({
    call: useGetNotificationHistoryMutation(),
    body: {
      branch_id,
      isSilent: true,
      start_date: date?.startDate ?? '',
      end_date: date?.endDate ?? '',
      module: module?.value ?? '',
    },
    page: ({ start }) => ({ start }),
    size: 20,
  })
  const [markRead] = useUpdateNotificationStatusModulewiseMutation()

  function refresh() {
    list.refresh()
    void counts.refresh()
  }

  function handleNotificationPress(record: NotificationRecord) {
    // Once another screen is on top, a further tap is ignored, or it could open a second screen.
    if (!navigation.isFocused()) return
    const destination = routeForRecord(record, isStudent)
    if (!destination) return showToaster(say('something_went_wrong'), 'E')
    // When there is `metaData`, the opener's two fields go inside it, and otherwise they sit
    // beside the params.
    const { screen, params, asStudent, metaData, module } = destination

    // These two come last, so that no field of the record's data can replace them.
    const opener = { from: 'notifications', onRefreshNotification: refresh }
    // An exam's destination sets `asStudent`, so it is checked against the student's rights even
    // for staff. The check gives back the screen to open, which can be home instead of the one
    // asked for.
    const allowed = (isStudent || asStudent ? studAccess : facAccess)(screen)
    // Home is nested in the app's route, and `pop` goes back to the one already open instead of
    // stacking another. No params go along.
    if (allowed === ROUTES.home) navigation.navigate(ROUTES.app, { screen: ROUTES.home }, { pop: true })
    else openByName(allowed, { ...params, ...(metaData ? { metaData: { ...metaData, ...opener } } : opener) })
    // Only titles without a case of their own bring a `module`. The counts are fetched after the
    // mark has been answered, as they could otherwise still include it.
    if (module) void markRead({ module, student_id, user_id, status: 1 }).then(counts.refresh)
  }

  return (
    <ListScreen
      title="notifications"
      filters={<FilterPanel filters={filters} onOpen={() => filters.preload(MODULE)} />}
      list={{ ...list, refresh }}
      card={NotificationCard}
      on={{ onPressNotifcation: handleNotificationPress }}
      empty="notification_history"
      showsEnd={false}
    />
  )
}
