import { classes, make, named, sections } from './people'
import { paper } from './paper'
import { during, narrow, page, type Routes, type School } from './routes'
import { addSettings } from './settings'

const STATUSES = {
  new: 'New',
  qualified: 'Qualified',
  in_process: 'In-Process',
  confirm: 'Confirm',
  rejected: 'Rejected',
}
const FOLLOW_UPS = ['E-mail', 'Phone', 'WhatsApp', 'SMS', 'In person']
const FIELDS =
  'previous_class present_school middle_name age parent_name mother_name mother_number watsapp_number parent_email student_mobile student_email address current_city address_type permanent_address permanent_city transportation_requirment inquiry_for discussion_with remark inquiry_discription'

export function makeInquiries(school: School) {
  const { id: member_id, full_name } = school.staff[0]!
  const { students } = school
  return make(25, (i) => {
    const child = students[(i * 5) % students.length]!
    const family = students[(i * 3 + 1) % students.length]!
    const { first, middle, last, full_name: name } = named(child.first, family.middle, family.last)
    const room = classes[i % 8]!
    const phone = `99250${20000 + i}`
    const rejected = i % 5 === 4
    return {
      id: i + 1,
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
      status_name: Object.values(STATUSES)[i % 5],
      discussion_with: member_id,
      discussion_with_name: full_name,
      is_visible: 2,
      student_id: '',
      user_created: { full_name },
      create_at: school.day(-2 * i, 'YYYY-MM-DD HH:mm:ss'),
      update_at: school.day(-i, 'YYYY-MM-DD HH:mm:ss'),
      ...(rejected && {
        reason_for_rejection: 'The class is full',
        date_for_rejection: school.day(-i, 'DD-MM-YYYY'),
        inquiry_user: { full_name },
      }),
    }
  })
}

/** Families who ask for a place, and the talks with them. */
export function inquiry(school: School): Routes {
  addSettings(school, { inquiry_sms: [1, 0, 1] })
  const { full_name } = school.staff[0]!

  const inquiries = school.book(makeInquiries)
  const followUps = inquiries.flatMap((row) =>
    make(row.id === 1 ? 12 : 2, (i) => ({
      id: row.id * 100 + i,
      inquiry_id: row.id,
      type: 1 + (i % 5),
      follow_up_type: FOLLOW_UPS[i % 5],
      date: school.day(-i),
      message: i % 2 ? 'They will visit the school next week.' : 'Told them about the fees and the bus.',
      user_name: full_name,
    })),
  )

  return {
    'POST v1/api/inquiry/list': (call) => {
      const { section_id, class_id, status, start_date, end_date } = call.body
      const rows = during(narrow(inquiries, { section_id, class_id }), 'create_at', start_date, end_date)
      const counts = Object.keys(STATUSES).map((name, i) => [name, rows.filter((row) => row.status === i).length])
      return {
        ...page(narrow(rows, { status }), call, ['full_name', 'parent_mobile']),
        countData: { total: rows.length, ...Object.fromEntries(counts) },
      }
    },
    'POST v1/api/inquiry/follow-up/list': (call) => {
      const { inquiry_id, type, start_date, end_date } = call.body
      return page(during(narrow(followUps, { inquiry_id, type }), 'date', start_date, end_date), call)
    },
    'POST v1/api/inquiry/field-visible/:branch': () => ({
      data: {
        format_data_details: Object.fromEntries(
          FIELDS.split(' ').map((field) => [field, { is_visible: 1, required: Number(field === 'parent_name') }]),
        ),
      },
    }),
    'GET v1/api/get-sms-template': () => [{ template: 'Dear parents, thank you for your interest in our school.' }],

    'POST v1/api/inquiry/export-inquiry-details': ({ body }) =>
      paper('Inquiries', narrow(inquiries, { id: body.inquiryIds }), {
        full_name: 'Child',
        class: 'Class',
        parent_mobile: 'Phone',
        status_name: 'Status',
      }),
    'POST v1/api/inquiry/export-inquiry-status-log': ({ body }) =>
      paper('Status of inquiries', narrow(inquiries, { id: body.ids }), {
        full_name: 'Child',
        status_name: 'Status',
        update_at: 'Since',
      }),
    'POST v1/api/inquiry/follow-up/export-followup-inquiry': ({ body }) => {
      const { inquiryIds, followUpIds, follow_up_type } = body
      const rows = narrow(followUps, { inquiry_id: inquiryIds, id: followUpIds, type: follow_up_type })
      return paper('Follow-ups', rows, { date: 'Date', follow_up_type: 'By', message: 'Message', user_name: 'Staff' })
    },
  }
}
