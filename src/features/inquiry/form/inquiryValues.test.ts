/*
 * Checks how an inquiry travels between the stored row, the form's values and the request body,
 * and which rules the schema enforces. The cases call the conversion functions directly, without
 * rendering the form.
 */
import { messagesOf } from '@/ui/forms/rules'
import { readAnswers, schemaOf, toBody, toValues } from './inquiryValues'

/**
 * The mobile number is numeric and the date carries a time, so the cases can show when a number
 * becomes text and that the time is dropped.
 */
const ROW = { id: 1, first_name: 'Ira', parent_mobile: 9925020000, date_of_birth: '2019-03-05 00:00:00' }
const custom = (field_name: string) => ({ field_name, field_title: '', field_type: 'text' })
const shown = { is_visible: 1 }

// Each row passes through toValues and then toBody. With address_type '1' the current address
// 'Here' replaces 'There'. A mother_number is sent as text without any rule, while parent_mobile
// stays a number until a rule names it.
test.each([
  [
    'nulls',
    { discussion_with: null, remark: null, present_school: '0', watsapp_number: 0 },
    {},
    {
      discussion_with: undefined,
      remark: undefined,
      present_school: '',
      watsapp_number: 1,
      gender: 'm',
      adhaar_number: undefined,
      date_of_birth: '2019-03-05',
    },
  ],
  ['nobody talked to', { discussion_with: '' }, {}, { discussion_with: '' }],
  [
    'the same address',
    { address_type: '1', address: 'Here', permanent_address: 'There' },
    {},
    { address_type: '1', permanent_address: 'Here' },
  ],
  [
    'fields without rules',
    { inquiry_for: 1, mother_number: 9925020001 },
    {},
    { inquiry_for: 1, mother_number: '9925020001', parent_mobile: 9925020000 },
  ],
  [
    'fields with rules',
    { inquiry_for: 1 },
    { inquiry_for: shown, parent_mobile: shown },
    { inquiry_for: '1', parent_mobile: '9925020000' },
  ],
])('the body of a row with %s', (_case, row, rules, body) =>
  expect(toBody(toValues({ ...ROW, ...row }), { rules, definitions: [] })).toMatchObject(body),
)

test.each([
  [{ 'extra_a.b': 'x' }, false, { 'extra_a.b': 'x' }, 'x'],
  [{}, true, undefined, undefined],
  [{ 'extra_a.b': 'x' }, true, { 'extra_a.b': 'x' }, 'x'],
])(
  'the answers %j are sent without wiping unreadable stored ones (unreadable: %s)',
  (values, keepsAnswers, custom_field_data, beside) => {
    const body: Record<string, unknown> = toBody(values, { rules: {}, definitions: [custom('a.b')], keepsAnswers })
    // The body is read with brackets because toHaveProperty would take the dot in 'a.b' as a path.
    expect([body.custom_field_data, body['a.b']]).toEqual([custom_field_data, beside])
  },
)

// The stored text has its quotes escaped as HTML entities. Null means no answers and gives an
// empty map, whereas broken JSON or an array gives undefined.
test.each([
  ['{&quot;extra_hobby&quot;:&quot;Chess&quot;}', new Map([['hobby', 'Chess']])],
  [null, new Map()],
  ['{&quot;', undefined],
  ['[1]', undefined],
])('the stored answers %s are read only if they are a JSON object', (text, answers) =>
  expect(readAnswers(text)).toEqual(answers),
)

// A hidden remark isn't demanded, and 'stops' is no field of the form. The last name is shown
// whatever its setting says, so its missing value fails. In the third case the row supplies the
// birth date, the age follows from it and the gender defaults to 'm'.
test.each([
  [{ remark: { is_visible: 0, required: 1 }, stops: { is_visible: 1, required: 1 } }, []],
  [{ last_name: { is_visible: 0, required: '1' } }, ['last_name']],
  [{ date_of_birth: { required: 1 }, age: { is_visible: 1, required: 1 }, gender: { required: 1 } }, []],
])('the rules %j ask only for what can be filled', (rules, failing) =>
  expect(Object.keys(messagesOf(schemaOf(rules, []), toValues({ ...ROW, mother_number: '12' })))).toEqual(failing),
)
