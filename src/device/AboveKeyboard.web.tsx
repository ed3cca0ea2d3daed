export { View as AboveKeyboard } from 'react-native'

/**
 * A constant false means that what stands on a bottom bar keeps its space.
 */
export const useIsKeyboardOpen = () => false
