import { createStore } from './createStore'

export type Toast = { message: string; type?: 'E' | 'S' }

/** Each call stores a new object, so a toast shows again even when its message is the same. */
export const toasts = createStore<Toast | undefined>(undefined)

let toldAt = 0

export function showToaster(message: string, type?: Toast['type']) {
  toldAt = Date.now()
  toasts.set({ message, type })
}

/** A request that begins with a success in sight reloads what has just been saved. */
export const followsSave = (startedAt: number) => toasts.get()?.type === 'S' && Math.abs(toldAt - startedAt) < 200
