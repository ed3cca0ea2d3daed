import type { Id } from '@/base/people'
import type { FilePart } from '../form'
import type { DataTablesQuery, DataTablesReply } from '../paged'
import type { BranchYearScope, ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

type Person = { id: Id; full_name: string }
export type LeaveRecord = {
  id: Id
  /** This holds the leave type's name, not its id. */
  leave_type: string
  /** The leave covers the full day (1), its first half (2) or its second half (3). */
  duration: Id
  start_date: string
  end_date: string
  detail?: string | null
  /** The leave is pending (0), approved (1), rejected (2) or cancelled by the student (3). */
  status: Id
  reject_reason?: string | null
  cancel_reason?: string | null
  updated_at?: string
  file_attachment?: string | null
  batch?: string | null
  role?: string | null
  /** The person on leave is the first entry of one of these two lists. */
  student_leave?: Person[]
  user_leave?: Person[]
}

export type LeaveSubmission = {
  branch_id?: Id
  academic_year_id?: Id
  sender_id?: Id
  start_date: string
  end_date: string
  leave_type: string
  duration: Id
  detail: string
  attachment?: FilePart
  status?: Id
  reject_reason?: string | null
}
type LeaveChange = { id: Id; formData: LeaveSubmission }

/** `type` 2 asks for the leave of students and 1 for that of employees. Without it the user's own leave is listed. */
type LeaveListQuery = DataTablesQuery & { type?: 1 | 2 }

type People = ServerReply<{ id: Id; name: string }[]>
// `type` 1 asks for the leave types of students and 2 for those of staff.
type LeaveTypeQuery = BranchYearScope & { type: 1 | 2 }
type LeaveTypes = ServerReply<{ name: string }[]>

const leaveApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    // Students use these endpoints for their own leave.
    getLeaves: query<ServerReply<LeaveRecord[]>, { isSilent?: boolean }>(b, 'getLeaves', {
      method: 'POST',
      silent: 'asked',
      tags: ['GetLeave'],
    }),
    addLeaves: mutation<ServerReply, LeaveSubmission>(b, 'addLeave', { send: 'form' }),
    editLeaves: mutation<ServerReply, LeaveChange>(b, 'editLeave', {
      tail: ({ id }) => [id],
      send: 'form',
      body: ({ formData }) => formData,
      renews: ['GetLeave'],
    }),
    deleteLeaves: mutation<ServerReply, Id>(b, 'deleteLeave', { tail: (id) => [id], send: 'nothing' }),
    getStudLeaveTypeList: mutation<LeaveTypes, LeaveTypeQuery>(b, 'getStudLeaveTypeList'),
    studentLeaveCancel: mutation<
      ServerReply,
      BranchYearScope & { id: Id; status: 3; cancel_reason: string; activity_log: 1 }
    >(b, 'studentLeaveCancel'),

    // Staff use these endpoints to enter and decide on leave.
    getAdminLeaveList: mutation<DataTablesReply<LeaveRecord>, LeaveListQuery>(b, 'getAdminLeaveList'),
    getTeacherLeaves: mutation<DataTablesReply<LeaveRecord>, LeaveListQuery>(b, 'getTeacherLeaves'),
    getStudentLeaveList: query<People, BranchYearScope>(b, 'getStudentLeaveList', {
      tail: ({ branch_id }) => [branch_id],
    }),
    getEmployeeList: mutation<People, BranchYearScope>(b, 'getEmployeeList'),
    getLeaveTypeList: mutation<LeaveTypes, LeaveTypeQuery>(b, 'getLeaveTypeList'),
    getEditLeaveData: mutation<ServerReply<LeaveRecord>, BranchYearScope & { id: Id }>(b, 'getEditLeaveData', {
      tail: ({ id }) => [id],
    }),
    saveStudentLeave: mutation<ServerReply, LeaveSubmission>(b, 'saveStudentLeave', { send: 'form' }),
    saveFacultyLeave: mutation<ServerReply, LeaveSubmission>(b, 'saveFacultyLeave', { send: 'form' }),
    updateStudentLeave: mutation<ServerReply, LeaveChange>(b, 'updateStudentLeave', {
      tail: ({ id }) => [id],
      send: 'form',
      body: ({ formData }) => formData,
    }),
    updateFacultyLeave: mutation<ServerReply, LeaveChange>(b, 'updateFacultyLeave', {
      tail: ({ id }) => [id],
      send: 'form',
      body: ({ formData }) => formData,
    }),
    updateStudLeaveByTeacher: mutation<ServerReply, { id: Id }>(b, 'updateStudLeaveByTeacher', {
      tail: ({ id }) => [id],
    }),
    approveRejectLeave: mutation<ServerReply, { branch_id?: Id; id: Id; status: 1 | 2; reject_reason?: string }>(
      b,
      'approveRejectLeave',
    ),
    /** Despite its name, this endpoint deletes the leave of staff too. */
    deleteStudentLeave: mutation<ServerReply, { id: Id; branch_id?: Id }>(b, 'deleteStudentLeave', {
      tail: ({ id }) => [id],
      send: 'query',
      body: ({ id, ...rest }) => rest,
    }),
    deleteTeacherLeave: mutation<ServerReply, { id: Id }>(b, 'deleteTeacherLeave', { tail: ({ id }) => [id] }),
    getLeaveListByApproveId: mutation<ServerReply, object>(b, 'getLeaveListByApproveId'),
    getStudentListByTeacher: query<ServerReply, object>(b, 'getStudentListByTeacher'),
  }),
})

export default leaveApi
export const {
  useLazyGetLeavesQuery,
  useAddLeavesMutation,
  useEditLeavesMutation,
  useDeleteLeavesMutation,
  useGetStudLeaveTypeListMutation,
  useStudentLeaveCancelMutation,
  useGetAdminLeaveListMutation,
  useGetTeacherLeavesMutation,
  useLazyGetStudentLeaveListQuery,
  useGetEmployeeListMutation,
  useGetLeaveTypeListMutation,
  useGetEditLeaveDataMutation,
  useSaveStudentLeaveMutation,
  useSaveFacultyLeaveMutation,
  useUpdateStudentLeaveMutation,
  useUpdateFacultyLeaveMutation,
  useUpdateStudLeaveByTeacherMutation,
  useApproveRejectLeaveMutation,
  useDeleteStudentLeaveMutation,
  useDeleteTeacherLeaveMutation,
  useGetLeaveListByApproveIdMutation,
  useLazyGetStudentListByTeacherQuery,
} = leaveApi
