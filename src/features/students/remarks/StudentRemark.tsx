/*
 * Shows the remarks for the current place as plain cards, loaded as a whole, with no filters or
 * actions; `read` takes the rows from the reply's `data`.
 */
import { useLazyRemarksStudentsListQuery } from '@/api/endpoints/students'
import { usePlace } from '@/session/scope'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StudentRemarksCard } from './cards'

export default function StudentRemark() {
  const list = useWholeList({ call: useLazyRemarksStudentsListQuery(), body: usePlace(), read: (reply) => reply.data })
  return <ListScreen title="remarks" list={list} card={StudentRemarksCard} empty="remarks" reloadsRights />
}
