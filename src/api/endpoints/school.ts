/*
 * Adds to `rootApi` one endpoint that fetches an optional overview text without sending arguments,
 * and exports its hook.
 */
import type { ServerReply } from '../replies'
import { mutation, rootApi } from '../rootApi'

const schoolApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getOverview: mutation<ServerReply<{ overview?: string }>, object>(b, 'classesOverview', { send: 'nothing' }),
  }),
})

export default schoolApi
export const { useGetOverviewMutation } = schoolApi
