/*
 * Fills the place of an empty list with an optional icon, a fixed first line and a second line
 * that says what wasn't found. `extraMessage` wins over `actionName`, which is used only in the
 * standard sentence.
 */
import { memo } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { ICONS, type IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from './AppIcon'
import { AppText } from './AppText'

type Props = {
  /** This names what was searched for. */
  actionName?: Words
  /** This text replaces the second line. */
  extraMessage?: Words
  /**
   * A name that isn't in `ICONS` is skipped, because `AppIcon` calls the entry and would throw
   * without one.
   */
  icon?: IconName
  iconColor?: string
  style?: StyleProp<ViewStyle>
}

/**
 * `memo` compares props by identity, so a style or a words array created inline makes it render
 * again.
 */
export const EmptyView = memo(function EmptyView({ actionName, extraMessage, icon, iconColor, style }: Props) {
  const styles = useEmptyViewStyle()
  const say = useSay()
  return (
    <View style={[styles.box, style]}>
      {icon && icon in ICONS && (
        <View style={styles.icon}>
          <AppIcon name={icon} size={28} color={iconColor ?? COLORS.primary} />
        </View>
      )}
      <AppText size={18} fontWeight="medium" textTransform="capitalize">
        {say('no_result_found')}
      </AppText>
      <AppText size={12} color={COLORS.black} textTransform="capitalize" style={styles.subtitle}>
        {say(extraMessage ?? ['sorry_we_coudnt_find', { actionName: actionName && say(actionName) }])}
      </AppText>
    </View>
  )
})

/**
 * The caller's style follows `box` and can change its height.
 */
const useEmptyViewStyle = makeStyle(({ hp }) => ({
  box: { height: hp(300), alignItems: 'center', justifyContent: 'center', padding: 16 },
  icon: { marginBottom: 12 },
  subtitle: { marginTop: 4, textAlign: 'center' },
}))
