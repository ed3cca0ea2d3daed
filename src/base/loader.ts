import { MODALS } from './routes'
import { closeModal, openModal } from './dialogStack'

/** Starts aren't counted: the first stop closes the loader for all. */
export const startLoader = (message?: string) => openModal(MODALS.loader, { message })
export const stopLoader = () => closeModal(MODALS.loader)
