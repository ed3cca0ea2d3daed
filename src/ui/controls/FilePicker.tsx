/*
 * Draws a picker field that ends in a filled badge with an upload icon and a translated word.
 * Value, label, error and press handler go through to `SelectPicker`, so choosing a file and
 * keeping the result is up to the parent.
 */
import { View } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from './AppIcon'
import { AppText } from './AppText'
import { SelectPicker, type SelectPickerProps } from './SelectPicker'

/** This is a `SelectPicker` with an upload badge in place of the chevron. */
export function FilePicker(field: Omit<SelectPickerProps, 'isDisabled' | 'right'>) {
  const styles = useFilePickerStyle()
  const say = useSay()
  const badge = (
    <View style={styles.badge}>
      <AppIcon name="uploadSolidIcon" size={16} color={COLORS.white} />
      <AppText fontWeight="medium" color={COLORS.white}>
        {say('upload')}
      </AppText>
    </View>
  )
  // `right` comes after the spread so that nothing in `field` can replace the badge. `isDisabled`
  // isn't accepted, since `SelectPicker` draws no right element with it.
  return <SelectPicker {...field} right={badge} />
}

const useFilePickerStyle = makeStyle(({ colors, hp }) => ({
  badge: {
    minWidth: 90,
    height: hp(36),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginHorizontal: 6,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: colors.primary,
  },
}))
