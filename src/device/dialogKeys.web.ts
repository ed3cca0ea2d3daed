function listen<Name extends keyof WindowEventMap>(name: Name, heard: (event: WindowEventMap[Name]) => void) {
  // The listener uses the capture phase, because a text field stops its key events from bubbling.
  window.addEventListener(name, heard, true)
  return () => window.removeEventListener(name, heard, true)
}

/** Calls back on Escape, unless another layer covers the view. */
export const watchEscape = (view: HTMLElement | null, onEscape: () => void) =>
  listen('keydown', ({ key, repeat }) => {
    // The callback is deferred, or the sheet below would become the top one and handle the same key press.
    if (key === 'Escape' && !repeat && !view?.closest('[inert]')) setTimeout(onEscape, 0)
  })

/** A browser's back button can't be held; Escape stands in for the phone's. */
export const holdBack = (onBack: () => void) => watchEscape(null, onBack)

export const watchArrows = (onStep: (step: 1 | -1) => void) =>
  listen('keydown', ({ key }) => {
    if (key === 'ArrowLeft') onStep(-1)
    if (key === 'ArrowRight') onStep(1)
  })

/** Calls back when the user moves through the browser's history, before the screens follow. */
export const watchHistory = (onMove: () => void) => listen('popstate', onMove)

/** A browser changes screens at once, so the second click of a double click must not reach the newly opened screen. */
export function keepClicksOnScreen(screenKey: () => unknown) {
  let former: unknown
  return listen('click', (click) => {
    if (click.detail > 1 && screenKey() !== former) {
      click.stopPropagation()
      click.preventDefault()
    }
    former = screenKey()
  })
}

const lastFocused = new WeakMap<HTMLElement, HTMLElement>()

/** Only the top layer can be reached by keyboard. A layer that returns to the top gets its previous focus back. */
export function holdFocus(layer: HTMLElement | null, isTop: boolean) {
  if (!layer) return
  layer.inert = !isTop
  if (!isTop) return
  const remember = () => lastFocused.set(layer, document.activeElement as HTMLElement)
  if (!layer.contains(document.activeElement)) {
    const last = lastFocused.get(layer)
    const target = last && layer.contains(last) ? last : layer
    target.focus({ preventScroll: true })
  }
  remember()
  layer.addEventListener('focusin', remember)
  return () => layer.removeEventListener('focusin', remember)
}
