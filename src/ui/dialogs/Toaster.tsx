import { useEffect, useState } from 'react'
import { AccessibilityInfo, Animated, Easing, Keyboard, Platform, Pressable } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { COLORS, makeStyle, useNativeDriver } from '@/base/theme'
import { toasts, type Toast } from '@/base/toaster'
import { AppText } from '../controls/AppText'
import { FontAwesomeIcon } from '../controls/FontAwesomeIcon'

const BELOW = 200
const STAYS = 2000

/** The app extends under Android's keyboard and system bar, so the toast must be lifted above them. */
function restingPlace(bar: number) {
  const keyboard = Platform.OS !== 'web' && Keyboard.metrics()?.height
  if (!keyboard) return -Math.max(30, bar + 8)
  return -(keyboard + (Platform.OS === 'ios' ? 50 : bar + 30))
}

/** Shows one toast at a time, at the bottom of the screen and above everything else. */
export function Toaster() {
  const toast = toasts.use()
  const [last, setLast] = useState<Toast>()
  if (toast && toast !== last) setLast(toast)
  // The panel and its animation code would slow the start, so they wait for the first message.
  return last && <Panel toast={toast} last={last} setLast={setLast} />
}

/** `last` stays in the panel while that slides out. */
function Panel({ toast, last, setLast }: { toast?: Toast; last: Toast; setLast: (last: undefined) => void }) {
  const styles = useToasterStyle()
  const { bottom } = useSafeAreaInsets()
  const [offset] = useState(() => new Animated.Value(BELOW))

  useEffect(() => {
    const toValue = toast ? restingPlace(bottom) : BELOW
    const slide = Animated.timing(offset, { toValue, duration: 300, easing: Easing.ease, useNativeDriver })
    slide.start(({ finished }) => finished && !toast && setLast(undefined))
    if (!toast) return
    AccessibilityInfo.announceForAccessibility(toast.message)
    const timer = setTimeout(() => toasts.set(undefined), STAYS)
    return () => clearTimeout(timer)
  }, [toast, offset, bottom, setLast])

  const failed = last.type === 'E'
  const color = failed ? COLORS.toastError : COLORS.toastSuccess
  return (
    <Animated.View style={[styles.place, { transform: [{ translateY: offset }] }]}>
      <Pressable
        style={styles.panel}
        onPress={() => toasts.set(undefined)}
        role="alert"
        tabIndex={-1}
        aria-hidden={!toast}
      >
        <FontAwesomeIcon icon={failed ? 'fa fa-exclamation-circle' : 'fa fa-check-circle'} color={color} />
        <AppText numberOfLines={5} color={color} style={styles.message}>
          {last.message}
        </AppText>
      </Pressable>
    </Animated.View>
  )
}

const useToasterStyle = makeStyle(({ colors }) => ({
  place: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: 16, pointerEvents: 'box-none' },
  panel: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.white,
    boxShadow: '0 4px 16px rgba(27, 31, 36, 0.25)',
  },
  message: { flex: 1 },
}))
