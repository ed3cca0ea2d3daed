/*
 * Warns that there is no internet connection and offers one button to try again. The card keeps no
 * state and doesn't close itself: the press goes to `tryNetworkAgain`, and the card stays up until
 * the dialog is closed from elsewhere.
 */
import { View } from 'react-native'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { tryNetworkAgain } from './network'
import { MODAL } from './modal'

/**
 * The dialog takes no params. The unused argument keeps the same `modal` prop shape as the other
 * dialogs.
 */
export default function NetworkWarningModal(_: { modal: { params?: undefined } }) {
  const styles = useNetworkWarningStyle()
  const { hp } = useResponsiveScreen()
  const say = useSay()
  return (
    <View style={styles.card} role="alertdialog" {...MODAL} aria-label={say('no-internet')}>
      <AppText size={20} fontWeight="semiBold" textTransform="capitalize" style={styles.text}>
        {say('no-internet')}
      </AppText>
      <View style={styles.picture}>
        <AppIcon name="noConnection" size={hp(110)} color={COLORS.primary} />
      </View>
      <AppText style={styles.text}>{say('no-internet-warn')}</AppText>
      <Touch onPress={tryNetworkAgain} style={styles.button}>
        <AppText fontWeight="medium" color={COLORS.white}>
          {say('try-again')}
        </AppText>
      </Touch>
    </View>
  )
}

/**
 * The picture's radius of `hp(120)` is half its side of `hp(240)`, which makes the backdrop a
 * circle. Change the two together, and keep the icon's `hp(110)` small enough to fit inside. The
 * card itself is 326 wide on a screen of 390.
 */
const useNetworkWarningStyle = makeStyle(({ colors, width, hp }) => ({
  card: {
    width: width - 64,
    padding: 24,
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  picture: {
    width: hp(240),
    height: hp(240),
    margin: hp(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: hp(120),
    backgroundColor: addAlphaToHex(colors.lightPrimary, 0.2),
  },
  text: { textAlign: 'center' },
  button: {
    marginTop: 20,
    paddingVertical: 12,
    paddingHorizontal: 32,
    borderRadius: 24,
    backgroundColor: colors.primary,
  },
}))
