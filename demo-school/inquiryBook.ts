/*
 * Builds 25 sample admission inquiries from a school's students, classes and staff, along with the
 * status names and field lists that go with them. makeInquiries mixes two students into one
 * applicant, fills in the regular fields from the position, then lays the ODD entry for that
 * position over them.
 */
import { classes, make, named, sections } from './people'
import { escaped, MOMENT } from './routes'
import type { Fields, School } from './routes'

/**
 * The order matters: a status number is a position in this list, so 0 is New and 4 is Rejected. A
 * status inserted in the middle would rename the later ones.
 */
export const STATUSES = {
  new: 'New',
  qualified: 'Qualified',
  in_process: 'In-Process',
  confirm: 'Confirm',
  rejected: 'Rejected',
}
/**
 * The spelling has to match the record keys, or NULLS would add a stray field and leave the
 * sample's own value in place.
 */
export const FIELDS =
  'previous_class present_school middle_name age parent_name mother_name mother_number watsapp_number parent_email student_mobile student_email address current_city address_type permanent_address permanent_city transportation_requirment inquiry_for discussion_with remark inquiry_discription'

export const INQUIRY_FIELDS = [
  {
    field_name: 'heard_from',
    field_title: 'Heard of us from',
    field_type: 'dropdown',
    values: ['A friend', 'Newspaper', 'Website'],
    required: 1,
  },
  { field_name: 'hobby', field_title: 'Hobby', field_type: 'text', values: [], required: 0 },
]

const NULLS = Object.fromEntries(
  `${FIELDS} date_of_birth discussion_with_name user_created update_at custom_field_data`
    .split(' ')
    .map((name) => [name, null]),
)

/** These fields make the samples at the given positions awkward, to test how the app copes. */
const ODD: Record<number, object> = {
  5: NULLS,
  6: { status: '1', class_id: '7', is_visible: '2', discussion_with: '11', watsapp_number: '2', address_type: '0' },
  7: { custom_field_data: '{&quot;extra_hobby' },
  8: { student_id: 1060 },
  10: { first_name: '<b>Ira</b>' },
}

export type Inquiry = { id: number } & Fields

/**
 * A numeric string works too: '1' gives Qualified. null counts as 0 and gives New, while undefined
 * or 5 gives undefined.
 */
export const nameOfStatus = (status: unknown) => Object.values(STATUSES)[Number(status)]

export function makeInquiries(school: School): Inquiry[] {
  const { id: member_id, full_name } = school.staff[0]!
  const { students } = school
  return make(25, (i) => {
    // The two strides pair different students: in a list of 20, i = 2 takes the child at 10 and
    // the family at 7. The remainder keeps both in range, but an empty list would throw.
    const child = students[(i * 5) % students.length]!
    const family = students[(i * 3 + 1) % students.length]!
    const { first, middle, last, full_name: name } = named(child.first, family.middle, family.last)
    const room = classes[i % 8]!
    const phone = `99250${20000 + i}`
    // Has to stay in step with the status below: i = 9 gives 9 % 5 = 4, which is Rejected in
    // STATUSES.
    const rejected = i % 5 === 4
    return {
      id: i + 1,
      branch_id: 1,
      created_by: member_id,
      custom_field_data: escaped(JSON.stringify({ extra_heard_from: 'A friend', extra_hobby: 'Chess' })),
      academic_year_id: school.years[0]!.id,
      class_id: room.id,
      class: room.name,
      section_id: room.section_id,
      section: sections[room.section_id - 1]!.name,
      first_name: first,
      middle_name: middle,
      last_name: last,
      full_name: name,
      gender: child.gender,
      date_of_birth: child.birth_date,
      parent_name: middle,
      parent_mobile: phone,
      student_mobile: phone,
      watsapp_number: 1,
      address: `${i + 3}, Lake Road`,
      current_city: 'Anand',
      address_type: 1,
      present_school: '0',
      inquiry_for: 1,
      transportation_requirment: i % 2,
      status: i % 5,
      status_name: nameOfStatus(i % 5),
      discussion_with: member_id,
      discussion_with_name: full_name,
      is_visible: 2,
      student_id: '',
      user_created: { full_name },
      create_at: school.day(-2 * i, MOMENT),
      update_at: school.day(-i, MOMENT),
      ...(rejected && {
        reason_for_rejection: 'The class is full',
        date_for_rejection: school.day(-i, 'DD-MM-YYYY'),
        inquiry_user: { full_name },
      }),
      ...ODD[i],
    }
  })
}
