/*
 * Draws the browser's own date or time input for `MomentPicker`. Typed text becomes a full moment
 * in `read` and goes out through `onChange`, with undefined standing for text that is incomplete
 * or outside the limits.
 */
import { useEffect, useRef, type CSSProperties } from 'react'
import { readDate, wire } from '@/base/dates'
import { COLORS, FONTS } from '@/base/theme'
import type { MomentInputProps } from './moments'

/**
 * The patterns are the formats in which these input types take and return their values.
 */
const INPUTS = {
  date: { type: 'date', pattern: 'YYYY-MM-DD' },
  time: { type: 'time', pattern: 'HH:mm' },
  datetime: { type: 'datetime-local', pattern: 'YYYY-MM-DDTHH:mm' },
}

/**
 * In "date" mode, a value of 5 January 10:30 and the text "2025-01-08" give 8 January 10:30.
 */
export function MomentInput({ mode, value, min, max, label, onChange, onEnter }: MomentInputProps) {
  const { type, pattern } = INPUTS[mode]
  const input = useRef<HTMLInputElement>(null)
  useEffect(() => input.current?.focus(), [])

  // A date input keeps the value's time, and a time input keeps its date.
  const read = (text: string) =>
    readDate({ date: `${text}T${wire(value, 'HH:mm:ss')}`, time: `${wire(value)}T${text}`, datetime: text }[mode])

  // `defaultValue` leaves the text to the browser while the user types, and `required` makes an
  // emptied input invalid. Repeats from a held Enter key don't confirm.
  return (
    <input
      ref={input}
      required
      type={type}
      aria-label={label}
      defaultValue={wire(value, pattern)}
      min={wire(min, pattern)}
      max={wire(max, pattern)}
      onChange={({ target }) => onChange(target.validity.valid ? read(target.value)?.toDate() : undefined)}
      onKeyDown={({ key, repeat }) => key === 'Enter' && !repeat && onEnter()}
      style={LOOK}
    />
  )
}

const LOOK: CSSProperties = {
  height: 50,
  margin: '0 16px',
  padding: '0 16px',
  border: 'none',
  borderRadius: 8,
  font: `16px ${FONTS.medium}`,
  color: COLORS.black,
  background: COLORS.inputBg,
  outlineColor: COLORS.primary,
}
