export type MomentMode = 'date' | 'time' | 'datetime'

/** What the system's date and time picker is opened with. */
export type MomentQuestion = { mode: MomentMode; value: Date; min?: Date; max?: Date; is24Hour?: boolean }

export type MomentPickerProps = MomentQuestion & {
  title: string
  /** once: with the chosen moment, or with none when cancelled */
  onDone: (moment?: Date) => void
}

export type MomentInputProps = MomentQuestion & {
  label: string
  /** with none while what is typed is no moment that may be chosen */
  onChange: (moment?: Date) => void
  onEnter: () => void
}
