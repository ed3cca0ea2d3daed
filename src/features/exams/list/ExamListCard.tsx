/*
 * Draws the cards of the exam lists, one for staff and one for students. Both take their rows from
 * a shared hook, which joins the exam's fields with the stage worked out for the user's rights.
 * The staff card adds the visibility switch, the icons and the step buttons that this stage
 * allows, and the student card only viewing and the result sheet. The cards change nothing
 * themselves: each press hands the exam to a handler from the list.
 */
import { View } from 'react-native'
import type { ExamRecord } from '@/api/endpoints/exams'
import { showDate } from '@/base/dates'
import { isSet, num } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction, downloadAction, editAction, viewAction } from '@/ui/cards/actions'
import { AppSwitch } from '@/ui/cards/AppSwitch'
import { Badge } from '@/ui/cards/Badge'
import { IconRow } from '@/ui/cards/IconRow'
import { InfoCard } from '@/ui/cards/InfoCard'
import { LabelRows, type LabelRow } from '@/ui/cards/LabelRows'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'
import { StepButton } from '../StepButton'
import { examStage, type Step } from './examStage'

/**
 * Each handler gets the whole exam, so the screens can pick the fields they need.
 */
type Handlers<Name extends string> = Record<Name, (exam: ExamRecord) => void>

/**
 * The stage is returned together with the rows, so a card reads the rights from here and doesn't
 * work them out again.
 */
function useExamFacts(exam: ExamRecord) {
  const styles = useExamListCardStyle()
  const { can, DT_FORMAT } = useAccess()
  const stage = examStage(exam, can)
  // The label can serve as key because no two chips of an exam have the same one.
  const chips = (
    <View style={styles.wrap}>
      {stage.chips.map((chip) => (
        <Badge key={chip.label} {...chip} />
      ))}
    </View>
  )
  // The status row holds the badges themselves where the others hold text.
  const rows: LabelRow[] = [
    ['batch', exam.batch_name],
    ['subject', exam.subject_names],
    ['exam.exam_type', exam.exam_type_name],
    ['exam.exam_start_date', showDate(exam.start_date, DT_FORMAT)],
    ['exam.exam_end_date', showDate(exam.end_date, DT_FORMAT)],
    ['exam.created_by', exam.created_by],
    ['exam.updated_by', exam.updated_by],
    ['description', exam.description],
    ['status', chips],
  ]
  return { ...stage, rows }
}

/**
 * The rest props gather the handlers and also the index, which is why both are read from `on`.
 */
export function ExamListCard({
  row,
  ...on
}: CardProps<ExamRecord, Handlers<Step | 'view' | 'edit' | 'remove' | 'flip'>>) {
  const styles = useExamListCardStyle()
  const say = useSay()
  const { rows, steps, remark, mayEdit, mayDelete, maySwitch } = useExamFacts(row)
  // Without the right to switch this is false and the card has no badge. The value comes from the
  // row, so it follows the list when the row is patched. The key gives another exam a fresh
  // switch, with no state left from the one before.
  const visibility = maySwitch && (
    <AppSwitch
      key={row.id}
      label={{ text: `${say('marks')}, ${row.exam_name ?? ''}` }}
      value={isSet(row.active_for_student)}
      onChange={() => on.flip(row)}
    />
  )
  // A step's name is also its handler's name, so a new step needs a handler of that name in `on`.
  // Icons that aren't allowed are passed as false in the list of actions.
  return (
    <Enter by="left" index={on.index}>
      <InfoCard title={row.exam_name} badge={visibility} rows={rows}>
        <View style={[styles.wrap, styles.actions]}>
          <IconRow
            style={styles.icons}
            actions={[
              viewAction(() => on.view(row)),
              mayEdit && editAction(() => on.edit(row)),
              mayDelete && deleteAction(() => on.remove(row)),
            ]}
          />
          {steps.map(({ step, label, tint }) => (
            <StepButton key={step} label={label} fill={tint} onPress={() => on[step](row)} />
          ))}
        </View>
        <LabelRows rows={[['remarks', say(remark)]]} />
      </InfoCard>
    </Enter>
  )
}

export function StudentExamCard({ row, index, view, download }: CardProps<ExamRecord, Handlers<'view' | 'download'>>) {
  const { rows } = useExamFacts(row)
  // The sheet needs both a declared result, status 4, and marks that are open to students. With
  // status 4 but the marks closed, only the view icon is offered.
  const hasSheet = num(row.result_status) === 4 && isSet(row.exam_marks_enable_for_student)
  const buttons = <IconRow actions={[hasSheet && downloadAction(() => download(row)), viewAction(() => view(row))]} />
  return (
    <Enter by="left" index={index}>
      <InfoCard title={row.exam_name} badge={buttons} rows={rows} />
    </Enter>
  )
}

/**
 * The wrap style serves both the status badges and the row of buttons, so a change to it shows in
 * two places.
 */
const useExamListCardStyle = makeStyle(({ colors }) => ({
  wrap: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  // The first icon stands under the texts, in spite of the padding that makes it easy to press.
  icons: { marginLeft: -10 },
  actions: { paddingVertical: 8, borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.antiFlashWhite },
}))
