import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { watchReachability } from '@/device/reachability'

const openNetworkWarning = () => openModal(MODALS.network)
export const closeNetworkWarning = () => closeModal(MODALS.network)

export const warnWithoutNetwork = () =>
  watchReachability((isReachable) => (isReachable ? closeNetworkWarning() : openNetworkWarning()))
