/*
 * A page of pickers and buttons that puts the selection sheets through their edge cases: long
 * lists, an empty list, disabled rows, options that load late and a value that is no longer
 * offered. The option lists are constants made once, and the page's state holds only what was
 * chosen. Picker fields report through onChangeText, while the buttons call the dialog functions
 * directly. Only the three questions in turn write to the text at the bottom.
 */
import { useState } from 'react'
import { useLoad } from '@/api/useLoad'
import { COLORS } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { confirm, pickMany, pickOne, viewImages } from '@/ui/dialogs/questions'
import { FormPage } from '@/ui/forms/FormPage'
import type { PickerOption } from '@/ui/pickers/options'
import { Picker } from '@/ui/pickers/Picker'
import { SortButton } from '@/ui/pickers/SortButton'

/**
 * Values count from 1, not 0, so no option has a falsy value: rows(['name', 'date']) gives name
 * the value 1 and date the value 2.
 */
const rows = (labels: string[]): PickerOption[] => labels.map((label, at) => ({ value: at + 1, label }))

/**
 * Eight first names times five last names make 40 options. The last name changes fastest, so
 * values 1 to 5 share the first name Aarav and value 6 starts with Diya.
 */
const STUDENTS = rows(
  ['Aarav', 'Diya', 'Ishaan', 'Kavya', 'Meera', 'Rohan', 'Sara', 'Vihaan'].flatMap((first) =>
    ['Desai', 'Joshi', 'Mehta', 'Patel', 'Shah'].map((last) => `${first} ${last}`),
  ),
)
/**
 * The handwritten values go on from the three that rows numbers, so 1 to 5 stay unique. Class 4 is
 * marked as selected and Class 5 as disabled, which gives a sheet both kinds of row.
 */
const CLASSES = [
  ...rows(['Class 1', 'Class 2', 'Class 3']),
  { value: 4, label: 'Class 4', selected: true },
  { value: 5, label: 'Class 5', isDisable: true },
]
const ORDERS = rows(['name', 'date'])
const THOUSAND = rows(Array.from({ length: 1000 }, (_, at) => `Option ${at + 1}`))

/** The first request fails, and the next one brings the classes. */
function failOnce() {
  // The counter belongs to one call of failOnce, so each caller gets its own first failure. The
  // test reads the count before raising it: 0 gives the error, and 1 or more gives the data.
  let count = 0
  const reply = () =>
    new Promise((resolve) => setTimeout(resolve, 700)).then(() => (count++ ? { data: CLASSES } : { error: {} }))
  // The promise gets an abort method that does nothing, so that code which cancels a request can
  // call it. The reply still arrives after its 700 ms.
  return () => Object.assign(reply(), { abort() {} })
}

function LateOptions() {
  // React calls failOnce itself as the initializer and keeps the function it returns. Calling it
  // in the body instead would make a new counter on every render, and each new request function
  // would fail its first time.
  const [ask] = useState(failOnce)
  const load = useLoad([ask], {})
  // Chosen before any option has arrived, so the field has a value without a label until the
  // second request brings Class 2.
  const [value, setValue] = useState<PickerOption['value']>(2)
  return (
    <Picker label={{ text: 'Options fail once' }} items={load.data} from={load} value={value} onChangeText={setValue} />
  )
}

/** Shows the selection sheets, and the fields that open them. */
export function Sheets() {
  // Starts with all 40 students chosen, which shows how the field presents a long selection.
  const [students, setStudents] = useState(STUDENTS)
  const [classId, setClassId] = useState(2)
  const [order, setOrder] = useState<PickerOption['value']>(1)
  const [answers, setAnswers] = useState('')

  // Each question waits for the one before it. A falsy answer skips the rest through the && chain,
  // so closing the first sheet without a choice leads straight to 'No answer', as does declining
  // the final confirmation.
  async function askInTurn() {
    const first = await pickOne({ title: { text: 'First' }, items: CLASSES })
    const second = first && (await pickOne({ title: { text: 'Second' }, items: STUDENTS }))
    const isSure = second && (await confirm({ message: 'delete_confirmation' }))
    setAnswers(isSure ? `${first.label}, ${second.label}` : 'No answer')
  }
  const buttons = {
    '1000 options': () => pickOne({ title: { text: 'Options' }, items: THOUSAND, isSearchable: true }),
    'No options': () => pickMany({ title: 'select_batch', items: [] }),
    'Three questions': askInTurn,
    'Fetched when wanted': () => viewImages([null]),
  }

  // The field with value 9 matches none of CLASSES, whose values end at 5; its stored pair
  // supplies the label Nursery.
  return (
    <FormPage>
      <Picker
        label="students"
        placeholder="select_student"
        mode="multi"
        isSearchable
        items={STUDENTS}
        value={students}
        onChangeText={setStudents}
      />
      <Picker
        label="class"
        items={CLASSES}
        value={classId}
        onChangeText={setClassId}
        showExtraOptions
        openOptionsPicker={() => pickMany({ title: { text: 'Above' }, items: CLASSES })}
      />
      <LateOptions />
      <Picker label={{ text: 'No longer offered' }} items={CLASSES} value={9} stored={[9, 'Nursery']} />
      <SortButton label="sort_by" items={ORDERS} value={order} onSort={({ value }) => setOrder(value)} />
      {Object.entries(buttons).map(([label, ask]) => (
        <AppButton key={label} label={{ text: label }} labelColor={COLORS.white} onPress={ask} />
      ))}
      <AppText>{answers}</AppText>
    </FormPage>
  )
}
