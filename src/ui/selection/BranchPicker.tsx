/*
 * Branches are wrapped as options for the shared tick list and unwrapped again on Apply. The ticks
 * live here until then, and the caller gets its own `Named` objects back, followed by `onClose`.
 * Cancelling or pressing outside calls `onClose` alone.
 */
import { useMemo } from 'react'
import type { Named } from '@/api/replies'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { AppText } from '../controls/AppText'
import { CheckBox } from '../controls/CheckBox'
import { Touch } from '../controls/Touch'
import { useOnce } from '../dialogs/answer'
import { SheetFrame } from '../dialogs/SheetFrame'
import { CancelApply } from '../pickers/CancelApply'
import { OptionList } from '../pickers/OptionList'
import { useTicks } from '../pickers/options'

export type BranchPickerParams = {
  onClose?: () => void
  /** This callback never receives an empty list. */
  onSelectItem?: (branches: Named[]) => void
  items?: Named[]
  selectedItem?: Named[]
  /** The title shows beside the select-all checkbox. */
  title?: Words
}

/**
 * The branch itself travels in the option, so `apply` can return it whole without a lookup by id.
 */
const asOption = (branch: Named) => ({ value: branch.id, label: branch.name, branch })

export default function BranchPicker({ modal }: { modal: { params: BranchPickerParams } }) {
  const { onClose, onSelectItem, items, selectedItem = [], title } = modal.params
  const styles = useBranchPickerStyle()
  const say = useSay()
  // The memo keeps one options array for as long as `items` is the same, and missing items give an
  // empty list.
  const options = useMemo(() => items?.map(asOption) ?? [], [items])
  const ticks = useTicks(options, selectedItem.map(asOption))
  const once = useOnce()
  const all = ticks.hasAll(options)

  function apply() {
    // An untouched sheet returns `selectedItem` as it came. If branches 1 and 9 were selected and
    // `items` lacks 9, Apply still returns both.
    const branches = ticks.isTouched ? ticks.chosen.map(({ branch }) => branch) : selectedItem
    // This check stands before `once`, so a refused press doesn't count as the answer, and the
    // sheet stays open for another try.
    if (!branches.length) return showToaster(say('gl_search.you_have_to_select_one_branch'), 'E')
    once(() => {
      onSelectItem?.(branches)
      onClose?.()
    })
  }

  return (
    <SheetFrame closeButton={false} onOutside={onClose} footer={<CancelApply onCancel={onClose} onApply={apply} />}>
      <Touch role="checkbox" aria-checked={all} style={styles.all} onPress={() => ticks.toggleAll(options)}>
        <CheckBox on={all} size={24} />
        <AppText size={16} fontWeight="semiBold" color={COLORS.black} style={styles.title}>
          {title && say(title)}
        </AppText>
      </Touch>
      <OptionList
        items={options}
        label={({ label }) => label}
        role="checkbox"
        marked={ticks.has}
        onPress={ticks.toggle}
        before={(item) => <CheckBox on={ticks.has(item)} size={24} />}
      />
    </SheetFrame>
  )
}

/**
 * `flexShrink` lets a long title wrap beside the checkbox.
 */
const useBranchPickerStyle = makeStyle(({ colors }) => ({
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 16,
    outlineOffset: -2,
    borderBottomWidth: 1,
    borderColor: colors.brightGray,
  },
  title: { flexShrink: 1 },
}))
