import { useCallback } from 'react'
import type { Call, Request } from './call'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'

/** The older API wants the token in the body too. It is read just before each request and kept nowhere else. */
export function useWithToken<Arg extends { bearerToken: string | null }, Reply>([ask]: Call<Arg, Reply>) {
  const trigger = useCallback(
    (arg: Omit<Arg, 'bearerToken'>): Request<Reply> => {
      let request: Request<Reply> | undefined
      let isAborted = false
      const outcome = getData<string>(ASYNC_STORE_VAR.token).then((bearerToken) =>
        isAborted ? {} : (request = ask({ ...arg, bearerToken } as Arg)),
      )
      function abort() {
        isAborted = true
        request?.abort()
      }
      return Object.assign(outcome, { abort })
    },
    [ask],
  )
  return [trigger] as const
}
