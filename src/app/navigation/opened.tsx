import { useEffect, useState, type ComponentType } from 'react'
import { View } from 'react-native'
import { AppText } from '@/ui/controls/AppText'
import { LoadingIndicator } from '@/ui/controls/LoadingIndicator'
import { TryAgain } from '@/ui/lists/TryAgain'
import { COLORS, makeStyle } from '@/ui/theme'
import type { RouteKey } from '../routes'
import { useMarkRead } from '../unread'
import { SCREENS } from './screens'

/** A screen of the app that can't be used yet. */
function NotHereYet() {
  const style = useOpenedStyle()
  return (
    <View style={style.middle}>
      <AppText color={COLORS.text}>This screen is not here yet.</AppText>
    </View>
  )
}

export const Waiting = () => <LoadingIndicator modal={{ params: { color: COLORS.primary } }} />

/** The screen of a route: its code is fetched when it is first opened, again if it couldn't be had. */
export function openedScreen(route: RouteKey): ComponentType<object> {
  const { screen } = SCREENS[route]
  if (!screen) return NotHereYet
  let Screen: ComponentType<object> | undefined

  return function Opened(props: { route?: { params?: object } }) {
    useMarkRead(route, props.route?.params)
    const style = useOpenedStyle()
    const [state, setState] = useState<'waiting' | 'failed' | 'here'>(Screen ? 'here' : 'waiting')
    useEffect(() => {
      if (state !== 'waiting') return
      screen().then(
        (code) => {
          Screen = code.default
          setState('here')
        },
        () => setState('failed'),
      )
    }, [state])
    if (Screen) return <Screen {...props} />
    if (state === 'waiting') return <Waiting />
    return <TryAgain style={style.middle} onPress={() => setState('waiting')} />
  }
}

const useOpenedStyle = makeStyle(() => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}))
