import { num } from '@/base/format'

export const sizeOf = (value: unknown) => Math.max(0, num(value))

/** Gives the point on the unit circle after this fraction of a turn, clockwise from the top. */
const rim = (turn: number) => [Math.sin(turn * 2 * Math.PI), -Math.cos(turn * 2 * Math.PI)].map((at) => +at.toFixed(4))

/** Gives each slice's SVG path in the unit circle, and an empty string for a slice without a size. */
export function slicePaths(values: unknown[]) {
  const sizes = values.map(sizeOf)
  const total = sizes.reduce((sum, size) => sum + size, 0)
  let drawn = 0
  return sizes.map((size) => {
    if (!size) return ''
    const [start, middle, end] = [0, size / 2, size].map((part) => rim((drawn + part) / total))
    drawn += size
    // An arc that ends where it began isn't drawn, so a slice is two arcs and may be the whole circle.
    return `M0,0 L${start} A1,1 0 0 1 ${middle} A1,1 0 0 1 ${end} Z`
  })
}

const SECTIONS = 4

/**
 * Gives the whole numbers along an axis up to `max`, from the top down.
 * There are none when there is nothing to measure.
 */
export function axisSteps(max: number) {
  const step = Math.ceil(max / SECTIONS)
  return step > 0 ? Array.from({ length: SECTIONS + 1 }, (_, at) => (SECTIONS - at) * step) : []
}
