/** The callbacks that reload the exam's details and the exam list, where those stand under a screen. */
export type Reloads = { updateViewPage?: () => void; updatePage?: () => void }

export function reloadOpeners({ updateViewPage, updatePage }: Reloads) {
  updateViewPage?.()
  updatePage?.()
}
