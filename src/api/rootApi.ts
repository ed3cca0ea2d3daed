import { createApi, type EndpointBuilder } from '@reduxjs/toolkit/query/react'
import { joinPath, type Segment } from './address'
import { isRefusal } from './call'
import { toForm } from './form'
import { apiBaseQuery, type ApiRequest, type EndpointOptions } from './road'
import { URLS, type UrlKey } from './urls'

const TAGS = ['GetLeave', 'StudentList', 'PollList', 'VisitorList', 'ExamList', 'GetChapter', 'InquiryList'] as const

export const rootApi = createApi({
  // `apiBaseQuery` is called only inside the callback, so a start without requests never loads axios.
  baseQuery: ((...call) => apiBaseQuery()(...call)) as ReturnType<typeof apiBaseQuery>,
  tagTypes: TAGS,
  keepUnusedDataFor: 0,
  endpoints: () => ({}),
})

type Tag = (typeof TAGS)[number]
type Builder = EndpointBuilder<ReturnType<typeof apiBaseQuery>, Tag, 'api'>

/** Staff endpoints of the older API need its own token. */
export const OLD_STAFF = { apiVersion: 'OLD', tokenType: 'OLD' } as const

type Rules<Reply, Arg> = EndpointOptions & {
  method?: ApiRequest['method']
  /** These segments are encoded and appended to the path. */
  tail?: (arg: Arg) => Segment[]
  /** By default a GET sends the argument as its query string, and other methods send it as a JSON body. */
  send?: 'json' | 'query' | 'form' | 'nothing'
  /** The result is sent in place of the argument itself. */
  body?: (arg: Arg) => unknown
  /** The result is sent as the query string, in addition to the body. */
  params?: (arg: Arg) => unknown
  /** The loader and error toast are hidden either always, or only when the argument has `isSilent`. */
  silent?: 'always' | 'asked'
  /** Returning false hides the error toast, but the loader still shows. */
  showToast?: (arg: Arg) => boolean | undefined
  headers?: ApiRequest['headers']
  /** This token is sent in place of the session's. */
  token?: (arg: Arg) => string | undefined
  /** This callback converts the reply for callers. The raw reply is `any`, because its shape is the server's. */
  read?: (reply: any, arg: Arg) => Reply | Promise<Reply>
  /** `read` is given refusals too. Otherwise they reach the caller as they are, with the school's message. */
  readsRefusals?: boolean
}

const endpoint = <Reply, Arg>(key: UrlKey | { path: string }, rules: Rules<Reply, Arg>, usual: 'GET' | 'POST') => {
  const { apiVersion, version, tokenType, method = usual, tail, body, params, read, readsRefusals } = rules
  const { silent, showToast, headers, token, send = method === 'GET' ? 'query' : 'json' } = rules
  const path = typeof key === 'string' ? URLS[key] : key.path
  return {
    extraOptions: { apiVersion, version, tokenType },
    query: (arg: Arg): ApiRequest => {
      const content = body ? body(arg) : arg
      return {
        url: joinPath(path, tail?.(arg)),
        method,
        params: send === 'query' ? content : params?.(arg),
        data: send === 'json' ? content : send === 'form' ? toForm(content as object) : undefined,
        headers,
        token: token?.(arg),
        showToast: showToast?.(arg),
        silent: silent === 'always' || (silent === 'asked' && !!(arg as { isSilent?: boolean } | undefined)?.isSilent),
        read: read && ((reply) => (isRefusal(reply) && !readsRefusals ? reply : read(reply, arg))),
      }
    },
    transformResponse: (data: unknown) => (data ?? undefined) as Reply,
  }
}

/** Use a mutation for a write, or for a read whose reply isn't shared between callers. */
export const mutation = <Reply, Arg = void>(
  b: Builder,
  key: UrlKey | { path: string },
  { renews, ...rules }: Rules<Reply, Arg> & { renews?: Tag[] } = {},
) => b.mutation<Reply, Arg>({ ...endpoint(key, rules, 'POST'), invalidatesTags: renews })

/** A query is fetched again when a mutation `renews` one of its `tags`. */
export const query = <Reply, Arg = void>(
  b: Builder,
  key: UrlKey | { path: string },
  { tags, ...rules }: Rules<Reply, Arg> & { tags?: Tag[] } = {},
) => b.query<Reply, Arg>({ ...endpoint(key, rules, 'GET'), providesTags: tags })
