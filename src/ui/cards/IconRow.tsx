import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { IconButton } from '../controls/Touch'
import { present, type Maybe } from '../present'

/** `label` is what a screen reader says. */
export type IconAction = { icon: IconName; label: Words; color?: string; disabled?: boolean; onPress: () => void }

export function IconRow({ actions, style }: { actions: Maybe<IconAction>[]; style?: StyleProp<ViewStyle> }) {
  const look = useIconRowStyle()
  const say = useSay()
  return (
    <View style={[look.row, style]}>
      {present(actions).map(({ label, onPress, ...action }) => (
        <IconButton
          {...action}
          key={say(label)}
          label={say(label)}
          hitSlop={0}
          style={[look.button, action.disabled && look.disabled]}
          onPress={() => onPress()}
        />
      ))}
    </View>
  )
}

const useIconRowStyle = makeStyle(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
}))
