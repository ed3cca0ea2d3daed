import type { DialogName } from '@/app/dialogs'
import { closeModal, modalController } from './stack'

/** A dialog's last word: it closes, and what follows runs when it is gone. A second press finds it closed. */
export function finish<Value>(name: DialogName, callback?: (value: Value) => void, value?: Value) {
  if (!modalController.isModalOpened(name)) return
  closeModal(name)
  if (callback) setTimeout(() => callback(value as Value), 0)
}
