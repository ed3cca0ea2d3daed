import { useNavigation } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { Platform } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { IconRow, type IconAction } from '../cards/IconRow'
import { present, type Maybe } from '@/base/present'

// A phone's own header keeps its buttons off the edge, and a browser's doesn't.
const EDGE = Platform.select({ web: { marginRight: 8 } })

/** Fills the navigator's header with the screen's title and buttons. Neither needs to be memoised. */
export function useHeader(title: Words, buttons?: Maybe<IconAction>[]) {
  const navigation = useNavigation()
  const text = useSay()(title)
  const actions = present(buttons)
  const latest = useRef(actions)
  useLayoutEffect(() => {
    latest.current = actions
  })

  const fill = useEffectEvent(() => {
    const stable = actions.map((action, i) => ({ ...action, onPress: () => latest.current[i]?.onPress() }))
    navigation.setOptions({
      title: text,
      headerRight: stable.length ? () => <IconRow actions={stable} style={EDGE} /> : undefined,
    })
  })
  // Setting the options draws the screen again, so it is done only when the header would look different.
  const look = JSON.stringify([text, actions])
  useLayoutEffect(() => fill(), [look])
}
