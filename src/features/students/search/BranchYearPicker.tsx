/*
 * Shows a sheet of academic years grouped by branch, with a row on top that ticks or clears them
 * all. The ticks belong to the sheet until Apply hands the chosen years to the caller and closes
 * it. Cancel and a press outside close it without reporting anything, so the caller's former
 * choice stands.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Id } from '@/base/people'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { CheckBox } from '@/ui/controls/CheckBox'
import { Touch } from '@/ui/controls/Touch'
import { useOnce } from '@/ui/dialogs/answer'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'
import { CancelApply } from '@/ui/pickers/CancelApply'
import { useTicks } from '@/ui/pickers/options'

export type AcademicYearOption = { id: Id; name: string; branchId: Id; current?: Id }
export type BranchYearGroup = { branchName: string; years: AcademicYearOption[] }

/**
 * The caller owns the dialog: onClose has to take the sheet away, as nothing here does so by
 * itself. It is called on every way out, and after onSelectItem when the user applies.
 */
type BranchYearPickerParams = {
  title: Words
  items: BranchYearGroup[]
  selectedItem: AcademicYearOption[]
  onSelectItem: (years: AcademicYearOption[]) => void
  onClose: () => void
}

/**
 * The whole year travels with its id, so that Apply can return full years without looking them up
 * again. Each call makes a new object, so two ticks of the same year are equal by value and not by
 * identity.
 */
const tickOf = (year: AcademicYearOption) => ({ value: year.id, year })

/** The user picks any number of academic years, which are listed under their branches. */
export default function BranchYearPicker({ modal }: { modal: { params: BranchYearPickerParams } }) {
  const { title, items, selectedItem, onSelectItem, onClose } = modal.params
  const say = useSay()
  // The groups are flattened for the row on top: branches with two and three years give five
  // ticks.
  const all = items.flatMap(({ years }) => years.map(tickOf))
  const ticks = useTicks(all, selectedItem.map(tickOf))
  const once = useOnce()
  const apply = () =>
    once(() => {
      // An empty choice is reported as an empty array. That is truthy, so useSearchArea keeps it
      // instead of going back to the current years.
      onSelectItem(ticks.chosen.map(({ year }) => year))
      onClose()
    })

  return (
    <SheetFrame closeButton={false} onOutside={onClose} footer={<CancelApply onCancel={onClose} onApply={apply} />}>
      <Touch
        role="checkbox"
        aria-checked={ticks.hasAll(all)}
        style={[styles.row, styles.all]}
        onPress={() => ticks.toggleAll(all)}
      >
        <CheckBox on={ticks.hasAll(all)} size={24} />
        <AppText size={16} fontWeight="semiBold" color={COLORS.black}>
          {say(title)}
        </AppText>
      </Touch>
      <ScrollView>
        {items.map(({ branchName, years }, at) => (
          <View key={at}>
            <AppText role="heading" fontWeight="semiBold" color={COLORS.black} style={styles.branch}>
              {branchName}
            </AppText>
            {years.map(tickOf).map((tick) => (
              <Touch
                key={tick.value}
                role="checkbox"
                aria-checked={ticks.has(tick)}
                style={styles.row}
                onPress={() => ticks.toggle(tick)}
              >
                <CheckBox on={ticks.has(tick)} size={24} />
                <AppText fontWeight="medium" color={COLORS.black}>
                  {tick.year.name}
                </AppText>
              </Touch>
            ))}
          </View>
        ))}
      </ScrollView>
    </SheetFrame>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20, outlineOffset: -2 },
  all: { justifyContent: 'center', paddingVertical: 16, borderBottomWidth: 1, borderColor: COLORS.brightGray },
  branch: { paddingHorizontal: 20, paddingTop: 14, paddingBottom: 4 },
})
