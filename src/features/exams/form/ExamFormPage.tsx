/*
 * Holds the whole form for creating or updating an exam with many subjects. The chosen class
 * decides which subjects are loaded, the loaded subjects become editable entries, and each entry
 * is drawn as a card. Saving checks the cards first, then the form as a whole, and then sends one
 * body to either the create or the update request. The presence of `stored` decides between the
 * two modes throughout.
 */
import { useState } from 'react'
import { View } from 'react-native'
import {
  useCreateMultiExamsMutation,
  useGetMultipleExamSubjectListMutation,
  useUpdateMultiExamMutation,
  type ExamDetail,
} from '@/api/endpoints/exams'
import { textOf } from '@/api/errors'
import type { ServerReply } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppButton } from '@/ui/controls/AppButton'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { Prompt } from '@/ui/controls/Prompt'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters, type ValuesOf } from '@/ui/filters/useFilters'
import { FormPage, PAGE_PADDING } from '@/ui/forms/FormPage'
import { useAction, type Refusal } from '@/ui/hooks/useAction'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { TryAgain } from '@/ui/lists/TryAgain'
import { ExamNote } from '../ExamNote'
import { takesGrade } from '../facts'
import { StepButton } from '../StepButton'
import { CreateMultiExamCard } from './CreateMultiExamCard'
import { examChips } from './examChips'
import { checkExamForm, entriesOf, examPayload, gradeTypeOf, hasMessage, withField, withMessages } from './examForm'
import type { ExamChoices, ExamSubjectEntry } from './examForm'
import { GradeTypeChip } from './GradeTypeChip'

/**
 * `stored` has to be complete when the page mounts, because the name, the description and the
 * filters take their starting values from it.
 */
type Props = { stored?: { examId: Id; exam: ExamDetail; choices: ExamChoices }; updatePage?: () => void }

/**
 * Shows the server's own message when its reply has one, and gives false otherwise.
 */
const refused = ({ reply }: Refusal<ServerReply>) => !!textOf(reply?.message) && { text: textOf(reply?.message) }

export function ExamFormPage({ stored, updatePage: onDone }: Props) {
  const styles = useCreateMultiExamStyle()
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  const chips = examChips(!!stored)
  const filters = useFilters(chips, stored?.choices as ValuesOf<(typeof chips)[number]>)
  const [examName, setExamName] = useState(stored?.exam.exam_name ?? '')
  const [description, setDescription] = useState(stored?.exam.description ?? '')
  // Names the card that stopped the last save. It is an object rather than a bare id, so that a
  // repeated stop at the same card still counts as a change.
  const [stopped, setStopped] = useState<{ at: Id }>()

  // A stored exam's classes take precedence over the filter and may be several, while a new exam
  // has the one chosen class. Without a class there are no arguments for the subject load.
  const classIds = stored?.exam.class_id ?? (filters.values.class && [filters.values.class.value])
  const subjects = useLoad(
    useGetMultipleExamSubjectListMutation(),
    classIds && { ...place, class_id: classIds, activity_log: 1 },
  )
  const offered = subjects.data?.data?.[0]
  // The entries and the grade type are tied to the offered subjects, so they belong to the class
  // whose list is loaded. The stored exam, if there is one, is worked into them.
  const [entries, setEntries] = useStateFor([offered], () => entriesOf(offered?.subjects, stored?.exam))
  const [gradeType, setGradeType] = useStateFor([offered], () => gradeTypeOf(stored?.exam))
  const saving = { refused, onDone: () => onDone?.(), back: true }
  const [create, isCreating] = useAction(useCreateMultiExamsMutation(), { ...saving, ok: 'exam.exam_create_success' })
  const [update, isUpdating] = useAction(useUpdateMultiExamMutation(), {
    ...saving,
    ok: { text: 'Exam Updated Successfully' },
  })

  // The memoized cards need a setData that stays the same between renders. It works from the
  // previous list instead of the one in this render, and returns untouched entries as the same
  // objects.
  const { setData } = useHandlers({
    setData: (id: Id, name: keyof ExamSubjectEntry, value: unknown) =>
      setEntries((all) => all.map((entry) => (entry.id === id ? withField(entry, name, value) : entry))),
  })
  // This is also true for an empty list, but the button that uses it is hidden then.
  const hasAll = entries.every((entry) => entry.isSubmit)
  // With 3 of 5 subjects ticked, a press ticks all 5, and the next press unticks them all.
  const onSelectAll = () => setEntries((all) => all.map((entry) => ({ ...entry, isSubmit: !hasAll })))

  // The filter panel resets its own chips, but the two texts live in this component and have to be
  // cleared beside them.
  function clearTexts() {
    setExamName('')
    setDescription('')
  }

  function onSubmit() {
    // Every card gets its messages at once, though the page scrolls to the first faulty one. The
    // update is queued and doesn't change `entries` within this call, so hasMessage below is given
    // the entries as this render had them.
    setEntries((all) => all.map(withMessages))
    const faulty = entries.find(hasMessage)
    if (faulty) return setStopped({ at: faulty.id })
    const form = { ...filters.values, examName, description, gradeType, entries }
    // The check of the whole form comes after the cards. Its fault belongs to no card, so it is
    // shown as a toast.
    const fault = checkExamForm(form)
    if (fault) return showToaster(say(fault), 'E')
    const body = { ...place, ...examPayload(form) }
    // The update needs the exam's id, which the payload shared by both requests doesn't get from
    // the form.
    void (stored ? update({ ...body, examId: stored.examId }) : create(body))
  }

  const hasBatch = !!filters.values.batch?.length
  const hasCards = hasBatch && entries.length > 0
  // A stored exam counts 0, so the panel has nothing to reset. For a new one, two chosen filters
  // with both a name and a description make 3, since the two texts count once together.
  const toReset = stored ? 0 : filters.count + Number(!!(examName || description))
  // Without a batch and at least one card there is no footer, and so no way to save. The grade
  // type is offered as soon as one entry takes grades, ticked or not. The update right is checked
  // for a stored exam only.
  const footer = hasCards && (
    <View style={styles.footer}>
      {entries.some((entry) => takesGrade(entry.mark_type)) && (
        <GradeTypeChip grades={offered?.grade} gradeType={gradeType} onChange={setGradeType} />
      )}
      <AppButton
        label={stored ? 'update' : 'save'}
        labelColor={COLORS.white}
        disabled={!!stored && !can('exams', 'has_update')}
        isLoading={isCreating || isUpdating}
        style={styles.save}
        onPress={onSubmit}
      />
    </View>
  )

  // Try Again needs a chosen class and a finished load without data, so it doesn't flash while the
  // subjects are loading. `stopped` goes just to the card it names, which leaves the props of the
  // other cards unchanged.
  return (
    <FormPage footer={footer} style={styles.page}>
      <View style={styles.panel}>
        <FilterPanel
          filters={{ ...filters, count: toReset }}
          texts={['show_form', 'hide_form']}
          startsOpen
          onReset={clearTexts}
        >
          <AppTextInput
            label={null}
            placeholder="exam_name"
            value={examName}
            onChangeText={setExamName}
            style={styles.text}
          />
          <AppTextInput
            label={null}
            placeholder="description"
            value={description}
            onChangeText={setDescription}
            style={styles.text}
          />
        </FilterPanel>
      </View>
      {stored && <ExamNote text="exam.exam_edit_confirmation_note" cut={32} />}
      {classIds && !subjects.isLoading && !subjects.data?.data && <TryAgain load={subjects} />}
      {!hasBatch && <Prompt words="validations.pls_select_batch" />}
      {hasCards && (
        <View style={styles.selectAll}>
          <StepButton label={hasAll ? 'unselect_all' : 'select_all'} onPress={onSelectAll} />
        </View>
      )}
      {hasBatch &&
        entries.map((entry, index) => (
          <CreateMultiExamCard
            key={entry.id}
            entry={entry}
            index={index}
            setData={setData}
            stopped={stopped?.at === entry.id ? stopped : undefined}
          />
        ))}
    </FormPage>
  )
}

/**
 * The negative margin cancels the page's side padding, so the filter panel reaches both edges of
 * the screen.
 */
const useCreateMultiExamStyle = makeStyle(() => ({
  page: { gap: 12, paddingTop: 0 },
  panel: { marginHorizontal: -PAGE_PADDING },
  text: { width: '100%' },
  selectAll: { alignItems: 'flex-end' },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  save: { flex: 1, width: 'auto', height: 46 },
}))
