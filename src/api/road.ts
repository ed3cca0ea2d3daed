import type { BaseQueryFn } from '@reduxjs/toolkit/query'
import axios, { AxiosError, type AxiosRequestConfig } from 'axios'
import { startLoader, stopLoader } from '@/base/loader'
import { USER_TYPES } from '@/base/people'
import { logoutAction } from '@/base/sessionActions'
import { showToaster } from '@/base/toaster'
import { pausePush } from '@/device/push'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { getApiUrl, type Generation } from './address'
import { getApiError, isEmpty, textOf, type ApiError } from './errors'

export type ApiRequest = {
  url: string
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  data?: unknown
  params?: unknown
  headers?: Record<string, string>
  /** of an account that may not be the session's */
  token?: string
  /** no loader and no error toast */
  silent?: boolean
  /** false: no error toast, the loader shows all the same */
  showToast?: boolean
  /** turns the reply into what callers get */
  read?: (reply: unknown) => unknown
} & Pick<AxiosRequestConfig, 'onUploadProgress'>

export type EndpointOptions = Generation & { tokenType?: 'OLD' }

/** What the road reads of the store. */
type Session = { sessionNumber: number; auth: { userType: unknown; isValidUser: unknown; user: unknown } }

export const apiClient = axios.create()

// a reply can carry a failure under a good status: it counts as no reply at all
apiClient.interceptors.response.use((reply) => {
  if (reply.data?.error) throw new AxiosError('The reply tells an error', undefined, reply.config)
  return reply
})

async function authorization(userType: unknown, { tokenType }: EndpointOptions, own?: string) {
  const old = userType === USER_TYPES.teacher && tokenType === 'OLD'
  const token = own || (await getData<string>(old ? ASYNC_STORE_VAR.teacherOldApitoken : ASYNC_STORE_VAR.token))
  return token ? { Authorization: `${old ? 'Mobearer' : 'Bearer'} ${token}` } : {}
}

// a 401 of these says nothing about the session
const TELLS_NO_SIGN_OUT = ['student/signin', 'destroy-token']

/** The one road to the school's server. It never rejects: a failure is an answer too. */
export const apiBaseQuery =
  (): BaseQueryFn<ApiRequest, unknown, ApiError, EndpointOptions> =>
  async (
    { token, silent, showToast = true, read = (reply) => reply, ...request },
    { getState, dispatch, signal },
    options = {},
  ) => {
    const session = () => getState() as Session
    const { sessionNumber } = session()
    // whoever asked has left, or the person signed in is another: the answer may change nothing
    const isUnwanted = () => signal.aborted || session().sessionNumber !== sessionNumber
    const unwanted = { error: { status: null } }

    if (!silent) startLoader()
    try {
      const [bearer, url] = await Promise.all([
        authorization(session().auth.userType, options, token),
        getApiUrl(options, request.url),
      ])
      const headers = { ...request.headers, ...bearer }
      // the token is that of the session that asked, the address may be another school's by now
      if (isUnwanted()) return unwanted
      if (!url) throw new Error('No school is chosen')
      const reply = await apiClient.request({ ...request, url, headers, signal })
      stopLoader()
      // the store takes an undefined answer for a mistake
      const data = (await read(reply.data)) ?? null
      return isUnwanted() ? unwanted : { data }
    } catch (failure) {
      if (isUnwanted()) return unwanted
      const { message, status } = getApiError(failure)
      const { isValidUser, user } = session().auth
      if (__DEV__) console.log(request.method, request.url.split('?')[0], status)
      if (status === 401 && isValidUser && user && !TELLS_NO_SIGN_OUT.some((path) => request.url.includes(path))) {
        // the school can no longer be told to stop sending
        pausePush()
        dispatch(logoutAction())
      }
      const text = textOf(message)
      if (!silent && showToast && text) showToaster(text, 'E')
      const body = (failure as AxiosError).response?.data
      return { error: { message, status, data: isEmpty(body) ? status : body } }
    } finally {
      if (!silent) stopLoader()
    }
  }
