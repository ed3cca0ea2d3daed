import type { BaseQueryFn } from '@reduxjs/toolkit/query'
import axios, { AxiosError, getAdapter, type AxiosRequestConfig } from 'axios'
import { Platform } from 'react-native'
import { closeModal } from '@/base/dialogStack'
import { startLoader, stopLoader } from '@/base/loader'
import { USER_TYPES } from '@/base/people'
import { MODALS } from '@/base/routes'
import { logoutAction } from '@/base/sessionActions'
import { followsSave, showToaster } from '@/base/toaster'
import { pausePush } from '@/device/push'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { getApiUrl, type Generation } from './address'
import { getApiError, isEmpty, textOf, type ApiError } from './errors'
import { patiently } from './patience'

export type ApiRequest = {
  url: string
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  data?: unknown
  params?: unknown
  headers?: Record<string, string>
  /** This token replaces the session's, for a request on behalf of another account. */
  token?: string
  /** A silent request shows no loader and no error toast. */
  silent?: boolean
  /** False hides the error toast, but the loader still shows. */
  showToast?: boolean
  /** This callback converts the reply's body into the data that callers get. */
  read?: (reply: unknown) => unknown
} & Pick<AxiosRequestConfig, 'onUploadProgress'>

export type EndpointOptions = Generation & { tokenType?: 'OLD' }

/** This is the part of the store's state that requests read. */
type Session = { sessionNumber: number; auth: { userType: unknown; isValidUser: unknown; user: unknown } }

const adapter = Platform.OS === 'android' ? patiently(getAdapter(axios.defaults.adapter)) : undefined
export const apiClient = axios.create({ adapter })

// A school's own Wi-Fi may lead to its server, but not to the internet. So any reply ends the warning.
const endNetworkWarning = () => closeModal(MODALS.network)

apiClient.interceptors.response.use(
  (reply) => {
    endNetworkWarning()
    // The server can report an error with HTTP 200. Such a reply is treated like a network failure.
    if (reply.data?.error) throw new AxiosError('The reply tells an error', undefined, reply.config)
    return reply
  },
  (failure: AxiosError) => {
    if (failure.response) endNetworkWarning()
    throw failure
  },
)

async function authorization(userType: unknown, { tokenType }: EndpointOptions, own?: string) {
  const old = userType === USER_TYPES.teacher && tokenType === 'OLD'
  const token = own || (await getData<string>(old ? ASYNC_STORE_VAR.teacherOldApitoken : ASYNC_STORE_VAR.token))
  return token ? { Authorization: `${old ? 'Mobearer' : 'Bearer'} ${token}` } : {}
}

// A 401 from these paths doesn't mean that the session has expired.
const TELLS_NO_SIGN_OUT = ['student/signin', 'destroy-token']

/** Every endpoint sends its request through here. It never rejects: a failure resolves as `{ error }`. */
export const apiBaseQuery =
  (): BaseQueryFn<ApiRequest, unknown, ApiError, EndpointOptions> =>
  async (
    { token, silent, showToast = true, read = (reply) => reply, ...request },
    { getState, dispatch, signal },
    options = {},
  ) => {
    const session = () => getState() as Session
    const { sessionNumber } = session()
    // A reply is ignored once its request was aborted or another person has signed in.
    const isUnwanted = () => signal.aborted || session().sessionNumber !== sessionNumber
    const unwanted = { error: { status: null } }

    const startedAt = Date.now()
    if (!silent) startLoader()
    try {
      const [bearer, url] = await Promise.all([
        authorization(session().auth.userType, options, token),
        getApiUrl(options, request.url),
      ])
      const headers = { ...request.headers, ...bearer }
      // If the session changed during the await, the old token could be sent to another school's address.
      if (isUnwanted()) return unwanted
      if (!url) throw new Error('No school is chosen')
      const reply = await apiClient.request({ ...request, url, headers, signal })
      stopLoader()
      // The school may write an empty list as an empty object. A record without fields reads the same either way.
      if (reply.data?.data && isEmpty(reply.data.data)) reply.data.data = []
      // RTK Query treats undefined data as an error, so null stands in for it.
      const data = (await read(reply.data)) ?? null
      return isUnwanted() ? unwanted : { data }
    } catch (failure) {
      if (isUnwanted()) return unwanted
      const { message, status } = getApiError(failure)
      const { isValidUser, user } = session().auth
      if (__DEV__) console.log(request.method, request.url.split('?')[0], status ?? String(failure))
      const isOfSession = !token && !TELLS_NO_SIGN_OUT.some((path) => request.url.includes(path))
      if (status === 401 && isValidUser && user && isOfSession) {
        // Without a valid token the server can't be asked to stop its pushes, so they are paused on the phone.
        pausePush()
        dispatch(logoutAction())
      }
      const text = textOf(message)
      // The error of a reload must not hide the success of the save before it.
      if (!silent && showToast && text && !followsSave(startedAt)) showToaster(text, 'E')
      const { response } = failure as AxiosError
      const emptyStatus = status === null ? response?.status : undefined
      const data = isEmpty(response?.data) ? status : response?.data
      return { error: { message, status, data, ...(emptyStatus && { emptyStatus }) } }
    } finally {
      if (!silent) stopLoader()
    }
  }
