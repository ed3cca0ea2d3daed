import { startTransition, useEffect, useState, type ReactNode } from 'react'
import { useInFront } from '@/ui/hooks/useInFront'

type Props<Section> = { of: Section[]; draw: (section: Section) => ReactNode }

/**
 * Draws one more section with each frame, so the top of the page fills and takes touches while the rest is built.
 * It is a component rather than a hook, because each new section would otherwise redraw the page around it.
 */
export function OneByOne<Section>({ of: sections, draw }: Props<Section>) {
  // A count wouldn't do: a section whose right arrives late, above the others, would push out one that is built.
  const [built, setBuilt] = useState<Section[]>([])
  // A covered page waits, so that it doesn't slow the screen that a link or a notification has opened over it.
  const next = useInFront() ? sections.find((section) => !built.includes(section)) : undefined
  useEffect(() => {
    if (next === undefined) return
    const frame = requestAnimationFrame(() => startTransition(() => setBuilt((former) => [...former, next])))
    return () => cancelAnimationFrame(frame)
  }, [next])
  return sections.filter((section) => built.includes(section)).map(draw)
}
