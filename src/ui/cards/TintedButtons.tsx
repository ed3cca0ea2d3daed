import { StyleSheet, View } from 'react-native'
import type { IconName } from '@/base/icons'
import { present, type Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, darken } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

/** A button without `onPress` is disabled and only marks a state. With `iconOnly` its label is only read aloud. */
type TintedButton = { label: Words; tint: string; icon?: IconName; iconOnly?: boolean; onPress?: () => void }

/** These buttons share the width at the bottom of a card, each on a pale version of its tint. */
export function TintedButtons({ buttons }: { buttons: Maybe<TintedButton>[] }) {
  const say = useSay()
  return (
    <View style={styles.row}>
      {present(buttons).map(({ label, tint, icon, iconOnly, onPress }) => (
        <Touch
          key={say(label)}
          aria-label={say(label)}
          disabled={!onPress}
          style={[styles.button, { flex: iconOnly ? 1 : 2, backgroundColor: addAlphaToHex(tint, 0.2) }]}
          onPress={() => onPress?.()}
        >
          {icon && <AppIcon name={icon} size={16} color={darken(tint)} />}
          {!iconOnly && (
            <AppText size={13} fontWeight="medium" color={darken(tint)} style={styles.label}>
              {say(label)}
            </AppText>
          )}
        </Touch>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 8,
  },
  label: { flexShrink: 1, textAlign: 'center' },
})
