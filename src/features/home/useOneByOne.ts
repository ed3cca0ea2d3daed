import { startTransition, useEffect, useState } from 'react'

/** The sections, one more with each frame: the top of the page fills, and answers a touch, while the rest is built. */
export function useOneByOne<Section>(sections: Section[]) {
  const [count, setCount] = useState(0)
  const isWhole = count >= sections.length
  useEffect(() => {
    if (isWhole) return
    const frame = requestAnimationFrame(() => startTransition(() => setCount(count + 1)))
    return () => cancelAnimationFrame(frame)
  }, [count, isWhole])
  return sections.slice(0, count)
}
