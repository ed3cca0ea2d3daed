/*
 * Shows the form that creates an exam for one subject and several batches. Exam type, class and
 * subject are filled through useAudience, while the batches are picked on another screen that
 * hands its rows back through a callback. The marking type is kept in state beside the form, since
 * it decides both the validation and which fields appear. Sending joins the form's values with
 * this state and the place, then runs the caller's refresh and goes back.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { useCreateExamMutation } from '@/api/endpoints/exams'
import type { Figure, Named } from '@/api/replies'
import { DATE_FORMAT, wire, type DateValue } from '@/base/dates'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { EXAM_MARKING_TYPES } from '@/base/tables'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { TimePicker } from '@/ui/forms/TimePicker'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { DatePicker } from '@/ui/pickers/DatePicker'
import { Picker } from '@/ui/pickers/Picker'
import { CLASS, lookups, SUBJECT, subjectsOfClass } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import { createExamFormSchema } from '../rules'

/**
 * The batch value is only the summary text shown in the field; the chosen rows are kept in state.
 */
type Values = Record<'type' | 'class' | 'subject', Id> &
  Record<'topic' | 'batch', string> &
  Record<'date' | 'starttime' | 'endtime', DateValue> &
  Record<'passingmarks' | 'totalmarks', Figure> & { markingType: number }

/**
 * With this marking type the two mark fields are left out.
 */
const GRADE = 3
/**
 * The state below starts from the same marking type, so the form and the schema agree on the first
 * render.
 */
const EMPTY = {
  topic: '',
  batch: '',
  date: '',
  starttime: '',
  endtime: '',
  markingType: 1,
  passingmarks: '',
  totalmarks: '',
}

const TYPE = {
  id: 'type',
  name: 'exam.exam_type',
  title: 'exam.select_exam_type',
  load: optionsFrom(
    lookups.getExamTypeList,
    ({ place }) => place,
    (rows) => rows,
  ),
} as const satisfies Level

export default function CreateExam({ route }: StaticScreenProps<{ onRefresh?: () => void } | undefined>) {
  const place = usePlace()
  const { navigate } = useNavigation()
  useHeader('exam.create_exam')
  // The date is taken once, so a page left open past midnight still sends the day on which it was
  // opened.
  const [openedOn] = useState(() => new Date())
  // The picker's onPick must keep this equal to the form's own value, because the schema, the
  // visible fields and the request all read the state.
  const [markingType, setMarkingType] = useState(EMPTY.markingType)
  const [batches, setBatches] = useState<Named[]>([])
  // The schema is rebuilt only when the marking type changes, not on each render.
  const form = useAppForm<Values>(
    useMemo(() => createExamFormSchema(markingType), [markingType]),
    EMPTY,
  )
  const [create] = useAction(useCreateExamMutation(), {
    ok: 'exam.exam_create_success',
    // The page can be opened without params, in which case nothing is refreshed.
    onDone: () => route.params?.onRefresh?.(),
    back: true,
  })

  // Rows and text must change together: the rows are what is sent, and the text is what the form
  // holds. Three rows give '(3)' and the translated words, and no rows give empty text, which
  // leaves the field unfilled.
  function onSelect(rows: Named[]) {
    setBatches(rows)
    form.setValue('batch', rows.length ? `(${rows.length}) ${say('batch_selected')}` : '')
  }
  // Batches were picked for a particular subject, so a new class or subject drops them.
  const onPick = () => onSelect([])
  // The exam type has its own call so that the topic field can stand between its row and those of
  // class and subject.
  const types = useAudience([TYPE], { form })
  const audience = useAudience(
    [
      { ...CLASS, placeholder: 'class_name', onPick },
      { ...SUBJECT, placeholder: 'subject_name', after: ['class', 'class'], load: subjectsOfClass, onPick },
    ],
    { form },
  )

  // The subject is read at the time of the press. The rows chosen so far go along, so the other
  // screen can show them as selected, and without a subject a toast appears instead.
  function openBatchList() {
    const subjectId = form.getValues('subject')
    if (subjectId) navigate(ROUTES.selectBatchBySubject, { subjectId, selectedItems: batches, onSelect })
    else showToaster(say('exam.pls_select_subject'), 'E')
  }

  // The request's examType carries the marking type, while the chosen exam type goes out by its
  // label as examName. Blank marks are sent as 0, which also covers a form without mark fields.
  // The batches become JSON text with only their ids, such as [{"id":4},{"id":7}] for two rows.
  const send = (values: Values) =>
    create({
      branchId: place.branch_id,
      examType: markingType,
      examName: types.options.type.find(({ value }) => sameId(value, values.type))?.label,
      examTopic: values.topic,
      academicYearId: place.academic_year_id,
      subjectId: Number(values.subject),
      examDate: wire(values.date, DATE_FORMAT.DD_MM_YYYY),
      startTime: wire(values.starttime, DATE_FORMAT.HH_MM_a),
      endTime: wire(values.endtime, DATE_FORMAT.HH_MM_a),
      passingMark: values.passingmarks || 0,
      totalMarks: values.totalmarks || 0,
      batchList: JSON.stringify(batches.map(({ id }) => ({ id }))),
      published: 0,
      publishedDate: wire(openedOn, DATE_FORMAT.DD_MM_YYYY),
    })

  // A false entry stands in the place of each mark field when the marking type has no marks.
  const hasMarks = markingType !== GRADE
  return (
    <FormPage footer={<SubmitButton form={form} label="save" send={send} />}>
      <FormRows
        form={form}
        rows={[
          ...types.rows,
          field('topic', AppTextInput, { label: 'exam.exam_topic', placeholder: 'exam.enter_desc', multiline: true }),
          ...audience.rows,
          field('batch', SelectPicker, { label: 'select_batch', placeholder: 'batch', onPickerPress: openBatchList }),
          field('date', DatePicker, { label: 'select_date' }),
          field('starttime', TimePicker, { label: 'select_start_time' }),
          field('endtime', TimePicker, { label: 'select_end_time' }),
          field('markingType', Picker, {
            label: 'exam.select_marketing_type',
            items: EXAM_MARKING_TYPES,
            onPick: setMarkingType,
          }),
          hasMarks &&
            field('passingmarks', AppTextInput, {
              label: 'passing_marks',
              placeholder: 'enter_passing_marks',
              type: 'number',
            }),
          hasMarks &&
            field('totalmarks', AppTextInput, {
              label: 'total_marks',
              placeholder: 'enter_total_marks',
              type: 'number',
            }),
        ]}
      />
    </FormPage>
  )
}
