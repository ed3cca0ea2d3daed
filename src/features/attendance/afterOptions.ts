import type { List } from '@/ui/lists/list'

type Options = { isLoading: boolean; failed: boolean; reason?: string; reload: () => void }

/** Until an option is chosen the list has nothing to request, so it shows the options' spinner or "Try Again". */
export function afterOptions<Row>(options: Options, list: List<Row>): List<Row> {
  if (list.status !== 'idle') return list
  const status = options.isLoading ? 'loading' : options.failed ? 'failed' : 'ready'
  return { ...list, status, reason: options.reason, refresh: options.reload, more: options.reload }
}
