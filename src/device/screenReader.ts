import { AccessibilityInfo, Platform } from 'react-native'
import { createStore } from '@/base/createStore'

const isOn = createStore(false)

// A browser doesn't tell whether a screen reader runs, and always answers yes.
if (Platform.OS !== 'web') {
  void AccessibilityInfo.isScreenReaderEnabled()?.then((isEnabled) => isEnabled && isOn.set(true))
  AccessibilityInfo.addEventListener('screenReaderChanged', isOn.set)
}

export const useScreenReader = isOn.use
