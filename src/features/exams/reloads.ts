/** These callbacks reload the exam's details and the exam list, when those screens lie under the current one. */
export type Reloads = { updateViewPage?: () => void; updatePage?: () => void }

export function reloadOpeners({ updateViewPage, updatePage }: Reloads) {
  updateViewPage?.()
  updatePage?.()
}
