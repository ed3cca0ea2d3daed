import { useEffect, useState, type ReactNode } from 'react'
import { RefreshControl, ScrollView, View, type ScrollViewProps } from 'react-native'
import { COLORS } from '@/base/theme'
import { useBottomInset } from '../hooks/useBottomInset'
import { RefreshButton } from './RefreshButton'

const SHOWS_FOR = 1500

type Props = ScrollViewProps & {
  onPull: () => void
  /** This renders above the page, and is given the browser's refresh button to place. */
  top?: (refreshButton: ReactNode) => ReactNode
}

/** A pull reloads this page. Its spinner shows only briefly, because each part has its own loading state. */
export function PullPage({ onPull, top = (button) => button, children, ...page }: Props) {
  const inset = useBottomInset()
  const [isPulled, setPulled] = useState(false)
  useEffect(() => {
    if (!isPulled) return
    const timer = setTimeout(() => setPulled(false), SHOWS_FOR)
    return () => clearTimeout(timer)
  }, [isPulled])

  function pull() {
    setPulled(true)
    onPull()
  }

  return (
    <View style={{ flex: 1 }}>
      {top(<RefreshButton onPress={pull} isBusy={isPulled} />)}
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        nestedScrollEnabled
        refreshControl={<RefreshControl refreshing={isPulled} onRefresh={pull} colors={[COLORS.primary]} />}
        {...page}
      >
        {children}
        {inset > 0 && <View style={{ height: inset }} />}
      </ScrollView>
    </View>
  )
}
