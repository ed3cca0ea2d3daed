import type { List } from '@/ui/lists/list'

type Options = { isLoading: boolean; failed: boolean; reload: () => void }

/** A list that waits for the options it is chosen by: it loads and fails with them, and is empty without any. */
export function afterOptions<Row>(options: Options, list: List<Row>): List<Row> {
  if (list.status !== 'idle') return list
  const status = options.isLoading ? 'loading' : options.failed ? 'failed' : 'ready'
  return { ...list, status, reload: options.reload, more: options.reload }
}
