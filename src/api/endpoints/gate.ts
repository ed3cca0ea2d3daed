/*
 * Declares the server calls for a school's visitor register and exports the React hooks that run
 * them. The visitor list is tagged `VisitorList`, and the calls that store, update, approve or
 * delete a visitor name that tag under `renews`, so the list and its changes stay linked. Both
 * reads are exported as lazy hooks, so a component has to trigger them itself.
 */
import type { Id } from '@/base/people'
import type { BranchYearScope, Option, ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

export type VisitorEntry = {
  id: Id
  name?: string | null
  contact_no?: string | null
  visiting_date?: string | null
  category?: Id | null
  category_name?: string | null
  purpose?: Id | null
  purpose_name?: string | null
  image?: string | null
  /** The visit is requested (0), approved (1) or declined (2). */
  is_approve: number
  user?: { id: Id; first_name: string; last_name: string } | null
}
type VisitorBody = BranchYearScope & {
  name: string
  contact_no: Id
  visiting_date: string
  /**
   * This and `category` are required strings here, while a list row may hold null for either, so a
   * form filled from a row needs a fallback.
   */
  purpose: string
  category: string
  /** The files are sent as data URLs. */
  attachment: string[]
  user_id?: Id
}
/** The reply holds the visitor categories at index 0 and the purposes at index 2. */
export type VisitorDropdowns = Record<number, Option[]>

/**
 * Object keys are strings, so { 3: 'Parent' } becomes [{ value: '3', label: 'Parent' }], with '3'
 * and not 3. A null group gives an empty list.
 */
const choices = (group: object | null) =>
  Object.entries(group ?? {}).map(([value, label]): Option => ({ value, label }))

const gateApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getVisitorList: query<ServerReply<VisitorEntry[]>, BranchYearScope>(b, 'getVisitorList', {
      tail: ({ branch_id, academic_year_id }) => [branch_id, academic_year_id],
      send: 'nothing',
      tags: ['VisitorList'],
    }),
    visitorDropdownDetails: query<VisitorDropdowns | undefined, object>(b, 'visitorDropdown', {
      send: 'nothing',
      // Spreading the array turns positions into keys 0, 1, 2 and so on. The groups' own names are
      // dropped, so their order in the reply decides which is which.
      read: (reply) => (reply?.data ? { ...Object.values<object | null>(reply.data).map(choices) } : undefined),
    }),
    storeVisitorDetails: mutation<ServerReply, VisitorBody>(b, 'storeVisitorDetails', { renews: ['VisitorList'] }),
    updateVisitorDetails: mutation<ServerReply, VisitorBody & { id: Id }>(b, 'updateVisitorDetails', {
      tail: ({ id }) => [id],
      renews: ['VisitorList'],
    }),
    approveVisitor: mutation<ServerReply, { user_id: Id; id: Id; status: 1 | 2; branch_id?: Id }>(b, 'approveVisitor', {
      // Both ids have the type `Id`, so the compiler would not notice if their order were swapped.
      tail: ({ user_id, id }) => [user_id, id],
      renews: ['VisitorList'],
    }),
    deleteVisitorDetail: mutation<ServerReply, { id: Id }>(b, 'deleteVisitorDetail', {
      method: 'DELETE',
      tail: ({ id }) => [id],
      renews: ['VisitorList'],
    }),
  }),
})

export default gateApi
export const {
  useLazyGetVisitorListQuery,
  useLazyVisitorDropdownDetailsQuery,
  useStoreVisitorDetailsMutation,
  useUpdateVisitorDetailsMutation,
  useApproveVisitorMutation,
  useDeleteVisitorDetailMutation,
} = gateApi
