export type MomentMode = 'date' | 'time' | 'datetime'

export type MomentQuestion = { mode: MomentMode; value: Date; min?: Date; max?: Date; is24Hour?: boolean }

export type MomentPickerProps = MomentQuestion & {
  title: string
  /** This is called once, with the chosen date, or with undefined when cancelled. */
  onDone: (moment?: Date) => void
}

export type MomentInputProps = MomentQuestion & {
  label: string
  /** This receives undefined while the typed text isn't an allowed date or time. */
  onChange: (moment?: Date) => void
  onEnter: () => void
}
