/*
 * Holds the dialogs in a store, in the order they were opened. Closing takes two steps: `close`
 * only marks an entry, so it can stay while it leaves the screen, and `drop` later removes it by
 * id.
 */
import type { DialogName, DialogParams } from '@/app/dialogs'
import { createStore } from '../createStore'

export type OpenDialog = {
  id: number
  name: DialogName
  /** `onBack` hears the phone's back button */
  params: (object & { onBack?: () => void }) | undefined
  closing?: true
}

export const dialogs = createStore<OpenDialog[]>([])
/**
 * A reopened dialog gets a new id, so dropping its closing predecessor leaves it alone.
 */
let count = 0

/** Takes away a dialog that has left the screen. */
export const drop = (gone: OpenDialog) => dialogs.set(dialogs.get().filter(({ id }) => id !== gone.id))

type Params<Name extends DialogName> = undefined extends DialogParams[Name]
  ? [params?: DialogParams[Name]]
  : [params: DialogParams[Name]]

export const modalController = {
  open: <Name extends DialogName>(name: Name, ...[params]: Params<Name>) =>
    dialogs.set([...dialogs.get(), { id: ++count, name, params }]),
  close: (name: DialogName) =>
    dialogs.set(dialogs.get().map((open) => (open.name === name ? { ...open, closing: true } : open))),
  isModalOpened: (name: DialogName) => dialogs.get().some((open) => open.name === name && !open.closing),
}

/** Opens a dialog unless it is open already. */
export function openModal<Name extends DialogName>(name: Name, ...params: Params<Name>) {
  // A closing entry doesn't count as open, so the same name can be opened again at once.
  if (!modalController.isModalOpened(name)) modalController.open(name, ...params)
}

export const closeModal = modalController.close
