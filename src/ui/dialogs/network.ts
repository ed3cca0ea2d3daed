import { MODALS } from '@/app/routes'
import { watchReachability } from '@/device/reachability'
import { closeModal, openModal } from './stack'

export const openNetworkWarning = () => openModal(MODALS.network)
export const closeNetworkWarning = () => closeModal(MODALS.network)

export const warnWithoutNetwork = () =>
  watchReachability((isReachable) => (isReachable ? closeNetworkWarning() : openNetworkWarning()))
