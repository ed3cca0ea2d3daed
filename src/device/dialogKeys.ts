import { BackHandler, type View } from 'react-native'

/** Intercepts the phone's back button, so that the press doesn't reach the screen. */
export function holdBack(onBack: () => void) {
  const heard = BackHandler.addEventListener('hardwareBackPress', () => {
    onBack()
    return true
  })
  return () => heard.remove()
}

type Stop = (() => void) | undefined

// Only a browser needs the functions below.
export const watchHistory = (_onMove: () => void): Stop => undefined
export const keepClicksOnScreen = (_screenKey: () => unknown): Stop => undefined
export const watchEscape = (_view: View | null, _onEscape: () => void): Stop => undefined
export const holdFocus = (_layer: View | null, _isTop: boolean): Stop => undefined
export const watchArrows = (_onStep: (step: 1 | -1) => void): Stop => undefined
