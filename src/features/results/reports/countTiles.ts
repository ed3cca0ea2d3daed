/*
 * Describes the count cards for students, attendance and inquiries as plain data. A set has an
 * optional whole and its parts, and each tile ties a text key to the name of a count field and to
 * three colours. All tiles are built by one helper, so they share the same shape and the same
 * default.
 */
import type { TextKey } from '@/base/texts/words'

/** `listsZeros` says whether the tile's table also names the branches that count none. */
export type CountTile = {
  label: TextKey
  field: string
  fill: string
  tableFill: string
  spinner: string
  listsZeros: boolean
}

/**
 * The colours come as one tuple in the order fill, tableFill, spinner. All three are strings, so
 * the type check doesn't notice a swap. Without the last argument `listsZeros` is false.
 */
const tile = (
  label: TextKey,
  field: string,
  [fill, tableFill, spinner]: [string, string, string],
  listsZeros = false,
): CountTile => ({ label, field, fill, tableFill, spinner, listsZeros })

/** A card with a `whole` also shows its two parts as a pie. */
export type CountTiles = { whole?: CountTile; parts: CountTile[] }

export const STUDENT_TILES: CountTiles = {
  whole: tile('stud_dashboard.total_students', 'total_count', ['#FCE5CD', '#FDF1E5', '#f6ad61'], true),
  parts: [
    tile('stud_dashboard.active_students', 'active_count', ['#D9EAD3', '#EFFAEB', '#98c688'], true),
    tile('stud_dashboard.inactive_students', 'inactive_or_deleted_count', ['#F4CCCC', '#FFEDED', '#e07070']),
  ],
}
/**
 * This set has no `whole`, so it gets no pie although it has two parts.
 */
export const ATTENDANCE_TILES: CountTiles = {
  parts: [
    tile('stud_dashboard.present_students', 'preset_count', ['#B9D9E2', '#DEF4FA', '#70b2c4'], true),
    tile('stud_dashboard.absent_student', 'absent_count', ['#E7D7FA', '#F5EDFF', '#a970ed']),
  ],
}
export const INQUIRY_TILES: CountTiles = {
  whole: tile('stud_dashboard.total_inquiry', 'total_inquiry', ['#C9DAF8', '#EAF1FF', '#6696eb'], true),
  parts: [
    tile('stud_dashboard.converted_inquiry', 'converted_inquiry', ['#FCF7CD', '#FEFBDC', '#f6e661']),
    tile('stud_dashboard.not_converted_inquiry', 'non_converted_inquiry', ['#D9D2E9', '#F2EDFF', '#9a88c5']),
  ],
}
