import type { Call } from '@/api/call'
import type { ServerReply } from '@/api/replies'
import { useLoad } from '@/api/useLoad'

export type Figures<Data> = { data?: Data; isBusy: boolean; failed: boolean; reason?: string; reload: () => void }

/** Loads amounts. Unlike `useLoad` it drops them when a reload fails, because a payment may have changed them. */
export function useFigures<Arg, Data>(call: Call<Arg, ServerReply<Data>>, arg: Arg | undefined): Figures<Data> {
  const load = useLoad(call, arg)
  const data = (!load.failed && load.data?.data) || undefined
  const isBusy = load.isLoading || load.isReloading
  const failed = arg !== undefined && !isBusy && !data
  return { data, isBusy, failed, reason: load.reason, reload: () => load.reload() }
}
