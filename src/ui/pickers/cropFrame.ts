export type Edge = 'left' | 'top' | 'right' | 'bottom'
/** Each edge of the kept part is a fraction, from 0 to 1, of the picture's width or height. */
export type CropFrame = Record<Edge, number>
export type Size = { width: number; height: number }

export const WHOLE: CropFrame = { left: 0, top: 0, right: 1, bottom: 1 }

/** This minimum, in screen points, keeps two corners from lying under one finger. */
const LEAST = 48

const within = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value))

/** Drags one pair of opposite edges, of which both, one or neither may be held. */
function dragPair(start: number, end: number, holdsStart: boolean, holdsEnd: boolean, points: number, length: number) {
  const by = points / length
  if (holdsStart && holdsEnd) {
    const way = within(by, -start, 1 - end)
    return [start + way, end + way] as const
  }
  const least = Math.min(LEAST / length, end - start)
  return [
    holdsStart ? within(start + by, 0, end - least) : start,
    holdsEnd ? within(end + by, start + least, 1) : end,
  ] as const
}

/** Gives the frame after the `held` edges have been dragged by `by` points. */
export function dragFrame(frame: CropFrame, held: Edge[], by: { x: number; y: number }, shown: Size): CropFrame {
  const holds = (edge: Edge) => held.includes(edge)
  const [left, right] = dragPair(frame.left, frame.right, holds('left'), holds('right'), by.x, shown.width)
  const [top, bottom] = dragPair(frame.top, frame.bottom, holds('top'), holds('bottom'), by.y, shown.height)
  return { left, top, right, bottom }
}

/** Converts the frame to whole pixels. The result is never empty and never reaches beyond the picture. */
export function toPixels({ left, top, right, bottom }: CropFrame, { width, height }: Size) {
  const originX = within(Math.round(left * width), 0, width - 1)
  const originY = within(Math.round(top * height), 0, height - 1)
  return {
    originX,
    originY,
    width: within(Math.round(right * width), originX + 1, width) - originX,
    height: within(Math.round(bottom * height), originY + 1, height) - originY,
  }
}
