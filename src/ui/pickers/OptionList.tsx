/*
 * A generic list draws options as radio buttons or checkboxes, next to a search box that can be
 * used with it. Neither holds any state: the list asks `marked` about each row it draws and
 * reports presses through `onPress`, and the box passes typed text to its caller. What is chosen
 * and which items are listed is thus decided outside.
 */
import type { ReactNode } from 'react'
import { FlatList, View } from 'react-native'
import type { Words } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { AppTextInput } from '../controls/AppTextInput'
import { EmptyView } from '../controls/EmptyView'
import { Touch } from '../controls/Touch'
import type { PickerOption } from './options'

type Props<Item extends PickerOption> = {
  items: Item[]
  /** The label is shown as it is, without translation. */
  label: (item: Item) => string
  /**
   * This sets the checked state and the text colour. The option's own `selected` only tints the
   * row, so a row can be tinted without being checked.
   */
  marked: (item: Item) => boolean
  role: 'radio' | 'checkbox'
  onPress: (item: Item) => void
  before?: (item: Item) => ReactNode
  after?: (item: Item) => ReactNode
  /** This renders a separate button at the row's end. */
  beside?: (item: Item) => ReactNode
}

/** The list is virtualised, so only the options near the visible area are drawn. */
export function OptionList<Item extends PickerOption>({
  items,
  label,
  marked,
  role,
  onPress,
  before,
  after,
  beside,
}: Props<Item>) {
  const styles = useOptionListStyle()
  // The key joins value and position, so two options with the value 7 at positions 0 and 3 get
  // "7-0" and "7-3". With "handled", a tap on a row counts at once while the keyboard is open.
  // `renderItem` is a new function on each render, which makes the list redraw its rows when only
  // the marks have changed.
  return (
    <FlatList
      data={items}
      keyExtractor={({ value }, at) => `${value}-${at}`}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={14}
      maxToRenderPerBatch={20}
      windowSize={5}
      style={styles.list}
      ListEmptyComponent={<EmptyView actionName="data" />}
      renderItem={({ item, index }) => {
        const on = marked(item)
        // `before` and `after` lie inside the touchable part and belong to the choice. `beside`
        // lies outside it, so its button takes its own presses and works even in a disabled row.
        // Later styles win, so a row that is both selected and disabled has the disabled
        // background.
        return (
          <View
            style={[styles.row, index > 0 && styles.line, item.selected && styles.taken, item.isDisable && styles.off]}
          >
            <Touch
              role={role}
              aria-checked={on}
              disabled={item.isDisable}
              onPress={() => onPress(item)}
              style={styles.choice}
            >
              {before?.(item)}
              <AppText
                fontWeight="medium"
                numberOfLines={2}
                color={on ? COLORS.primary : COLORS.black}
                style={styles.label}
              >
                {label(item)}
              </AppText>
              {after?.(item)}
            </Touch>
            {beside?.(item)}
          </View>
        )
      }}
    />
  )
}

/** Sheets and selection pages share this search box. */
export function FindBox({
  find,
  placeholder,
}: {
  /**
   * Typed text shows only once `setText` has led to a new `text`.
   */
  find: { text: string; setText(text: string): void }
  placeholder?: Words
}) {
  const styles = useOptionListStyle()
  return (
    <AppTextInput
      type="search"
      showIcon
      label={null}
      value={find.text}
      onChangeText={find.setText}
      placeholder={placeholder ?? 'search_here'}
      style={styles.find}
    />
  )
}

/**
 * `list` may shrink below the height of its content, so in a sheet of limited height it scrolls
 * instead of overflowing.
 */
const useOptionListStyle = makeStyle(({ colors }) => ({
  list: { flexShrink: 1 },
  row: { flexDirection: 'row', backgroundColor: colors.white },
  choice: {
    flex: 1,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 12,
    outlineOffset: -2,
  },
  taken: { backgroundColor: addAlphaToHex(colors.lightPrimary, 0.2) },
  off: { backgroundColor: colors.disableColor },
  label: { flex: 1 },
  line: { borderTopWidth: 1, borderColor: colors.brightGray },
  find: { marginHorizontal: 16, marginVertical: 8 },
}))
