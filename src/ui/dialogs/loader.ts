import { MODALS } from '@/app/routes'
import { closeModal, openModal } from './stack'

/** Starts aren't counted: the first stop closes the loader for all. */
export const startLoader = (message?: string) => openModal(MODALS.loader, { message })
export const stopLoader = () => closeModal(MODALS.loader)
