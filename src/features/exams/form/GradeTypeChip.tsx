/*
 * Draws one chip that shows the grade type of an exam form and lets the user change it. Pressing
 * it opens a dialog over the given grades, and removing it reports undefined; the choice itself
 * stays with the caller.
 */
import type { ClassExamSubjects } from '@/api/endpoints/exams'
import { options, type Named, type Option } from '@/api/replies'
import { makeStyle } from '@/base/theme'
import { CreateMultiExamFilter } from '@/ui/filters/FilterChips'
import { pickOne } from '@/ui/dialogs/questions'

type Props = { grades: ClassExamSubjects['grade']; gradeType?: Option; onChange: (gradeType?: Option) => void }

export function GradeTypeChip({ grades, gradeType, onChange }: Props) {
  const styles = useGradeTypeChipStyle()

  async function pickGradeType() {
    // Without grades the dialog still gets an array, just an empty one.
    const items = options<Named>(grades) ?? []
    const picked = await pickOne({ title: 'exam.select_grade_type', items, selected: gradeType?.value })
    // A dialog left without a choice keeps the present grade type, so only removing the chip
    // clears it.
    if (picked) onChange(picked)
  }

  return (
    <CreateMultiExamFilter
      id="gradeType"
      name="exam.grade_type"
      filters={{ gradeType }}
      style={styles.chip}
      onPress={pickGradeType}
      onRemove={() => onChange(undefined)}
    />
  )
}

const useGradeTypeChipStyle = makeStyle(({ colors }) => ({
  chip: { width: '55%', marginBottom: 0, borderWidth: 1, borderColor: colors.gray },
}))
