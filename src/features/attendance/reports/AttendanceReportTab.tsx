/*
 * Shows monthly attendance reports in tabs for students, employees and the user's own record. Each
 * tab first loads its options, batches or roles, and settles on one of them through optionOf. That
 * option and the tab's month form the request body, and the reply is reshaped by studentRows or
 * staffRows into the rows that MonthReport draws. Since afterOptions joins the two loads, a tab
 * hands MonthReport a single list.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useStudentAttendanceReportMutation, useTeacherAttendanceReportMutation } from '@/api/endpoints/attendance'
import { useLazyFilterBatchListQuery, useRoleListDropdownMutation } from '@/api/endpoints/lookups'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { ATTENDANCE__TYPES } from '@/base/tables'
import { roleOf } from '@/session/rights/access'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace, useScope } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { TabPages } from '@/ui/controls/TabPages'
import { useHeader } from '@/ui/hooks/useHeader'
import { useWholeList } from '@/ui/lists/useWholeList'
import { Picker } from '@/ui/pickers/Picker'
import { afterOptions } from '../afterOptions'
import { useHasTwoSessions } from '../useHasTwoSessions'
import { MonthReport, useReportState } from './MonthReport'
import { staffRows, studentRows } from './rows'

/**
 * inx picks the tab to open first, and without it the choice is left to TabPages.
 */
type Props = StaticScreenProps<{ inx?: number; metaData?: object } | undefined>

export default function AttendanceReportTab({ route }: Props) {
  const { can } = useAccess()
  useHeader('teacher_menu.attendance_report')
  // The first two tabs depend on the user's rights, and a missing right leaves false in their
  // place. The user's own report needs no right.
  return (
    <TabPages
      fresh
      first={route.params?.inx}
      tabs={[
        can('attendanceReport') && { title: 'student', page: <StudentAttendanceReport /> },
        can('teacherAttendanceReport') && { title: 'employee', page: <TeacherAttendanceReport /> },
        { title: 'my_report', page: <MyAttendanceReport /> },
      ]}
    />
  )
}

/** Gives the option with this id, or else the first one. */
const optionOf = <Option extends { value: Id }>(options: Option[] | undefined, id: Id | undefined) =>
  options?.find(({ value }) => sameId(value, id)) ?? options?.[0]

/**
 * Reports on one batch for one month. The chosen id is kept apart from the options, so the first
 * batch applies until the user picks another.
 */
function StudentAttendanceReport() {
  const { branchId, attendanceType } = useAuthState()
  const state = useReportState()
  const [batchId, setBatchId] = useState<Id>()
  const [kind, setKind] = useState<number>(1)

  const batches = useLoad(useLazyFilterBatchListQuery(), useScope())
  // This is undefined until the batches arrive, and the request body below is missing for just as
  // long.
  const batch = optionOf(batches.data?.data, batchId)
  const hasTwoSessions = useHasTwoSessions()
  // The option with id 2 is offered only when there are two sessions.
  const kinds = ATTENDANCE__TYPES.filter(({ id }) => id !== 2 || hasTwoSessions).map(({ id, name }) => ({
    value: id,
    label: name.toLowerCase(),
  }))
  // If the kind held in state is no longer offered, the first one is used. With kind 2 selected
  // and no second session, the request falls back to the first remaining kind. The assertion
  // relies on at least one kind being left.
  const filter_value = optionOf(kinds, kind)!.value
  // The body is built from the resolved batch and kind and not from the raw state, so the request
  // matches what the controls show.
  const list = useWholeList({
    call: useStudentAttendanceReportMutation(),
    body: batch && { batchId: batch.value, month: state.wireMonth, attendanceType, branchId, filter_value },
    read: (reply) => studentRows(reply.attendanceReport),
  })

  return (
    <MonthReport
      state={state}
      list={afterOptions(batches, list)}
      title={batch?.label}
      before={
        <Picker
          label="select_batch"
          placeholder="select_batch"
          isSearchable
          searchLabel="search_batch_here"
          items={batches.data?.data}
          from={batches}
          value={batch?.value}
          onChangeText={setBatchId}
        />
      }
      after={<ChoiceButtons look="radio" items={kinds} value={filter_value} onChangeText={setKind} />}
    />
  )
}

/**
 * Reports on the staff of one role for one month, starting with the first role until another is
 * picked.
 */
function TeacherAttendanceReport() {
  const scope = useScope()
  const state = useReportState()
  const [roleId, setRoleId] = useState<Id>()

  const roles = useLoad(useRoleListDropdownMutation(), usePlace())
  const role = optionOf(roles.data?.data, roleId)
  // start_date carries the same month text that the student report sends as month, not a single
  // day.
  const list = useWholeList({
    call: useTeacherAttendanceReportMutation(),
    body: role && { ...scope, start_date: state.wireMonth, role_id: role.value },
    read: (reply) => staffRows(reply.data ?? []),
  })

  // Open rows are remembered by position, so without the reset the third person of the new role
  // would appear open because the third of the old one was.
  function choose(id: Id) {
    setRoleId(id)
    state.setExpand([])
  }

  return (
    <MonthReport
      state={state}
      list={afterOptions(roles, list)}
      title={role?.label}
      before={
        <Picker
          label="select_role"
          placeholder="role"
          items={roles.data?.data}
          from={roles}
          value={role?.value}
          onChangeText={choose}
        />
      }
    />
  )
}

/**
 * Reports on the signed-in user alone, so there is no picker, only the month.
 */
function MyAttendanceReport() {
  const scope = useScope()
  const session = useAuthState()
  const { hasAdminRole } = useAccess()
  const state = useReportState()

  const roles = useLoad(useRoleListDropdownMutation(), usePlace())
  // The user's own role is looked up among the loaded options, and the first option stands in when
  // it isn't there.
  const role = optionOf(roles.data?.data, roleOf(session)?.id)
  // The body waits for a role even for users who aren't administrators, though role_id is then
  // left undefined. Their reply is used unfiltered.
  const list = useWholeList({
    call: useTeacherAttendanceReportMutation(),
    body: role && { ...scope, start_date: state.wireMonth, role_id: hasAdminRole ? role.value : undefined },
    // The server sends an administrator everybody of the role, so their own row is picked out.
    read: ({ data }) => staffRows((data ?? []).filter((row) => !hasAdminRole || sameId(row.user_id, scope.user_id))),
  })

  // Leaving out the title makes the chart use its heading for the user's own report.
  return <MonthReport state={state} list={afterOptions(roles, list)} />
}
