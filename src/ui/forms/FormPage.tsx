import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { KeyboardScroll } from '@/device/KeyboardScroll'
import { makeStyle } from '../theme'

/** A screen to type on: the keyboard never hides the field, and controls answer while it is up. */
export function FormPage({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const look = useFormPageStyle()
  const { bottom } = useSafeAreaInsets()
  return (
    <KeyboardScroll
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={look.page}
      contentContainerStyle={[look.content, { paddingBottom: 16 + bottom }, style]}
    >
      {children}
    </KeyboardScroll>
  )
}

const useFormPageStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, padding: 16 },
}))
