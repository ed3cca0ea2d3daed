/*
 * The sheet keeps two things apart: `find` decides which rows are visible, and `ticks` holds the
 * choice over all `items`. Ticking a row or "select all" changes only the ticks, and nothing
 * reaches the caller until Apply, which hands over the chosen rows and then closes. Cancel and a
 * press outside only call `onClose`, so the ticks are dropped.
 */
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { SheetFrame } from '../dialogs/SheetFrame'
import { COLORS, makeStyle } from '../theme'
import { FindBox, OptionList } from './OptionList'
import { useFind, useTicks, type PickerOption } from './options'

/**
 * `onItemPress` runs before `onClose`, and its list may be empty, since Apply accepts a choice of
 * nothing.
 */
export type ActionSheetMultiParams = {
  onClose?: () => void
  onItemPress?: (items: any[]) => void
  items?: PickerOption[]
  selectedItem?: PickerOption[] | null
  title?: string
  isSearchable?: boolean
  searchLabel?: string
}

export const CheckBox = ({ on, size = 20 }: { on: boolean; size?: number }) => (
  <AppIcon name={on ? 'squareCheckSolidIcon' : 'squareRegularIcon'} size={size} color={COLORS.primary} />
)

/** Any number of rows out of a list; the search narrows the view, never the choice. */
export default function ActionSheetMulti({ modal }: { modal: { params: ActionSheetMultiParams } }) {
  const { onClose, onItemPress, items = [], selectedItem, title, isSearchable, searchLabel } = modal.params
  const style = useActionSheetMultiStyle()
  const { t } = useTranslation()
  const find = useFind(items)
  // The ticks are built on the full `items`, not on `find.shown`, so a row hidden by the search
  // keeps its tick.
  const ticks = useTicks(items, selectedItem ?? [])
  // A ref changes at once, without waiting for a render, so a quick second press on Apply can't
  // report the choice twice. It is never reset, so one mounted sheet gives one answer.
  const answered = useRef(false)
  // This covers the visible rows only. If a search leaves 3 of 50 rows and those 3 are ticked, the
  // box is on, and pressing it acts on those 3.
  const all = ticks.hasAll(find.shown)

  function apply() {
    if (answered.current) return
    answered.current = true
    onItemPress?.(ticks.chosen)
    onClose?.()
  }

  // With a search box the height is fixed, so the sheet doesn't shrink as the results do. Without
  // one, only the maximum applies.
  return (
    <SheetFrame
      title={title}
      height={isSearchable ? 0.86 : undefined}
      maxHeight={0.86}
      onOutside={onClose}
      footer={
        <View style={style.footer}>
          <Touch style={style.button} onPress={onClose}>
            <AppText fontWeight="medium" color={COLORS.text}>
              {t('cancel')}
            </AppText>
          </Touch>
          {items.length > 0 && (
            <Touch style={style.button} onPress={apply}>
              <AppText fontWeight="medium" color={COLORS.primary}>
                {t('apply_btn')}
              </AppText>
            </Touch>
          )}
        </View>
      }
    >
      {isSearchable && <FindBox find={find} placeholder={searchLabel} />}
      {items.length > 0 && (
        <Touch role="checkbox" aria-checked={all} style={style.all} onPress={() => ticks.toggleAll(find.shown)}>
          <CheckBox on={all} />
          <AppText fontWeight="medium" color={all ? COLORS.primary : COLORS.black}>
            {t('select_all')}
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
  footer: { flexDirection: 'row', borderTopWidth: 1, borderColor: colors.brightGray },
  button: { flex: 1, minHeight: 52, alignItems: 'center', justifyContent: 'center', outlineOffset: -2 },
}))
