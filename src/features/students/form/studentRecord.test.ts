/*
 * Follows stored records and inquiries through `firstValues` and `toBody` to the parts that are
 * sent. The first test reads the raw list, because order and the repeated `image` part count
 * there; the others compare by name.
 */
import { wire } from '@/base/dates'
import { asExtras, firstValues, toBody } from './studentRecord'

/**
 * The name matches the fixed `religion` field on purpose, so a clash between the two would show.
 */
const extras = asExtras([{ field_name: 'religion', field_title: 'Faith', field_type: 'text' }])
/**
 * For a repeated name `Object.fromEntries` keeps the last pair, so this helper suits bodies
 * without photos.
 */
const sent = (sources: object) =>
  Object.fromEntries(toBody(firstValues({ extras, ...sources }), { branch_id: 1, extras }))

test('a body holds the custom parts, the seventy fixed ones, the photos and the trailing parts, in this order', () => {
  const values = { ...firstValues({ extras }), studentPhoto: { type: 'image/png', base64: 'AA' } }
  const body = toBody(values, { branch_id: 1, extras, sendMessage: 'n', inquiry_id: 4 })
  // The total is 1 custom part, 70 fixed ones, 1 photo and 2 trailing parts.
  expect(body).toHaveLength(74)
  expect(body[0]).toEqual(['custom_field_data[extra_religion]', ''])
  // One custom part and four fixed ones come before it, hence index 5.
  expect(body[5]).toEqual(['image', ''])
  expect(body.slice(-3)).toEqual([
    ['image', 'data:image/png;base64,AA'],
    ['sendMessage', 'n'],
    ['inquiry_id', 4],
  ])
})

test.each([
  [
    { status: 0, old_new: '0', ews: true },
    { status: 0, old_new: '0', ews: 1 },
  ],
  [
    { status: null, gender: '', date_of_birth: null },
    { status: '1', gender: 'm', age: '', student_fees_date: wire(new Date()) },
  ],
  [{ sameAddress: '1', address: 'Here', permanentAddress: 'There' }, { permanentAddress: 'Here' }],
  [
    { studentId: '', gr_number: 'G7', create_at: '2020-03-05 10:00:00' },
    { studentId: 'G7', create_at: '2020-03-05' },
  ],
  [
    { religion: 'Jain', custom_field_data: { extra_religion: 'x' } },
    { religion: 'Jain', 'custom_field_data[extra_religion]': 'x' },
  ],
])('the stored %j goes back as %j', (student_data, parts) => {
  // `toMatchObject` compares only the named parts and ignores the rest of the body.
  expect(sent({ stored: { student_data } })).toMatchObject(parts)
})

test('an inquiry\'s "0" is neither a class, a school nor the same address', () => {
  const inquiry = { class_id: '0', address_type: '0', present_school: '0', address: 'Here', permanent_address: 'There' }
  expect(sent({ inquiry })).toMatchObject({ class_id: '', school: '', sameAddress: 0, permanentAddress: 'There' })
})
