/*
 * Draws the frame around a form: a header with optional back and language buttons, the titles, the
 * page's own children and the version at the bottom. The props choose the header and the colour,
 * while the safe-area inset and the platform decide the spacing. Both kinds of back button share
 * one guarded handler.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { Platform, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { VersionFooter } from '@/ui/controls/VersionFooter'
import { FormPage } from '@/ui/forms/FormPage'
import { openLanguageSheet } from '@/ui/pickers/language'

type Props = {
  title: string
  subtitle: string
  /**
   * `arrow` is a round white tile, `chevron` a bare icon of size 36, and `none` leaves the place
   * empty.
   */
  back?: 'arrow' | 'chevron' | 'none'
  hasLanguage?: boolean
  /**
   * The colour is painted on the outer view, which reaches under the status bar, and again on the
   * form inside it.
   */
  backgroundColor?: string
  children: ReactNode
}

/** The pages that ask for a password or a code share this frame. */
export function AuthPage({
  title,
  subtitle,
  back = 'arrow',
  hasLanguage = true,
  backgroundColor = COLORS.mainBg,
  children,
}: Props) {
  const styles = useAuthPageStyle()
  const { top } = useSafeAreaInsets()
  const say = useSay()
  const navigation = useNavigation()
  // The second of two quick taps would otherwise close the screen below too.
  const goBack = () => navigation.isFocused() && navigation.goBack()
  // The inset already pushes the titles down, so a taller one shortens this margin. On Android an
  // inset of 24 gives 46 - 24 = 22, and on iOS 59 gives 46 - 59 + 40 = 27. An Android inset of 50
  // would give -4, which becomes 0.
  const marginTop = Math.max(0, 46 - top + (Platform.OS === 'ios' ? 40 : 0))

  return (
    <View style={[styles.page, { paddingTop: top, backgroundColor }]}>
      <FormPage style={[styles.content, { backgroundColor }]}>
        <View style={styles.header}>
          {back === 'arrow' && (
            <IconButton icon="leftArrow" label={say('go_back')} style={styles.back} onPress={goBack} />
          )}
          {back === 'chevron' && (
            <IconButton icon="circleChevronLeftIcon" label={say('go_back')} size={36} onPress={goBack} />
          )}
          {hasLanguage && (
            <Touch aria-label={say('select_language')} style={styles.language} onPress={openLanguageSheet}>
              <AppIcon name="translateIcon" size={22} color={COLORS.primary} />
              <AppIcon name="solidDownArrow" size={14} color={COLORS.primary} />
            </Touch>
          )}
        </View>
        <View style={[styles.titles, { marginTop }]}>
          <AppText role="heading" size={34} fontWeight="bold" color={COLORS.black}>
            {title}
          </AppText>
          <AppText color={COLORS.text}>{subtitle}</AppText>
        </View>
        {children}
        <View style={styles.footer}>
          <VersionFooter size={12} color={COLORS.text} />
        </View>
      </FormPage>
    </View>
  )
}

const useAuthPageStyle = makeStyle(({ colors, wp }) => {
  // This is the look that both white header buttons share. `as const` keeps 'center' a literal,
  // because a plain string wouldn't fit the style types.
  const tile = {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    ...SHADOW.shadow1,
  } as const
  // The auto margins take up free space: `language` moves to the right edge even without a back
  // button, and `footer` to the bottom when the content leaves room. The fixed header height keeps
  // the titles in place when the header is empty.
  return {
    page: { flex: 1 },
    content: { paddingTop: 8, paddingHorizontal: wp(38) },
    header: { height: 56, flexDirection: 'row', alignItems: 'center' },
    back: { ...tile, width: 44, borderRadius: 22 },
    language: { ...tile, flexDirection: 'row', gap: 8, marginLeft: 'auto', paddingHorizontal: 14, borderRadius: 12 },
    titles: { gap: 4, marginBottom: 20 },
    footer: { marginTop: 'auto', paddingTop: 24 },
  }
})
