/* eslint-disable react/jsx-key -- the tables hold cases, not children */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import '@/base/texts/i18n'
import { dialogs } from '@/base/dialogStack'
import { IMAGES } from '@/base/images'
import { addAction } from '../cards/actions'
import { Pagination } from '../lists/Pagination'
import { CustomHeaderSearch } from '../pickers/CustomHeaderSearch'
import { Picker } from '../pickers/Picker'
import { SortButton } from '../pickers/SortButton'
import { COLORS } from '@/base/theme'
import { toasts } from '@/base/toaster'
import { AppButton } from './AppButton'
import { AppTextInput } from './AppTextInput'
import { FileItem } from './FileItem'
import { SelectPicker } from './SelectPicker'
import { FilePicker } from './FilePicker'
import { StudentRowItem } from './StudentRowItem'
import { UserAvatar } from './UserAvatar'

/**
 * One mock stands in for the callbacks of the controls under test, so it must be cleared before
 * each test.
 */
const heard = jest.fn()
const ITEMS = [{ value: 1, label: 'homework' }]
/**
 * The lookup goes by role and accessible name, and throws when no such button is on the screen.
 */
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }))

beforeEach(() => {
  heard.mockClear()
  // The toast store lives outside the rendered tree, so a toast left by one case would otherwise
  // be read by the next.
  toasts.set(undefined)
})

// Each row holds a case name, the control, the text it must show and that text's colour. The
// colour tells a real value from a placeholder: the picker that lacks row 2 shows `Kind` in the
// placeholder's colour, but with a stored name it shows `Nursery` in black.
test.each<[string, ReactElement, string, string]>([
  [
    'a text field its error',
    <AppTextInput error="validations.pls_select_class" />,
    'Please select class',
    COLORS.errorLabel,
  ],
  [
    'a file field its error',
    <FilePicker error="validations.pls_select_class" />,
    'Please select class',
    COLORS.errorLabel,
  ],
  ['an empty field its placeholder', <SelectPicker value="" placeholder={{ text: 'Batch' }} />, 'Batch', COLORS.text],
  ['a picker its row, translated', <Picker items={ITEMS} value={1} />, 'Homework', COLORS.black],
  [
    'a picker no row for a number it lacks',
    <Picker items={ITEMS} value={2} placeholder={{ text: 'Kind' }} />,
    'Kind',
    COLORS.text,
  ],
  [
    'a picker the name of a stored choice it lacks',
    <Picker items={ITEMS} value={2} stored={['2', 'Nursery']} />,
    'Nursery',
    COLORS.black,
  ],
  ['a picker of many their count', <Picker mode="multi" value={ITEMS} />, '1 Selected', COLORS.black],
  ['a picker the texts it is given', <Picker value={1} extraData={['May', 'June']} />, 'May, June', COLORS.black],
  ['a sort button no order', <SortButton items={ITEMS} value="1" onSort={heard} />, 'NA', COLORS.primary],
  ['a detail row a dash for 0', <StudentRowItem label="name" value={0} />, '-', COLORS.black],
])('a control shows its text in the right colour: %s', (_case, control, text, color) => {
  render(control)
  expect(screen.getByText(text)).toHaveStyle({ color })
})

// The last entry is the toast that explains the refusal, with undefined where the control must
// stay silent. When a picker has both `preField` and `disableMessage`, the hint about the other
// field wins.
test.each<[string, ReactElement, string | undefined]>([
  ['a busy button', <AppButton label={{ text: 'Save' }} isLoading onPress={heard} />, undefined],
  ['a disabled field', <SelectPicker isDisabled onPickerPress={heard} />, undefined],
  [
    'a download without the right',
    <FileItem name="a.pdf" hasDownloadAccess={false} onFileDownloadPress={heard} />,
    undefined,
  ],
  [
    'a picker that waits for another',
    <Picker isDisabled preField={{ text: 'Class' }} disableMessage={{ text: 'No' }} />,
    'Please Select Class First',
  ],
  ['a picker that may not change', <Picker isDisabled disableMessage={{ text: 'No' }} />, 'No'],
  ['a sort button without orders', <SortButton onSort={heard} />, 'Sort property not found'],
])('%s refuses a press', (_case, control, told) => {
  render(control)
  fireEvent.press(screen.getByRole('button'))
  expect(heard).not.toHaveBeenCalled()
  // A picker could also react by opening a dialog, which `heard` wouldn't notice.
  expect(dialogs.get()).toEqual([])
  expect(toasts.get()?.message).toBe(told)
})

// Each row gives the field's type, the text that must be reported and the text pasted. Spaces
// inside a phone number or an amount go, but an address keeps its inner space and loses only the
// outer ones. Usernames, passwords and plain texts stay exactly as pasted.
test.each([
  ['url', 'https://a.in/b c', ' https://a.in/b c\n'],
  ['email', 'asha@a.in', 'asha@a.in '],
  ['phone', '9825012345', '98250 12345 '],
  ['number', '400001', ' 400 001'],
  ['amount', '1200.5', '1 200.5\n'],
  ['username', 'asha ', 'asha '],
  ['password', ' a b ', ' a b '],
  ['text', 'Asha ', 'Asha '],
] as const)('a field for a %s takes "%s" from what was pasted', (type, kept, pasted) => {
  render(<AppTextInput type={type} label={{ text: 'A' }} onChangeText={heard} />)
  fireEvent.changeText(screen.getByLabelText('A'), pasted)
  // Comparing the full list of calls also proves that the paste is reported once, with a single
  // argument.
  expect(heard.mock.calls).toEqual([[kept]])
})

test('a photo that fails to load is replaced by the drawn picture', () => {
  render(<UserAvatar uri="https://school.test/a.png" gender="f" height={50} width={50} />)
  // The avatar is hidden from screen readers, and queries skip such elements unless told
  // otherwise. It is a function so that each check reads the picture as last rendered.
  const picture = () => screen.getByTestId('avatar', { includeHiddenElements: true })
  expect(picture()).toHaveProp('source', { uri: 'https://school.test/a.png' })
  fireEvent(picture(), 'error')
  expect(picture().props.source).toBe(IMAGES.girlAvatar)
})

test('the header trades its title and add button for the search box, and clears a text on closing', () => {
  // The parent owns the search text, so the test plays that part by rendering again with a new
  // `value`.
  const header = (value: string) => (
    <CustomHeaderSearch
      screenName={{ text: 'Exams' }}
      value={value}
      onChangeText={heard}
      buttons={[addAction(() => {})]}
    />
  )
  render(header(''))
  press('Search')
  // `??` moves on to the second query only when the first finds nothing, so null means that both
  // the title and the button are gone.
  expect(screen.queryByText('Exams') ?? screen.queryByLabelText('Add')).toBeNull()
  screen.rerender(header('unit'))
  expect(screen.getByPlaceholderText('Search here...')).toHaveDisplayValue('unit')
  press('Clear')
  // The single call with an empty text shows that opening the box reported nothing and closing it
  // cleared the text.
  expect(heard.mock.calls).toEqual([['']])
  expect(screen.getByLabelText('Add')).toBeOnTheScreen()
})

// A row gives the total, the current start, the page shown and the starts that the four buttons
// ask for. With 25 rows at start 5, First and Previous both give 0, as going back 10 stops there,
// and Next and Last both give 15, the start of the last full ten. A button that leads nowhere adds
// nothing to the list.
test.each([
  [25, 0, '1', [10, 15]],
  [25, 5, '2', [0, 0, 15, 15]],
  [25, 15, '3', [0, 5]],
  [16, 15, '3', [0, 5]],
  [10, 0, '1', []],
  [0, 0, '1', []],
])('the pager of %i rows at %i shows %s and leads to %j', (total, start, page, starts) => {
  render(<Pagination totRecords={total} start={start} setStart={heard} />)
  // `setStart` is a mock, so `start` never moves and each press is judged from the same position.
  for (const name of [/First/, /Previous/, /Next/, /Last/]) press(name)
  expect(screen.getByText(page)).toBeOnTheScreen()
  expect(heard.mock.calls.flat()).toEqual(starts)
})
