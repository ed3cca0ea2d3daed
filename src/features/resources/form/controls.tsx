/*
 * Provides a tick box and a paste button for the rows of a form. Neither keeps any state: each
 * reports through its callback, and the caller has to store the result for it to show.
 */
import { StyleSheet } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { pasteText } from '@/device/clipboard'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { TickLine } from '@/ui/controls/CheckBox'
import { Touch } from '@/ui/controls/Touch'

type BoxProps = { label: Words; value?: boolean | null; onChangeText: (isOn: boolean) => void }

/**
 * A null or undefined `value` shows as unticked, and pressing it then reports true.
 */
export const DraftBox = ({ label, value, onChangeText }: BoxProps) => (
  <TickLine label={label} on={!!value} style={styles.box} onPress={() => onChangeText(!value)} />
)

/** A refused or empty paste leaves the field as it is. */
export function PasteButton({ onPaste }: { onPaste: (text: string) => void }) {
  // The clipboard is read asynchronously, so `onPaste` runs some time after the press and not
  // during it.
  const say = useSay()
  return (
    <Touch style={styles.paste} onPress={() => pasteText().then((text) => text && onPaste(text))}>
      <AppIcon name="pasteSolidIcon" size={14} color={COLORS.primary} />
      <AppText size={12} fontWeight="medium" color={COLORS.primary}>
        {say('paste')}
      </AppText>
    </Touch>
  )
}

const styles = StyleSheet.create({
  box: { alignSelf: 'flex-start', marginBottom: 8 },
  paste: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12 },
})
