import { createStore } from './createStore'

export type Toast = { message: string; type?: 'E' | 'S' }

/** Each call stores a new object, so a toast shows again even when its message is the same. */
export const toasts = createStore<Toast | undefined>(undefined)

export const showToaster = (message: string, type?: Toast['type']) => toasts.set({ message, type })
