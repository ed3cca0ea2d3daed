/*
 * Lays out the online exam form as an ordered list of rows whose values all live in the
 * react-hook-form object passed in. The choices depend on one another: batches on the class,
 * chapters on the subject, questions on the chapters. Batches, chapters and questions are picked
 * on screens of their own, which get the current selection as a parameter and hand the new one
 * back through a callback that writes it into the form. Rows that apply only to some answers carry
 * a `when` test on the form's values.
 */
import { useNavigation } from '@react-navigation/native'
import { useWatch, type UseFormReturn } from 'react-hook-form'
import { wire } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { HAS_NEGATIVE_MARKS, LIST_OF_QUESTIONS, RESULT_TYPES } from '@/base/tables'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import { field } from '@/ui/forms/field'
import type { Rows } from '@/ui/forms/form'
import { TimePicker } from '@/ui/forms/TimePicker'
import { DatePicker } from '@/ui/pickers/DatePicker'
import { Picker } from '@/ui/pickers/Picker'
import { CLASS, SUBJECT, subjectsOfClass } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import {
  durationText,
  idsOfRows,
  NO_BATCHES,
  NO_CHAPTERS,
  NO_QUESTIONS,
  withBatches,
  withChapters,
  withQuestions,
  type Values,
} from './examValues'

/** Builds the fields of the exam form, with the pickers that they open and what each choice clears. */
export function useExamRows(form: UseFormReturn<Values>, hadNegativeMark: boolean): Rows<Values> {
  const { navigate } = useNavigation()
  const place = usePlace()
  // Writes just the keys it is given and leaves the other values alone. The cast is needed because
  // `Object.entries` widens the names to plain strings.
  const set = (values: Partial<Values>) =>
    Object.entries(values).forEach(([name, value]) => form.setValue(name as keyof Values, value))

  // The order counts: the rows are taken apart by position below. Batches belong to a class and
  // chapters to a subject, so a new pick resets what was chosen under the old one.
  const levels = [
    { ...CLASS, placeholder: 'class_name', search: undefined, onPick: () => set(NO_BATCHES) },
    { ...SUBJECT, search: undefined, load: subjectsOfClass, onPick: () => set(NO_CHAPTERS) },
  ] as const satisfies Level[]
  const [classRow, subjectRow] = useAudience(levels, { form }).rows
  // Watched rather than read once, so that a change of class redraws the hook and the batch and
  // question lists are opened with the current class. The other values are read with `getValues`
  // at the moment of the press, which needs no redraw.
  const classId = useWatch({ control: form.control, name: 'class' })

  function openBatchList() {
    if (!classId) return showToaster(say('validations.pls_select_class'), 'E')
    navigate(ROUTES.selectBatch, {
      selectedItems: form.getValues('batches'),
      // `[rows].flat()` takes a single row as well as an array: a lone row `a` gives `[a]`, and
      // `[a, b]` stays `[a, b]`.
      onBatchSelect: (rows) => set(withBatches([rows].flat())),
      classId,
      academicYearId: place.academic_year_id,
      type: 'multi',
      mode: 1,
    })
  }

  function openChapterList() {
    // Subject and chapters are read together on the press, so the list opens with the selection as
    // it stands then. Without a subject there is nothing to list chapters for, and a toast says so
    // instead.
    const { subject, chapters } = form.getValues()
    if (!subject) return showToaster(say('exam.pls_select_subject'), 'E')
    navigate(ROUTES.selectChapter, {
      selectedItems: chapters,
      onChapterSelect: (rows) => set(withChapters(rows)),
      subjectId: subject,
      type: 'multi',
    })
  }

  function openQuestionList() {
    const { subject, chapters, questions } = form.getValues()
    // The chapters narrow the question list by their ids, so an empty selection stops here.
    if (!chapters.length) return showToaster(say('online_exams.pls_select_chapter'), 'E')
    navigate(ROUTES.selectQuestion, {
      selectedItems: questions,
      onQuestionSelect: (rows) => set(withQuestions(rows)),
      classId,
      subject,
      chapter: idsOfRows(chapters),
      type: 'multi',
    })
  }

  // Shared by both time pickers. The duration can't be typed, so a pick of either time works it
  // out anew from the form's values.
  const time = { is24Hour: true, onPick: () => set({ examduration: durationText(form.getValues()) }) }
  // Today, worked out on each draw; it is the earliest day for both the exam date and the result
  // date.
  const minDate = wire(new Date())
  // Random mode has a field for the number of questions instead, and until a mode is chosen
  // neither set of fields applies.
  const isManual = (values: Values) => values.selectedQuestions === 'manual'

  return [
    classRow,
    field('batch', SelectPicker, { label: 'select_batch', placeholder: 'batch', onPickerPress: openBatchList }),
    subjectRow,
    field('chapter', SelectPicker, {
      label: 'online_exams.select_chapter',
      placeholder: 'online_exams.chapter',
      onPickerPress: openChapterList,
    }),
    field('title', AppTextInput, { label: 'online_exams.exam_title', placeholder: 'online_exams.enter_exam_title' }),
    field('topic', AppTextInput, { label: 'exam.exam_topic', placeholder: 'exam.enter_desc', multiline: true }),
    field('date', DatePicker, { label: 'online_exams.select_exam_date', minDate }),
    field('starttime', TimePicker, { label: 'select_start_time', ...time }),
    field('endtime', TimePicker, {
      label: 'select_end_time',
      ...time,
      // An end time only makes sense against a date and a start time, so the row waits for both;
      // an empty string counts as not set.
      when: ({ starttime, date }: Values) => !!starttime && !!date,
    }),
    field('examduration', AppTextInput, {
      label: 'online_exams.exam_duration',
      placeholder: 'online_exams.exam_duration',
      editable: false,
    }),
    field('selectedQuestions', Picker, {
      label: 'online_exams.select_que_type',
      placeholder: 'online_exams.que_type',
      items: LIST_OF_QUESTIONS,
      after: ['chapter', 'online_exams.chapter'],
      // Random mode hides the question row, so questions picked by hand must go, or they would
      // stay in the form unseen. Choosing manual clears nothing.
      onPick: (mode) => mode === 'random' && set(NO_QUESTIONS),
    }),
    field('question', SelectPicker, {
      label: 'online_exams.select_ques',
      placeholder: 'online_exams.questions',
      onPickerPress: openQuestionList,
      when: isManual,
    }),
    field('passingmarks', AppTextInput, {
      label: 'enter_passing_marks',
      placeholder: 'enter_passing_marks',
      type: 'number',
      when: isManual,
    }),
    field('random', AppTextInput, {
      label: 'online_exams.enter_random_ques',
      placeholder: 'online_exams.enter_random_ques',
      type: 'number',
      when: (values: Values) => values.selectedQuestions === 'random',
    }),
    field('hasNegativeMarks', Picker, {
      label: 'online_exams.has_nagative_marks',
      placeholder: 'online_exams.has_nagative_marks',
      items: HAS_NEGATIVE_MARKS,
    }),
    field('negativemark', AppTextInput, {
      label: 'online_exams.nagative_marks',
      placeholder: 'online_exams.enter_nagative_marks',
      type: 'number',
      // The flag from the caller keeps the row for an exam that already had a negative mark, even
      // while the picker's value isn't 1. The comparison is with the number 1, so a string '1'
      // would not match.
      when: (values: Values) => values.hasNegativeMarks === 1 || hadNegativeMark,
    }),
    field('resultType', Picker, {
      label: 'online_exams.select_result_type',
      placeholder: 'online_exams.result_type',
      items: RESULT_TYPES,
      // Type 0 hides the date row, which needs type 1, so a date entered earlier is emptied rather
      // than left behind in the form.
      onPick: (type) => type === 0 && set({ resultdate: '' }),
    }),
    field('resultdate', DatePicker, {
      label: 'online_exams.select_result_date',
      minDate,
      when: (values: Values) => values.resultType === 1,
    }),
  ]
}
