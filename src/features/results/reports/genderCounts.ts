/*
 * Lists the total, boys and girls in that order, each with its emoji and tint; the total has no
 * bar colours.
 */
import { BOY_BAR_COLORS, COLORS, GIRL_BAR_COLORS } from '@/base/theme'

export const GENDER_COUNTS = [
  { field: 'total', emoji: '\u{1F9D1}\u{1F3FB}\u200D\u{1F393}', tint: COLORS.darkBlue2, bar: undefined },
  { field: 'boys', emoji: '\u{1F466}\u{1F3FB}', tint: COLORS.darkOrange2, bar: BOY_BAR_COLORS },
  { field: 'girls', emoji: '\u{1F467}\u{1F3FB}', tint: COLORS.darkGreen2, bar: GIRL_BAR_COLORS },
] as const
