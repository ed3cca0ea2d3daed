/*
 * Shows the inquiry counts as a grid of tinted tiles, three across, that enters with a short
 * animation.
 */
import { memo } from 'react'
import type { InquiryCounts } from '@/api/endpoints/inquiry'
import { num } from '@/base/format'
import { COLORS } from '@/base/theme'
import { StatTiles } from '@/ui/cards/StatTiles'
import { Enter } from '@/ui/controls/Enter'

/**
 * Each entry holds the count's field, the label's text key and the tint. The order here is the
 * order on the screen, so six entries fill two rows of three.
 */
const TILES = [
  ['total', 'total', COLORS.darkYellow],
  ['new', 'inquiry.new', COLORS.darkOrange],
  ['qualified', 'inquiry.qualified', COLORS.darkPurple],
  ['in_process', 'inquiry.in_progress', COLORS.darkBlue],
  ['confirm', 'inquiry.confirmed', COLORS.crAmount],
  ['rejected', 'inquiry.rejected', COLORS.darkPink],
] as const

export const InquiryKPIs = memo(function InquiryKPIs({ countData }: { countData: InquiryCounts }) {
  return (
    <Enter duration={800} delay={50}>
      <StatTiles
        across={3}
        tiles={TILES.map(([field, label, tint]) => ({ label, tint, value: String(num(countData[field])) }))}
      />
    </Enter>
  )
})
