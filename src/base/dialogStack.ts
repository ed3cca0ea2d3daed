import { Keyboard } from 'react-native'
import { MODALS } from './routes'
import { createStore } from './createStore'

/** The table in `app/dialogs.ts` extends this interface with the parameters of each dialog. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be merged
export interface DialogParams {}
export type DialogName = keyof DialogParams

export type OpenDialog = {
  id: number
  name: DialogName
  openedAt: number
  /** `onBack` is called for the phone's back button. */
  params: (object & { onBack?: () => void }) | undefined
  /** The dialog is closed but still animating off the screen. */
  closing?: true
}

export const dialogs = createStore<OpenDialog[]>([])
let count = 0

/** Removes a dialog from the stack once its closing animation has ended. */
export const drop = (gone: OpenDialog) => dialogs.set(dialogs.get().filter((dialog) => dialog !== gone))

function add(dialog: Omit<OpenDialog, 'id' | 'openedAt'>) {
  const isLoader = dialog.name === MODALS.loader
  // A loader that is fading out is reused, so it doesn't flicker between two requests.
  const fading = isLoader ? dialogs.get().find(({ name, closing }) => name === MODALS.loader && closing) : undefined
  if (!isLoader) Keyboard.dismiss()
  const opened = { ...dialog, id: fading?.id ?? ++count, openedAt: Date.now() }
  dialogs.set([...dialogs.get().filter((other) => other !== fading), opened])
}

function closeWhere(isMeant: (dialog: OpenDialog) => boolean) {
  const meant = dialogs.get().filter((dialog) => !dialog.closing && isMeant(dialog))
  if (!meant.length) return
  dialogs.set(dialogs.get().map((dialog) => (meant.includes(dialog) ? { ...dialog, closing: true } : dialog)))
}

type Params<Name extends DialogName> = undefined extends DialogParams[Name]
  ? [params?: DialogParams[Name]]
  : [params: DialogParams[Name]]

export const modalController = {
  open: <Name extends DialogName>(name: Name, ...[params]: Params<Name>) => add({ name, params }),
  close: (name: DialogName) => closeWhere((dialog) => dialog.name === name),
  isModalOpened: (name: DialogName) => dialogs.get().some((open) => open.name === name && !open.closing),
}

/** Opens a dialog unless it is open already. */
export function openModal<Name extends DialogName>(name: Name, ...params: Params<Name>) {
  if (!modalController.isModalOpened(name)) modalController.open(name, ...params)
}

export const closeModal = modalController.close

/** Closes the dialogs of unmounted screens without answering them. */
export const dismissDialogs = () => closeWhere(({ name }) => name !== MODALS.loader && name !== MODALS.network)
