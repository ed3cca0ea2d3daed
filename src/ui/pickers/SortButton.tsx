/*
 * A line of text names the current sort order and opens a sheet for choosing another. The order
 * itself belongs to the caller: `onSort` receives the whole chosen option, with any fields the
 * caller added, and the line changes once a new `value` comes back.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { pickOne } from '../dialogs/questions'
import type { PickerOption } from './options'

type Props<Item extends PickerOption> = {
  /** The label is the sheet's title. */
  label?: Words
  value?: PickerOption['value'] | null
  items?: Item[]
  onSort: (item: Item) => void
  setSelected?: boolean
}

export function SortButton<Item extends PickerOption>({ label, value, items = [], onSort, setSelected }: Props<Item>) {
  const { t } = useTranslation()
  // The comparison is strict, so `value` must have the option's own type: "1" does not find 1, and
  // the line then reads NA.
  const current = items.find((item) => item.value === value)

  async function open() {
    // With no options a toast appears and no sheet is opened.
    if (!items.length) return showToaster(t('sort_not_found'), 'E')
    const item = await pickOne({ title: label, items, selected: value, setSelected })
    // Closing the sheet without a choice gives nothing, and the order stays as it is.
    if (item) onSort(item)
  }

  return (
    <Touch style={styles.line} onPress={open}>
      <AppText fontWeight="medium" color={COLORS.black} numberOfLines={1} style={styles.text}>
        {t('sort_by')} :{' '}
        <AppText fontWeight="medium" color={COLORS.primary}>
          {current ? t(current.label) : 'NA'}
        </AppText>
      </AppText>
      <AppIcon name="sortIcon" size={14} color={COLORS.primary} />
    </Touch>
  )
}

const styles = StyleSheet.create({
  line: { minHeight: 40, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
})
