/*
 * Puts a translated title and an optional text button into the navigator's header. Both texts are
 * worked out while rendering, and a layout effect hands them over when one of them changes.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { useHandlers } from './useHandlers'

/** Works like `useHeader`, but with a text button instead of icons. Without a label there is no button. */
export function useHeaderLink(title: Words, label: Words | false, onPress: () => void) {
  const navigation = useNavigation()
  const say = useSay()
  // The effect below depends on `press`, so it would set the options again whenever this
  // function's identity changed.
  const { press } = useHandlers({ press: onPress })
  const [heading, text] = [say(title), label && say(label)]
  useLayoutEffect(() => {
    const link = () => (
      <Touch style={styles.link} onPress={() => press()}>
        <AppText fontWeight="medium" color={COLORS.primary}>
          {text}
        </AppText>
      </Touch>
    )
    // An undefined `headerRight` also takes away a button that an earlier label had put there.
    navigation.setOptions({ title: heading, headerRight: text ? link : undefined })
  }, [navigation, heading, text, press])
}

const styles = StyleSheet.create({ link: { padding: 12 } })
