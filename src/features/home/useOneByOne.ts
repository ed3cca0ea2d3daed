import { startTransition, useEffect, useState, type ReactNode } from 'react'

/** The sections, one more with each frame: the top of the page fills, and answers a touch, while the rest is built. */
export function useOneByOne<Section>(sections: Section[]) {
  // not a count: one that is let in above the others must not push a built one out
  const [built, setBuilt] = useState<Section[]>([])
  const next = sections.find((section) => !built.includes(section))
  useEffect(() => {
    if (next === undefined) return
    const frame = requestAnimationFrame(() => startTransition(() => setBuilt((former) => [...former, next])))
    return () => cancelAnimationFrame(frame)
  }, [next])
  return sections.filter((section) => built.includes(section))
}

/** A component of its own, so that a section more doesn't draw the page around it again. */
export const OneByOne = <Section>({ of, draw }: { of: Section[]; draw: (section: Section) => ReactNode }) =>
  useOneByOne(of).map(draw)
