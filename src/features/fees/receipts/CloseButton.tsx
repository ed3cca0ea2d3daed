/*
 * Draws a ruled-off strip with one full-width grey button, and leaves what a press does to the
 * caller.
 */
import { StyleSheet, View } from 'react-native'
import { COLORS } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'

/** The foot of a sheet that can only be closed. */
export function CloseButton(button: { label: string; onPress: () => void }) {
  // The caller's props are spread first, so the colour and style set here win.
  return (
    <View style={look.foot}>
      <AppButton {...button} backgroundColor={COLORS.platinumGray} style={look.button} />
    </View>
  )
}

const look = StyleSheet.create({
  foot: { paddingHorizontal: 16, paddingVertical: 6, borderTopWidth: 1, borderTopColor: COLORS.antiFlashWhite },
  button: { width: '100%', borderWidth: 1, borderColor: COLORS.lightGray },
})
