import { getEnvConfig } from '@/base/settings'

/** A browser without any network may still reach a school on its own machine. */
export async function isReachable() {
  if (navigator.onLine) return true
  const options = { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal: AbortSignal.timeout(3000) } as const
  return fetch(`//${getEnvConfig('API_DOMAIN')}/`, options).then(
    () => true,
    () => navigator.onLine,
  )
}

/** Calls back whenever the network is known to have come or gone. */
export function watchReachability(tell: (isReachable: boolean) => void) {
  const check = () => void isReachable().then(tell)
  const changes = ['online', 'offline']
  changes.forEach((change) => window.addEventListener(change, check))
  check()
  return () => changes.forEach((change) => window.removeEventListener(change, check))
}
