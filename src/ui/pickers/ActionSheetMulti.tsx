/*
 * Lets several options be ticked and reports them together when Apply is pressed. `useTicks` holds
 * the ticks while the sheet is open, and `useFind` decides which rows are drawn, so the two change
 * independently. Cancelling or pressing outside only calls `onClose`, and the ticks are not
 * reported.
 */
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { CheckBox } from '../controls/CheckBox'
import { Touch } from '../controls/Touch'
import { useOnce } from '../dialogs/answer'
import { SheetFrame } from '../dialogs/SheetFrame'
import { useFind } from '../lists/useFind'
import { CancelApply } from './CancelApply'
import { FindBox, OptionList } from './OptionList'
import { useTicks, type PickerOption } from './options'

export type ActionSheetMultiParams = {
  onClose?: () => void
  /**
   * This gets the whole new choice, not just the rows that changed.
   */
  onItemPress?: (items: PickerOption[]) => void
  items?: PickerOption[]
  selectedItem?: PickerOption[] | null
  title?: Words
  isSearchable?: boolean
  searchLabel?: Words
}

/** The search only hides rows: those that are ticked stay chosen. */
export default function ActionSheetMulti({ modal }: { modal: { params: ActionSheetMultiParams } }) {
  const { onClose, onItemPress, items = [], selectedItem, title, isSearchable, searchLabel } = modal.params
  const styles = useActionSheetMultiStyle()
  const say = useSay()
  const find = useFind(items)
  const ticks = useTicks(items, selectedItem ?? [])
  const once = useOnce()
  // Only the rows that the search shows count here, and the press on this box passes the same
  // rows. If a search leaves 2 of 10 rows and both are ticked, the box is on.
  const all = ticks.hasAll(find.shown)

  // With A and X stored but only A and B offered, an untouched sheet reports A and X again. The
  // choice is reported before the sheet closes.
  const apply = () =>
    once(() => {
      // A stored choice that is no longer offered has no row, and stays chosen as long as nobody touches the ticks.
      onItemPress?.(ticks.isTouched ? ticks.chosen : (selectedItem ?? []))
      onClose?.()
    })

  // Apply depends on `items` and not on the rows found, so it stays when a search finds nothing.
  return (
    <SheetFrame
      title={title}
      height={isSearchable ? 0.86 : undefined}
      maxHeight={0.86}
      onOutside={onClose}
      footer={<CancelApply onCancel={onClose} onApply={items.length ? apply : undefined} />}
    >
      {isSearchable && <FindBox find={find} placeholder={searchLabel} />}
      {items.length > 0 && (
        <Touch role="checkbox" aria-checked={all} style={styles.all} onPress={() => ticks.toggleAll(find.shown)}>
          <CheckBox on={all} />
          <AppText fontWeight="medium" color={all ? COLORS.primary : COLORS.black}>
            {say('select_all')}
          </AppText>
        </Touch>
      )}
      <OptionList
        items={find.shown}
        label={({ label }) => label}
        role="checkbox"
        marked={ticks.has}
        onPress={ticks.toggle}
        before={(item) => <CheckBox on={ticks.has(item)} />}
      />
    </SheetFrame>
  )
}

const useActionSheetMultiStyle = makeStyle(({ colors }) => ({
  all: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    outlineOffset: -2,
    borderBottomWidth: 1,
    borderColor: colors.brightGray,
  },
}))
