import { createStore } from './createStore'

export type Toast = { message: string; type?: 'E' | 'S' }

/** Each call is a toast of its own, also with the same words. */
export const toasts = createStore<Toast | undefined>(undefined)

export const showToaster = (message: string, type?: Toast['type']) => toasts.set({ message, type })
