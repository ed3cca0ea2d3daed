/*
 * Wraps a screen in a component that loads its code on demand and shows a spinner, the screen or a
 * retry page. `fetchScreen` writes the loaded component to the module-wide `fetched` before it
 * resolves, so the render after the state change finds it there. A failed load and an error thrown
 * while drawing lead to the same retry page, but the first fetches again, while the second is left
 * to `Boundary`.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState, type ComponentType, type ReactNode } from 'react'
import { View } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useMarkRead } from '@/session/unread'
import { AppText } from '@/ui/controls/AppText'
import { Boundary } from '@/ui/controls/Boundary'
import { LoadingIndicator } from '@/ui/controls/LoadingIndicator'
import { Touch } from '@/ui/controls/Touch'
import { TryAgain } from '@/ui/lists/TryAgain'
import { SCREENS, type ScreenKey } from './screens'

/** This stands in for a screen that can't be shown, which may have been the one to draw the back button. */
function Instead({ children }: { children: ReactNode }) {
  const styles = useOpenedStyle()
  const say = useSay()
  const navigation = useNavigation()
  return (
    <View style={styles.middle}>
      {children}
      {navigation.canGoBack() && (
        <Touch style={styles.back} onPress={() => navigation.goBack()}>
          <AppText fontWeight="medium" color={COLORS.primary}>
            {say('go_back')}
          </AppText>
        </Touch>
      )}
    </View>
  )
}

const failed = (again: () => void) => (
  <Instead>
    <TryAgain style={{ paddingBottom: 0 }} load={{ reload: again }} />
  </Instead>
)

export const Waiting = () => <LoadingIndicator modal={{ params: { color: COLORS.primary } }} />

/**
 * All mounts share it, so a screen that was opened before or preloaded starts as 'here', with no
 * spinner.
 */
const fetched: Partial<Record<ScreenKey, ComponentType<object>>> = {}

/** Preloads a screen's code, and resolves to whether that succeeded. */
export const fetchScreen = (route: ScreenKey) =>
  SCREENS[route].screen().then(
    (code) => !!(fetched[route] = code.default),
    () => false,
  )

/** A screen's code is loaded when it is first opened, and loaded again after a failure. */
export function openedScreen(route: ScreenKey): ComponentType<object> {
  // Each call makes a new component type, so call it once for a route and not while rendering, or
  // React would mount the screen anew and lose its state.
  return function Opened(props: { route?: { params?: object } }) {
    useMarkRead(route, props.route?.params)
    const Screen = fetched[route]
    const [state, setState] = useState<'waiting' | 'failed' | 'here'>(Screen ? 'here' : 'waiting')
    useEffect(() => {
      if (state === 'waiting') void fetchScreen(route).then((isHere) => setState(isHere ? 'here' : 'failed'))
    }, [state])

    if (!Screen) return state === 'waiting' ? <Waiting /> : failed(() => setState('waiting'))
    return (
      <Boundary instead={failed}>
        <Screen {...props} />
      </Boundary>
    )
  }
}

const useOpenedStyle = makeStyle(() => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  back: { padding: 12 },
}))
