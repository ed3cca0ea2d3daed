/*
 * Draws small forms with the real rows, fields and submit buttons, acts on them as a user would,
 * and checks what is sent, shown or reported. `Sample` builds a form from the props of a test, and
 * `type`, `enter` and `press` reach its controls by label or role. These helpers must be awaited,
 * because validation and sending finish asynchronously. The last tests open whole screens of the
 * app instead.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { leaveOvernight } from '@/app/renderScreen'
import { DATE_FORMAT, wire } from '@/base/dates'
import '@/base/texts/i18n'
import { AppTextInput } from '../controls/AppTextInput'
import { ChoiceButtons } from '../controls/ChoiceButtons'
import { Picker } from '../pickers/Picker'
import { toasts } from '@/base/toaster'
import { FoldingForm } from './FoldingForm'
import { field, type RowProps } from './field'
import { FormRows, SubmitButton, useAppForm } from './form'
import { each, must, req, ruleSet } from './rules'

/**
 * Two buttons share one form, so that a test can press one while the other is sending. Enter
 * belongs to the first of them.
 */
function Sample({ rules = {}, values = {}, stored, rows, sections, send, onInvalid }: any) {
  const form = useAppForm(ruleSet(rules), values, stored)
  return (
    <>
      {rows ? <FormRows form={form} rows={rows} /> : <FoldingForm form={form} sections={sections} />}
      <SubmitButton form={form} send={send} label="save" onInvalid={onInvalid} />
      <SubmitButton form={form} send={send} label="save_and_new" />
    </>
  )
}

/**
 * The label is given as plain text equal to the field's name, so that tests can find the field by
 * that name.
 */
const line = (name: string, rest?: RowProps<typeof AppTextInput>) =>
  field(name, AppTextInput, { label: { text: name }, ...rest })
const type = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text))
const enter = (label: string) => act(async () => fireEvent(screen.getByLabelText(label), 'submitEditing'))
const press = (name: string | RegExp) => act(async () => void fireEvent.press(screen.getByRole('button', { name })))

// Inside the form the name is kept as "Dr%2E %5Bfather%27s%5D 100%25", because a dot or bracket
// would be read as a nested path. The resolver decodes it before sending. The path "answers.0"
// stays nested and fills the first entry of the list.
test('a name that the school chose and a place in a list are both sent as they are', async () => {
  const send = jest.fn()
  const name = "Dr. [father's] 100%"
  const rules = { [name]: req(), answers: each(req()) }
  const rows = [line(name), line('answers', { at: '0' })]
  render(<Sample rules={rules} values={{ [name]: 'Rao', answers: [''] }} rows={rows} send={send} />)
  await type(name, `${screen.getByLabelText(name).props.value} jr`)
  await type('answers', 'Yes')
  await press('Save')
  expect(send.mock.calls).toEqual([[{ [name]: 'Rao jr', answers: ['Yes'] }]])
})

test('a row shows and opens as the fields before it allow', async () => {
  const batch = field('batch', Picker, { label: 'batch', after: ['A', 'class'] })
  render(<Sample rows={[line('A'), false, batch, line('B', { when: ({ A }: { A: string }) => A === 'more' })]} />)
  await press('Batch')
  expect(toasts.get()?.message).toBe('Please Select Class First')
  expect(screen.queryByLabelText('B')).toBeNull()

  // The first message has to be cleared, or the check below would find it again.
  toasts.set(undefined)
  await type('A', 'more')
  await press('Batch')
  expect(toasts.get()).toBeUndefined()
  expect(screen.getByLabelText('B')).toBeOnTheScreen()
})

// `A` starts without a value, so saving marks `B` as different. At "a" the message stays, and at
// "ab" the two are equal and it goes, although `B` itself was never touched.
test('typing draws no other field, but a message goes when another field was its cause', async () => {
  const Other = jest.fn(() => null)
  const rules = { B: must((text, { A }) => text === A, 'They differ') }
  render(<Sample rules={rules} values={{ B: 'ab' }} rows={[line('A'), line('B'), field('C', Other, {})]} />)
  await press('Save')
  // The first render and the refused save are not counted, only what typing causes.
  Other.mockClear()
  await type('A', 'a')
  expect(screen.getByText('They differ')).toBeOnTheScreen()
  await type('A', 'ab')
  expect(screen.queryByText('They differ')).toBeNull()
  expect(Other).not.toHaveBeenCalled()
})

// Enter in `A` only moves on to `B`. With a picker among the rows, no row is given the field count
// that lets Enter submit.
test.each([
  ['the last of its lines sends a form', [line('A'), line('B')], 'B', 1],
  ['an earlier line does not', [line('A'), line('B')], 'A', 0],
  ['a form with more than lines waits for its button', [field('A', Picker, {}), line('B')], 'B', 0],
])('Enter in %s', async (_case, rows, label, times) => {
  const send = jest.fn()
  render(<Sample rows={rows} send={send} />)
  await enter(label)
  expect(send).toHaveBeenCalledTimes(times)
})

test('while a form is being sent, neither its other button nor Enter sends it again', async () => {
  // This promise never settles, so the form counts as being sent until the test ends.
  const send = jest.fn(() => new Promise(() => {}))
  render(<Sample rows={[line('A')]} send={send} />)
  await press(/new/i)
  await press('Save')
  await enter('A')
  expect(send).toHaveBeenCalledTimes(1)
})

// Emptying `B` counts as typing, so "newer" doesn't replace the empty text. The field without a
// row can't be typed in and therefore follows the stored record to 2, while `C` keeps its default
// because the record lacks it.
test('stored values fill every field but those that were typed in, also when they come again', async () => {
  const send = jest.fn()
  const page = (stored: object | null) => (
    <Sample values={{ A: '', B: '', C: 'default' }} stored={stored} rows={[line('A'), line('B')]} send={send} />
  )
  render(page(null))
  await type('A', 'typed')
  screen.rerender(page({ A: 'stored', B: 'stored', 'not.drawn': 1 }))
  expect(screen.getByLabelText('B')).toHaveDisplayValue('stored')
  await type('B', '')
  screen.rerender(page({ A: 'newer', B: 'newer', 'not.drawn': 2 }))
  await press('Save')
  expect(send).toHaveBeenCalledWith({ A: 'typed', B: '', C: 'default', 'not.drawn': 2 })
})

test('a refused save opens the sections that fail, and tells the topmost message', async () => {
  const onInvalid = jest.fn()
  // `D` comes before `B` here, so the expected message shows that the order of the sections
  // decides, not that of the rules.
  const rules = { D: req('Fill D'), B: req('validations.pls_select_class') }
  const sections = [
    false,
    ...['A', 'B', 'C', 'D'].map((name) => ({ title: { text: `On ${name}` }, rows: [line(name)] })),
  ]
  const drawn = () => screen.getAllByLabelText(/^[A-D]$/).map(({ props }) => props['aria-label'])
  render(<Sample rules={rules} sections={sections} onInvalid={onInvalid} />)
  // `A` is the only field drawn and is a single line, yet Enter must not submit while other
  // sections are folded. A submit would have opened `B` and `D`.
  await enter('A')
  expect(drawn()).toEqual(['A'])
  await press('On D')
  await press('Save')
  expect(drawn()).toEqual(['A', 'B', 'D'])
  expect(onInvalid.mock.calls).toEqual([['Please select class']])
})

// No drawn field matches the error, so the message is looked up in the nested errors, past the gap
// that the valid first entry leaves.
test('an invalid value that has no row is reported too', async () => {
  const onInvalid = jest.fn()
  render(<Sample rules={{ list: each(req('Fill it')) }} values={{ list: ['a', ''] }} rows={[]} onInvalid={onInvalid} />)
  await press('Save')
  expect(onInvalid).toHaveBeenCalledWith('Fill it')
})

test('choice buttons mark a value stored as text, and tell only a new choice', async () => {
  const onPick = jest.fn()
  const items = [
    { value: 0, label: 'no' },
    { value: 1, label: 'yes' },
    { value: 2, label: 'both', isDisable: true },
  ]
  render(<Sample values={{ A: '0' }} rows={[field('A', ChoiceButtons, { items, onPick })]} />)
  expect(screen.getByRole('radio', { name: 'No' })).toBeChecked()
  // "No" is already chosen and "Both" is disabled, so only "Yes" reports a value.
  for (const name of ['No', 'Both', 'Yes']) await act(async () => fireEvent.press(screen.getByRole('radio', { name })))
  expect(onPick.mock.calls).toEqual([[1]])
})

test.each([
  ['a wallet entry of today moves on', 'addWallet'],
  ['a lesson planned for the day after keeps its day', 'lessonPlanningForm'],
] as const)('in a form that stays open overnight, %s', async (_case, route) => {
  await leaveOvernight('Save', route, { as: 'admin@demo.school', params: {} })
  // Both cases expect the new day. The wallet's date has moved on to it, while the lesson's date
  // was still ahead when the form opened and has not ended, so it stays.
  expect(screen.getByText(wire(new Date(), DATE_FORMAT.DD_MM_YYYY))).toBeOnTheScreen()
})
