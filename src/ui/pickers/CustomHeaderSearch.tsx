import { memo, useState, type ReactNode, type Ref } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { addAlphaToHex, COLORS, FONTS, makeStyle, SHADOW } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'

type Props = {
  navigation: { goBack(): void }
  /** translated */
  screenName: string
  value: string
  onChangeText: (text: string) => void
  placeholder?: string
  inputRef?: Ref<TextInput>
  /** empties the text and brings the whole list back */
  onClearAll?: () => void
  renderAdd?: () => ReactNode
}

/** The header of a list that can be searched: its title gives way to a search box. */
export const CustomHeaderSearch = memo(function CustomHeaderSearch(props: Props) {
  const { navigation, screenName, value, onChangeText, placeholder, inputRef, onClearAll, renderAdd } = props
  const style = useCustomHeaderSearchStyle()
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const [isSearching, setSearching] = useState(false)

  function toggle() {
    setSearching(!isSearching)
    if (value) onClearAll?.()
  }

  return (
    <View style={[style.frame, { paddingTop: Platform.OS === 'ios' ? Math.max(0, top - 6) : top }]}>
      <View style={style.bar}>
        <IconButton
          icon="leftArrow"
          label={t('go_back')}
          hitSlop={4}
          style={style.button}
          onPress={() => navigation.goBack()}
        />
        {isSearching ? (
          <TextInput
            ref={inputRef}
            autoFocus
            allowFontScaling={false}
            autoCorrect={false}
            returnKeyType="search"
            aria-label={t('search')}
            placeholder={placeholder || t('search_here')}
            placeholderTextColor={COLORS.text}
            value={value}
            onChangeText={onChangeText}
            style={style.input}
          />
        ) : (
          <AppText
            role="heading"
            fontWeight="semiBold"
            size={18}
            color={COLORS.primary}
            numberOfLines={1}
            style={style.title}
          >
            {screenName}
          </AppText>
        )}
        <IconButton
          icon={isSearching ? 'xmark' : 'searchRegularIcon'}
          label={t(isSearching ? 'cancel' : 'search')}
          size={isSearching ? 14 : 20}
          hitSlop={4}
          style={[style.button, isSearching && style.cross]}
          onPress={toggle}
        />
        {!isSearching && renderAdd && <View style={style.add}>{renderAdd()}</View>}
      </View>
    </View>
  )
})

const useCustomHeaderSearchStyle = makeStyle(({ colors }) => ({
  frame: { zIndex: 1, backgroundColor: colors.white, ...SHADOW.shadow2 },
  bar: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8 },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  cross: { width: 30, height: 30, margin: 5, backgroundColor: addAlphaToHex(colors.primary, 0.3) },
  title: { flex: 1 },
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
  add: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingRight: 8 },
}))
