/*
 * Draws a list of options and the search box that can go with it. The list keeps no selection or
 * search text of its own: it asks `marked` about each row it draws and reports taps through
 * `onPress`, and the caller changes its state and renders again. The box works the same way with
 * `find`.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList, View } from 'react-native'
import { AppText } from '../controls/AppText'
import { EmptyView } from '../controls/EmptyView'
import { Touch } from '../controls/Touch'
import { AppTextInput } from '../forms/AppTextInput'
import { addAlphaToHex, COLORS, makeStyle } from '../theme'
import type { PickerOption } from './options'

type Props<Item extends PickerOption> = {
  items: Item[]
  /** the text as it is shown */
  label: (item: Item) => string
  marked: (item: Item) => boolean
  /**
   * This sets what a screen reader announces. Whether a tap replaces the choice or adds to it is
   * up to the caller's `onPress`.
   */
  role: 'radio' | 'checkbox'
  onPress: (item: Item) => void
  /**
   * `before` and `after` place extra content on either side of the label, inside the touchable
   * row.
   */
  before?: (item: Item) => ReactNode
  after?: (item: Item) => ReactNode
}

/** Rows to choose from, one or many; only those near the view are drawn. */
export function OptionList<Item extends PickerOption>({
  items,
  label,
  marked,
  role,
  onPress,
  before,
  after,
}: Props<Item>) {
  const style = useOptionListStyle()
  const { t } = useTranslation()
  // A key joins the value and the position, so options that share a value don't clash: the value 5
  // at positions 0 and 3 gives "5-0" and "5-3". With "handled", a tap on a row counts even while
  // the keyboard is open.
  return (
    <FlatList
      data={items}
      keyExtractor={({ value }, at) => `${value}-${at}`}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={14}
      maxToRenderPerBatch={20}
      windowSize={5}
      style={style.list}
      ItemSeparatorComponent={() => <View style={style.line} />}
      ListEmptyComponent={<EmptyView actionName={t('data')} />}
      renderItem={({ item }) => {
        // `marked` drives the checked state and the text colour, whereas `item.selected` only
        // tints the background. The last style wins, so a disabled row looks disabled even if it
        // is also `selected`.
        const on = marked(item)
        return (
          <Touch
            role={role}
            aria-checked={on}
            disabled={item.isDisable}
            onPress={() => onPress(item)}
            style={[style.row, item.selected && style.taken, item.isDisable && style.off]}
          >
            {before?.(item)}
            <AppText
              fontWeight="medium"
              numberOfLines={2}
              color={on ? COLORS.primary : COLORS.black}
              style={style.label}
            >
              {label(item)}
            </AppText>
            {after?.(item)}
          </Touch>
        )
      }}
    />
  )
}

/** The search box of a sheet or a selection page. */
export function FindBox({
  find,
  placeholder,
}: {
  find: { text: string; setText(text: string): void }
  placeholder?: string
}) {
  const style = useOptionListStyle()
  const { t } = useTranslation()
  return (
    <AppTextInput
      type="search"
      showIcon
      label={null}
      value={find.text}
      onChangeText={find.setText}
      placeholder={placeholder || t('search_here')}
      style={style.find}
    />
  )
}

/**
 * Rows have a minimum height and not a fixed one, because a label may take two lines.
 */
const useOptionListStyle = makeStyle(({ colors }) => ({
  list: { flexShrink: 1 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: colors.white,
  },
  taken: { backgroundColor: addAlphaToHex(colors.lightPrimary, 0.2) },
  off: { backgroundColor: colors.disableColor },
  label: { flex: 1 },
  line: { height: 1, backgroundColor: colors.brightGray },
  find: { marginHorizontal: 16, marginVertical: 8 },
}))
