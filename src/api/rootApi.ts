import { createApi, type EndpointBuilder } from '@reduxjs/toolkit/query/react'
import { joinPath, type Segment } from './address'
import { toForm } from './form'
import { apiBaseQuery, type ApiRequest, type EndpointOptions } from './road'
import { URLS, type UrlKey } from './urls'

const TAGS = ['GetLeave', 'StudentList', 'PollList', 'VisitorList', 'ExamList', 'GetChapter', 'InquiryList'] as const

export const rootApi = createApi({
  // The road is reached only inside the callback, so a start without requests never loads axios.
  baseQuery: ((...call) => apiBaseQuery()(...call)) as ReturnType<typeof apiBaseQuery>,
  tagTypes: TAGS,
  keepUnusedDataFor: 0,
  endpoints: () => ({}),
})

type Tag = (typeof TAGS)[number]
type Builder = EndpointBuilder<ReturnType<typeof apiBaseQuery>, Tag, 'api'>

/** The older interface, as staff use it. */
export const OLD_STAFF = { apiVersion: 'OLD', tokenType: 'OLD' } as const

type Rules<Reply, Arg> = EndpointOptions & {
  method?: ApiRequest['method']
  /** what follows the path, each part encoded */
  tail?: (arg: Arg) => Segment[]
  /** where the argument goes; unless said otherwise into the query of a GET, else into a JSON body */
  send?: 'json' | 'query' | 'form' | 'nothing'
  /** what is sent, where it isn't the argument itself */
  body?: (arg: Arg) => unknown
  /** what goes into the query beside a body */
  params?: (arg: Arg) => unknown
  /** every time, or when the argument has `isSilent` */
  silent?: 'always' | 'asked'
  /** whether a failure is told; the loader shows either way */
  showToast?: (arg: Arg) => boolean | undefined
  headers?: ApiRequest['headers']
  /** in place of the session's */
  token?: (arg: Arg) => string | undefined
  /** the reply as callers want it; must stand a reply of any shape */
  read?: (reply: any, arg: Arg) => Reply | Promise<Reply>
}

const endpoint = <Reply, Arg>(key: UrlKey | { path: string }, rules: Rules<Reply, Arg>, usual: 'GET' | 'POST') => {
  const { apiVersion, version, tokenType, method = usual, tail, body, params, read } = rules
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
        read: read && ((reply) => read(reply, arg)),
      }
    },
    transformResponse: (data: unknown) => (data ?? undefined) as Reply,
  }
}

/** An endpoint that is called to change something, or whose answer nobody shares. */
export const mutation = <Reply, Arg = void>(
  b: Builder,
  key: UrlKey | { path: string },
  { renews, ...rules }: Rules<Reply, Arg> & { renews?: Tag[] } = {},
) => b.mutation<Reply, Arg>({ ...endpoint(key, rules, 'POST'), invalidatesTags: renews })

/** An endpoint whose last answer is asked again when a mutation `renews` one of its `tags`. */
export const query = <Reply, Arg = void>(
  b: Builder,
  key: UrlKey | { path: string },
  { tags, ...rules }: Rules<Reply, Arg> & { tags?: Tag[] } = {},
) => b.query<Reply, Arg>({ ...endpoint(key, rules, 'GET'), providesTags: tags })
