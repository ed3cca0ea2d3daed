import type { UseFormReturn } from 'react-hook-form'

/** The blocks serve forms of every shape and reach their fields by path, hence the `any`. */
export type Form = UseFormReturn<any>

/** The rows, sections and buttons of one form share this state. */
type Shared = {
  /** These are the paths of the fields that are mounted. */
  fields: Set<string>
  /** These are the names of the values that the user has changed. */
  typed: Set<string>
  /** Pressing Enter in the last field calls this. */
  submit?: () => void
  isSending?: boolean
  /** Opens the sections that have an invalid field, and returns the topmost such field. */
  unfold?: (hasFailed: (path: string) => boolean) => string | undefined
}

const shared = new WeakMap<Form['control'], Shared>()

export function sharedOf({ control }: Form) {
  if (!shared.has(control)) shared.set(control, { fields: new Set(), typed: new Set() })
  return shared.get(control)!
}
