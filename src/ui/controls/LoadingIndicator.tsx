/*
 * Centres a large spinner in the space its parent gives it, below a message of one line if there
 * is one. The options arrive inside `modal.params`.
 */
import { ActivityIndicator, View } from 'react-native'
import { say } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from './AppText'

type LoaderParams = { message?: string; color?: string }

export function LoadingIndicator({ modal }: { modal: { params?: LoaderParams } }) {
  const styles = useLoadingIndicatorStyle()
  // Without params the empty object keeps this line from throwing: the spinner is white, and a
  // screen reader hears the general loading text. An empty message counts as none.
  const { message, color = COLORS.white } = modal.params ?? {}
  return (
    <View style={styles.box} role="status" aria-label={message || say('loading')}>
      {!!message && (
        <AppText numberOfLines={1} style={styles.message} fontWeight="semiBold">
          {message}
        </AppText>
      )}
      <ActivityIndicator size="large" color={color} />
    </View>
  )
}

const useLoadingIndicatorStyle = makeStyle(({ colors, hp, fs }) => ({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 35, gap: hp(12) },
  message: { paddingHorizontal: 24, color: colors.white, fontSize: fs(18) },
}))
