import { getApiUrl } from '@/api/address'
import { apiClient } from '@/api/road'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { isReachable, watchReachability } from '@/device/reachability'

const openNetworkWarning = () => openModal(MODALS.network)
const closeNetworkWarning = () => closeModal(MODALS.network)

export const warnWithoutNetwork = () =>
  watchReachability((isReachable) => (isReachable ? closeNetworkWarning() : openNetworkWarning()))

/** The school may be reached even without the internet, and any reply from there closes the warning. */
export async function tryNetworkAgain() {
  if (await isReachable()) return closeNetworkWarning()
  const school = await getApiUrl({}, '')
  if (school) await apiClient.head(school).catch(() => undefined)
}
