import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'

/** How often the screen has come to the front again since it was opened. */
export function useReturns() {
  const isFocused = useIsFocused()
  const [seen, setSeen] = useState({ isFocused, count: 0 })
  if (seen.isFocused !== isFocused) setSeen({ isFocused, count: seen.count + Number(isFocused) })
  return seen.count
}
