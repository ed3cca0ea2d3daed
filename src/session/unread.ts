import { useEffect, useEffectEvent, useMemo } from 'react'
import signInApi from '@/api/endpoints/signIn'
import { capitalised } from '@/base/format'
import type { NotificationCount } from '@/base/people'
import type { RouteKey } from '@/base/routes'
import { selectScope, useScope } from './scope'
import { setNotificationsCount, setUnreadNotifications } from './slice'
import { useAppSelector, useAppStore, type AppStore } from './store'

const { getNotifcationCounts, updateNotificationStatusModulewise } = signInApi.endpoints

/** Each screen marks these notification modules as read when it opens. */
const NOTIFICATION_MODULE_NAMES: Partial<Record<RouteKey, string[]>> = {
  generalNotice: ['General Notice'],
  studentExamDetails: ['Exam'],
  resultList: ['Exam Result'],
  examReport: ['Exam Report'],
  examPaper: ['Exam Papers'],
  studentOnlineExam: ['Online Exams'],
  monthlyReport: ['Monthly Report'],
  timeTable: ['Timetable'],
  teacherTimeTable: ['Time Table'],
  attendance: ['Attendance', 'machine_attendance', 'Student Attendance'],
  facultyAttendance: ['Faculty Attendance', 'machine_attendance'],
  quickAttendance: ['Student Attendance'],
  attendanceReport: ['Take Attendance'],
  leave: ['leave'],
  leaveTab: ['leave'],
  fees: ['Fees'],
  feesStudent: ['Fees', 'Student Remaining Fees'],
  gallery: ['event'],
  transportTracker: ['GPS', 'transport'],
  mealMenu: ['meal'],
  inquiryDetails: ['Dynamic inquiry form'],
  details: ['Dynamic inquiry form'],
  managePoll: ['Manage Poll'],
  lessonPlanning: ['Lesson Planning'],
  teachersDiary: ["Teacher's Diary"],
  viewAttachmentDetails: ['View Assignments'],
  studentRemark: ['Remark'],
  chat: ['Chat'],
  gateManagement: ['Visitor Details'],
  calendar: ['Calendar Events', 'Calendar Holiday'],
  calendarEvents: ['Calendar Events'],
  holidays: ['Calendar Events'],
  complain: ['Complain'],
  studentComplain: ['Complain'],
}
const NAMED_BY_TYPE: RouteKey[] = ['resourceView', 'resource', 'noticeShow']
/** These modules are marked read before the other module of their screen, whatever the order of the counts. */
const FIRST = ['Calendar Events', 'GPS']

type Opener = { from?: unknown; onRefreshNotification?: () => unknown }
type Params = Opener & { type?: string; metaData?: Opener }

// The server sends an apostrophe as an HTML entity.
const plain = (name: string) => name.replace(/&#039;|'/g, '')
const isOneOf = (names: string[], { name }: NotificationCount) => names.some((own) => plain(own) === plain(name))

/** A menu tile shows the count of the first matching module only. */
export const unreadOf = (counts: NotificationCount[], names: string[]) =>
  counts.find((row) => isOneOf(names, row))?.count ?? 0

function handleNotifications({ dispatch }: AppStore, all: NotificationCount[]) {
  // The server sometimes sends a row without a name, which belongs to no tile.
  const rows = all.filter((row) => typeof row?.name === 'string')
  dispatch(setUnreadNotifications(rows.reduce((sum, { count }) => sum + (count || 0), 0)))
  dispatch(setNotificationsCount(rows.map(({ name, count }) => ({ name, count }))))
}

export async function refreshUnread(store: AppStore) {
  const { dispatch, getState } = store
  const { sessionNumber } = getState()
  const { branch_id, student_id, user_id } = selectScope(getState())
  const request = { branch_id, student_id, user_id, isSilent: true }
  // A request that is already pending may bring outdated counts, so it is awaited and a new one is sent.
  await dispatch(signInApi.util.getRunningQueryThunk('getNotifcationCounts', request))
  if (getState().sessionNumber !== sessionNumber || !(student_id ?? user_id)) return
  const asking = dispatch(getNotifcationCounts.initiate(request, { forceRefetch: true }))
  const { data, isSuccess } = await asking.finally(asking.unsubscribe)
  if (isSuccess && data?.data && selectScope(getState()).branch_id === branch_id) handleNotifications(store, data.data)
}

/** Loads the counts of a restored session, unless a screen has asked for them already. */
export async function loadUnread(store: AppStore) {
  const { dispatch, getState } = store
  await Promise.all(dispatch(signInApi.util.getRunningQueriesThunk()))
  if (!getState().auth.areCountsKnown) await refreshUnread(store)
}

/** Marks one module as read and reloads the counts. Nothing is sent when the module has no unread notifications. */
export async function markModuleRead(store: AppStore, names: string[], params: Params = {}) {
  const unread = store.getState().auth.notificationCount.filter((row) => row.count > 0 && isOneOf(names, row))
  const row = unread.find(({ name }) => FIRST.includes(name)) ?? unread[0]
  if (!row) return
  const module = names.find((name) => isOneOf([name], row)) as string
  const { student_id, user_id } = selectScope(store.getState())
  const request = { module, student_id, user_id, status: 1 } as const
  await store.dispatch(updateNotificationStatusModulewise.initiate(request, { track: false }))
  // The notification list refreshes the counts when it reloads itself.
  const list = [params, params.metaData].find((opener) => opener?.from === 'notifications')
  if (list?.onRefreshNotification) list.onRefreshNotification()
  else await refreshUnread(store)
}

export function useNotificationCounts() {
  const store = useAppStore()
  return useMemo(
    () => ({
      handleNotifications: (rows: NotificationCount[]) => handleNotifications(store, rows),
      refresh: () => refreshUnread(store),
      markRead: (names: string[], params?: Params) => markModuleRead(store, names, params),
    }),
    [store],
  )
}

function modulesOf(route: RouteKey, { type, from }: Params, isStudent: boolean) {
  if (route === 'noticeShow' && !type) return ['Notice']
  if (NAMED_BY_TYPE.includes(route)) return [capitalised(type)]
  const isSkipped = isStudent ? route === 'calendar' && from === 'dashboard' : route === 'examPaper'
  return isSkipped ? [] : (NOTIFICATION_MODULE_NAMES[route] ?? [])
}

/** Marks a screen's notifications as read when it opens, or when the first counts come after that. */
export function useMarkRead(route: RouteKey, params: Params = {}) {
  const { markRead } = useNotificationCounts()
  const scope = useScope()
  const areCountsKnown = useAppSelector(({ auth }) => auth.areCountsKnown)
  const mark = useEffectEvent(() => void markRead(modulesOf(route, params, 'student_id' in scope), params))
  useEffect(() => mark(), [scope.branch_id, params.type, params.from, areCountsKnown])
}
