import { Platform } from 'react-native'

/**
 * Spread this on the view that has the dialog role, because a browser expects both on the same element. On a phone the
 * dialog's whole layer is modal instead, so that a screen reader can reach a close button beside the view.
 */
export const MODAL = { 'aria-modal': Platform.OS === 'web' }
