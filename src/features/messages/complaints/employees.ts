/*
 * Offers the users from getComplainUserList as options for the form and the user filter.
 */
import messagesApi from '@/api/endpoints/messages'
import { optionsFrom } from '@/ui/selection/useOptions'

export const employees = optionsFrom(
  messagesApi.endpoints.getComplainUserList,
  ({ place }) => place,
  (reply) => reply.data?.map(({ id, full_name }) => ({ value: id, label: full_name ?? '' })),
)
