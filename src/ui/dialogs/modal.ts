import { Platform } from 'react-native'

/**
 * For the view that has a dialog's role. A browser wants the two together. On a phone the dialog's whole layer is modal
 * instead, so that a close button beside the view stays within a screen reader's reach.
 */
export const MODAL = { 'aria-modal': Platform.OS === 'web' }
