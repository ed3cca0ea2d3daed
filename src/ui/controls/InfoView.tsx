/*
 * Draws a translated message in a rounded box, with an icon before it. `type` selects an entry of
 * `KINDS`, whose single colour serves twice: in full for the icon, and with an alpha of 0.2 for
 * the background.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from './AppIcon'
import { AppText } from './AppText'

/**
 * The `Record` type requires an entry for each listed kind, and the `type` prop takes its choices
 * from these keys, so a new kind is added here alone.
 */
const KINDS: Record<'warning' | 'error' | 'success' | 'info', { icon: IconName; color: string }> = {
  warning: { icon: 'circleExclamation', color: COLORS.warn },
  error: { icon: 'xmark', color: COLORS.toastError },
  success: { icon: 'check', color: COLORS.toastSuccess },
  info: { icon: 'circleInfoSolidIcon', color: COLORS.info },
}

export const InfoView = memo(function InfoView({
  message,
  type = 'warning',
}: {
  message: Words
  type?: keyof typeof KINDS
}) {
  const styles = useInfoViewStyle()
  const say = useSay()
  const { icon, color } = KINDS[type]
  return (
    <View style={[styles.box, { backgroundColor: addAlphaToHex(color, 0.2) }]}>
      <AppIcon name={icon} size={20} color={color} />
      <AppText size={12} style={styles.message}>
        {say(message)}
      </AppText>
    </View>
  )
})

const useInfoViewStyle = makeStyle(() => ({
  box: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 8 },
  message: { flex: 1 },
}))
