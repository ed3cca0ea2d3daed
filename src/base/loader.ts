import { closeModal, openModal } from './dialogStack'
import { MODALS } from './routes'

let holds = 0

/** Starts aren't counted: the first stop closes the loader for all, unless `withLoader` holds it. */
export const startLoader = (message?: string) => openModal(MODALS.loader, { message })

export function stopLoader() {
  if (!holds) closeModal(MODALS.loader)
}

/** Shows the loader with `text` until the work has ended, whatever replies come meanwhile. */
export async function withLoader<Result>(text: string | undefined, work: () => PromiseLike<Result>) {
  holds++
  // A loader that is open already would keep its own text.
  closeModal(MODALS.loader)
  startLoader(text)
  try {
    return await work()
  } finally {
    holds--
    stopLoader()
  }
}
