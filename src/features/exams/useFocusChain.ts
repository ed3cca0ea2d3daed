import { useEffect, useRef } from 'react'
import type { TextInput } from 'react-native'
import type { ListHandle } from '@/ui/lists/PagedList'

/** Registers a mounted box under its name, and returns the function that unregisters it. */
export type Register = (name: string, box: TextInput) => () => void

/** Moves the focus between the boxes of a list, also to one that isn't drawn yet. */
export function useFocusChain() {
  const scroller = useRef<ListHandle>(null)
  const boxes = useRef(new Map<string, TextInput>())
  const awaited = useRef<string>(undefined)

  const register: Register = (name, box) => {
    boxes.current.set(name, box)
    if (awaited.current === name) {
      awaited.current = undefined
      box.focus()
    }
    return () => void (boxes.current.get(name) === box && boxes.current.delete(name))
  }

  function focus(name: string, rowIndex: number) {
    const box = boxes.current.get(name)
    awaited.current = box ? undefined : name
    if (box) box.focus()
    else scroller.current?.scrollToRow(rowIndex)
  }

  return { scroller, register, focus }
}

export function useChainedBox(name: string, register: Register) {
  const box = useRef<TextInput>(null)
  useEffect(() => (box.current ? register(name, box.current) : undefined), [name, register])
  return box
}
