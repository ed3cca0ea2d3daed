/*
 * Shows a list of options from which one is chosen by pressing its row. `useFind` narrows the
 * items to those that `OptionList` draws, and the search box that feeds it appears only on
 * request. A press closes the sheet and then reports the item, both inside one `once` call. The
 * sheet keeps no choice of its own: the marked row follows from the params.
 */
import { useTranslation } from 'react-i18next'
import { sameId } from '@/base/format'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { IconButton } from '../controls/Touch'
import { useOnce } from '../dialogs/answer'
import { SheetFrame } from '../dialogs/SheetFrame'
import { useFind } from '../lists/useFind'
import { FindBox, OptionList } from './OptionList'
import { type PickerOption } from './options'

export type ActionSheetParams = {
  /** This closes the sheet, and is also called before each result callback. */
  onClose?: () => void
  onItemPress?: (item: PickerOption) => void
  items?: PickerOption[]
  selectedItem?: PickerOption['value'] | null
  title?: Words
  /** With false, no row is marked as the current one. */
  setSelected?: boolean
  isSearchable?: boolean
  searchLabel?: Words
  /** When this is set, each row gets a three-dot button. */
  showExtraOptions?: boolean
  /**
   * The dots call this alone, without `onClose` and outside the `once` guard of a choice.
   */
  showOptionsPicker?: (value: PickerOption['value']) => void
}

export default function ActionSheet({ modal }: { modal: { params: ActionSheetParams } }) {
  const { onClose, onItemPress, items = [], title, isSearchable, searchLabel, ...rules } = modal.params
  const { selectedItem, setSelected = true, showExtraOptions, showOptionsPicker } = rules
  const { t } = useTranslation()
  const find = useFind(items)
  const once = useOnce()
  // This decides both the radio state and the check icon, so `setSelected` as false removes the
  // two together.
  const isCurrent = ({ value }: PickerOption) => setSelected && sameId(value, selectedItem)

  const choose = (item: PickerOption) =>
    once(() => {
      // Closing comes first, so that it can't close something that `onItemPress` opens.
      onClose?.()
      onItemPress?.(item)
    })

  return (
    <SheetFrame title={title} height={isSearchable ? 0.85 : undefined} maxHeight={0.85} onOutside={onClose}>
      {isSearchable && <FindBox find={find} placeholder={searchLabel} />}
      <OptionList
        items={find.shown}
        label={({ label }) => t(label)}
        role="radio"
        marked={isCurrent}
        onPress={choose}
        after={(item) => isCurrent(item) && <AppIcon name="circleCheckSolidIcon" color={COLORS.primary} />}
        beside={({ label, value }) =>
          showExtraOptions && (
            <IconButton
              icon="dots"
              label={`${t('action')}: ${t(label)}`}
              color={COLORS.black}
              hitSlop={0}
              style={DOTS}
              onPress={() => showOptionsPicker?.(value)}
            />
          )
        }
      />
    </SheetFrame>
  )
}

/**
 * The negative offset draws the focus outline inside the button, which has no space around it.
 */
const DOTS = { width: 52, alignItems: 'center', justifyContent: 'center', outlineOffset: -2 } as const
