/*
 * Gives the three remark types their label, icon and tint. Two lookups share one search: the one
 * for looks replaces an unknown type with custom, while the icon leaves it out.
 */
import { sameId } from '@/base/format'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'

export const NEGATIVE = 0
export const POSITIVE = 1
export const CUSTOM = 2

/**
 * Each row must stand at the index equal to its type, because lookOf reads its fallback as
 * LOOKS[CUSTOM].
 */
const LOOKS = [
  { type: NEGATIVE, label: 'remark.negative', icon: 'sadFace', tint: ATTENDANCE_COLORS.a.color },
  { type: POSITIVE, label: 'remark.positive', icon: 'happyFace', tint: ATTENDANCE_COLORS.p.color },
  { type: CUSTOM, label: 'custom', icon: 'smilingFace', tint: ATTENDANCE_COLORS.l.color },
] as const

const find = (type: unknown) => LOOKS.find((look) => sameId(look.type, type))

/** An unknown or missing type counts as custom. */
export const lookOf = (type: unknown) => find(type) ?? LOOKS[CUSTOM]

export function RemarkIcon({ type }: { type: unknown }) {
  // No fallback here: an unknown type draws no icon.
  const look = find(type)
  return look && <AppIcon name={look.icon} size={28} color={look.type === NEGATIVE ? COLORS.errorLabel : look.tint} />
}
