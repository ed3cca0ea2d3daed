/*
 * Draws a screen header whose title can give way to a search box. The text belongs to the parent,
 * which passes `value` and receives the changes, while the header itself only remembers whether
 * the box is open. One button both opens and closes the box, and it empties the text on the way.
 */
import { NavigationContext } from '@react-navigation/native'
import { use, useState, type Ref } from 'react'
import { Platform, TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, COLORS, FONTS, makeStyle, SHADOW } from '@/base/theme'
import { IconRow, type IconAction } from '../cards/IconRow'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'

// The bar is as high as the navigator's header, which the screens before and after it have.
const HEIGHT = Platform.OS === 'web' ? 64 : 56

type Props = {
  screenName: Words
  value: string
  /** Closing the box while it holds a text calls this with the empty text. */
  onChangeText: (text: string) => void
  placeholder?: Words
  /**
   * The input exists only while the box is open, so the ref has nothing to point to before that.
   */
  inputRef?: Ref<TextInput>
  /** The open search box replaces these buttons, as it does the title. */
  buttons?: Maybe<IconAction>[]
}

export function CustomHeaderSearch(props: Props) {
  const { screenName, value, onChangeText, placeholder = 'search_here', inputRef, buttons } = props
  const styles = useCustomHeaderSearchStyle()
  const say = useSay()
  // Reading the context directly gives undefined outside a navigator, where `useNavigation` would
  // throw. The back button then does nothing.
  const navigation = use(NavigationContext)
  const { top } = useSafeAreaInsets()
  // The box starts closed even if `value` already holds a text.
  const [isSearching, setSearching] = useState(false)

  // A text is cleared in both directions, so one that the parent had set before the box opened is
  // dropped too. Without a text the parent isn't called.
  function toggle() {
    setSearching(!isSearching)
    if (value) onChangeText('')
  }

  // On iOS the bar moves up by 6 into the safe area, so an inset of 47 gives a padding of 41. The
  // lower bound keeps an inset of 0 from giving -6.
  return (
    <View style={[styles.frame, { paddingTop: Platform.OS === 'ios' ? Math.max(0, top - 6) : top }]}>
      <View style={styles.bar}>
        <IconButton
          icon="leftArrow"
          label={say('go_back')}
          hitSlop={4}
          style={styles.button}
          onPress={() => navigation?.goBack()}
        />
        {isSearching ? (
          <TextInput
            ref={inputRef}
            autoFocus
            allowFontScaling={false}
            autoCorrect={false}
            returnKeyType="search"
            aria-label={say('search')}
            placeholder={say(placeholder)}
            placeholderTextColor={COLORS.text}
            value={value}
            onChangeText={onChangeText}
            style={styles.input}
          />
        ) : (
          <AppText
            role="heading"
            fontWeight="semiBold"
            size={18}
            color={COLORS.primary}
            numberOfLines={2}
            style={styles.title}
          >
            {say(screenName)}
          </AppText>
        )}
        <IconButton
          icon={isSearching ? 'xmark' : 'searchRegularIcon'}
          label={say(isSearching ? 'clear' : 'search')}
          size={isSearching ? 14 : 20}
          hitSlop={4}
          style={[styles.button, isSearching && styles.cross]}
          onPress={toggle}
        />
        {!isSearching && buttons && <IconRow actions={buttons} />}
      </View>
    </View>
  )
}

/**
 * The cross is 30 wide with a margin of 5 on each side, which adds up to the 40 of the other
 * buttons, so the row doesn't shift when the icon changes. `minHeight` lets the bar grow for a
 * title of two lines, and `minWidth: 0` lets the input shrink below its natural width on the web.
 */
const useCustomHeaderSearchStyle = makeStyle(({ colors }) => ({
  frame: { zIndex: 1, backgroundColor: colors.white, ...SHADOW.shadow2 },
  bar: { minHeight: HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8 },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  cross: { width: 30, height: 30, margin: 5, backgroundColor: addAlphaToHex(colors.primary, 0.3) },
  title: { flex: 1, marginLeft: 4 },
  input: {
    flex: 1,
    minWidth: 0,
    height: 40,
    paddingVertical: 0,
    paddingHorizontal: 8,
    borderRadius: 8,
    fontFamily: FONTS.medium,
    fontSize: 16,
    color: colors.black,
    outlineColor: colors.primary,
  },
}))
