import { useRef } from 'react'
import { createStore } from '@/base/createStore'
import type { DialogName } from '@/base/dialogStack'
import { closeModal, dialogs, modalController } from '@/base/dialogStack'

/** Closes the dialog and runs the callback once it is gone. A second press does nothing. */
export function finish<Value>(name: DialogName, callback?: (value: Value) => void, value?: Value) {
  if (!modalController.isModalOpened(name)) return
  if (callback) setTimeout(() => callback(value as Value), 0)
  closeModal(name)
}

/** Only the first callback passed to `once` runs. This guards a dialog that stays open for a while after its answer. */
export function useOnce() {
  const isDone = useRef(false)
  return function once(last: () => void) {
    if (isDone.current) return
    isDone.current = true
    last()
  }
}

/** So many questions of `answerOf` are open. */
export const openQuestions = createStore(0)

/** Resolves to the answer of the dialog that `open` opens, or to undefined when the dialog closes without one. */
export const answerOf = <Answer>(open: (give: (answer: Answer) => void) => void) =>
  new Promise<Answer | undefined>((resolve) => {
    let answer: Answer | undefined
    const before = dialogs.get()
    open((given) => (answer ??= given))
    const opened = dialogs.get().find((dialog) => !before.includes(dialog))
    if (!opened) return resolve(undefined)
    openQuestions.set(openQuestions.get() + 1)
    const stop = dialogs.watch(() => {
      if (dialogs.get().some(({ id, closing }) => id === opened.id && !closing)) return
      stop()
      openQuestions.set(openQuestions.get() - 1)
      setTimeout(() => resolve(answer), 0)
    })
  })
