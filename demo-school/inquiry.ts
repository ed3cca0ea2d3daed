/*
 * Keeps the inquiries about children, the follow-ups to them and a log of their statuses, and
 * answers the requests that list, change and export them. The three lists are shared by all the
 * routes and changed in place. A route for a single inquiry finds its row through `onInquiry`, so
 * one the caller may not see counts as not found. New details and statuses go through `write`,
 * which works out the derived fields again and extends the log.
 */
import { FIELDS, makeInquiries, nameOfStatus, STATUSES, type Inquiry } from './inquiryBook'
import { classes, make, sections } from './people'
import { paper } from './paper'
import { byId, dayOf, DENIED, done, during, escaped, MOMENT, narrow, nextId, NOT_FOUND, page, remove } from './routes'
import type { Call, Flag, Routes, School } from './routes'
import { addSettings } from './settings'

/**
 * A follow-up's `type` counts from 1, so it is one more than the place in this list: type 3 is
 * "WhatsApp".
 */
const FOLLOW_UPS = ['E-mail', 'Phone', 'WhatsApp', 'SMS', 'In person']

export function inquiry(school: School): Routes {
  addSettings(school, { inquiry_sms: [1, 0, 1] })
  const { full_name } = school.staff[0]!

  const inquiries = school.book(makeInquiries)
  // Inquiry 1 gets 25 follow-ups, inquiry 3 none and the others two each; `??` lets the 0 stand,
  // where `||` would turn it into 2. The ids are 100 to 124 for the first inquiry and 200 and 201
  // for the second, and stay unique as long as none has more than 100.
  const followUps = inquiries.flatMap((row) =>
    make({ 1: 25, 3: 0 }[row.id] ?? 2, (i) => ({
      id: row.id * 100 + i,
      inquiry_id: row.id,
      type: 1 + (i % 5),
      follow_up_type: FOLLOW_UPS[i % 5],
      date: school.day(-i),
      message: i % 2 ? 'They will visit the school next week.' : 'Told them about the fees and the bus.',
      user_name: full_name,
    })),
  )

  const now = () => school.day(0, MOMENT)
  const logOf = ({ id, full_name, status_name, update_at }: Inquiry) => ({ id, full_name, status_name, update_at })
  // The log starts with one entry for each inquiry. Entries are copies, so a later change to the
  // inquiry leaves them as they were.
  const statusLog = inquiries.map(logOf)

  /** A hidden inquiry is listed only for the user who made it. */
  const visibleTo = (call: Call) =>
    narrow(inquiries, { branch_id: school.branchOf(call) }).filter(
      (row) => Number(row.is_visible) !== 1 || row.created_by === call.person!.id,
    )

  const withRight = (right: string, flag: Flag, answer: (call: Call) => unknown) => (call: Call) =>
    school.may(call, `inquiry_${right}`, flag) ? answer(call) : DENIED

  const onInquiry = (answer: (row: Inquiry, call: Call) => unknown) => (call: Call) => {
    const row = byId(visibleTo(call), call.params.id)
    return row ? answer(row, call) : NOT_FOUND
  }

  /** Copies the fields into the inquiry, works out what the server derives from them, and logs a new status. */
  function write(row: Inquiry, { id: _id, custom_field_data, ...fields }: Record<string, unknown>) {
    // This must be read before the fields are assigned, as the last step compares it with the new
    // name. A new inquiry has no status name yet, so its first one is logged too.
    const before = row.status_name
    // `id` is taken out so that a body can't renumber the row. Custom fields are kept as escaped
    // JSON text, and a call without them leaves the stored ones alone.
    Object.assign(row, fields, custom_field_data && { custom_field_data: escaped(JSON.stringify(custom_field_data)) })
    const room = byId(classes, row.class_id)
    // These come after the sent fields and so win over them: a `class` or `full_name` in the body
    // has no effect. If the class isn't found, its name and section become undefined. Empty parts
    // of a name are skipped, so "Asha", "" and "Rao" give "Asha Rao" with a single space.
    Object.assign(row, {
      class: room?.name,
      section_id: room?.section_id,
      section: byId(sections, room?.section_id)?.name,
      full_name: [row.first_name, row.middle_name, row.last_name].filter(Boolean).join(' '),
      discussion_with_name: byId(school.staff, row.discussion_with)?.full_name,
      status_name: nameOfStatus(row.status),
      update_at: now(),
    })
    if (row.status_name !== before) statusLog.push(logOf(row))
  }

  const followUpOf = ({ inquiry_id, type, date, message }: Call['body']) => ({
    inquiry_id,
    type,
    message,
    date: dayOf(date),
    follow_up_type: FOLLOW_UPS[type - 1],
  })

  return {
    'POST v1/api/inquiry/list': (call) => {
      const { academic_year_id, section_id, class_id, status, start_date, end_date } = call.body
      const all = narrow(visibleTo(call), { academic_year_id }).map((row) => ({ ...row }))
      const rows = during(narrow(all, { section_id, class_id, status }), 'create_at', start_date, end_date)
      // The search runs twice. The first run gets the search text alone, so nothing else in the
      // body affects the counts; the second gets the whole body and gives the rows to show.
      const search = (body: object) => page(rows, { ...call, body }, ['full_name', 'parent_mobile'])
      const found = search({ search: call.body.search }).data
      // The place of a name in `STATUSES`, from 0, is used as its status number, so changing their
      // order would shift the counts.
      const counts = Object.keys(STATUSES).map((name, status) => [name, narrow(found, { status }).length])
      return {
        ...search(call.body),
        recordsTotal: all.length,
        countData: { total: found.length, ...Object.fromEntries(counts) },
      }
    },
    'POST v1/api/inquiry/view/:id': withRight(
      'inquiry',
      'access',
      onInquiry((row) => ({
        status: true,
        data: { ...row, class: { name: row.class }, hostel_requirement: Number(Number(row.inquiry_for) === 3) },
      })),
    ),
    'POST v1/api/inquiry/store': withRight('inquiry', 'create', (call) => {
      const author = school.caller(call)
      const row: Inquiry = {
        id: nextId(inquiries),
        is_visible: 2,
        student_id: '',
        create_at: now(),
        created_by: author.id,
        user_created: { full_name: author.full_name },
      }
      // The branch stands after the body, so the one from `branchOf` wins over what was sent.
      write(row, { ...call.body, branch_id: school.branchOf(call) })
      inquiries.unshift(row)
      // `row.branch_id` is filled in by `write`, so this can't move above it. An author who is an
      // administrator is left out of the notice.
      const admins = narrow(school.staff, { role_id: 1, branch_ids: row.branch_id })
      school.notify(
        admins.filter((admin) => admin !== author),
        'Dynamic inquiry form',
      )
      return done('Inquiry added')
    }),
    'POST v1/api/inquiry/update/:id': withRight(
      'inquiry',
      'update',
      onInquiry((row, { body }) => {
        write(row, body)
        return done('Inquiry updated')
      }),
    ),
    'DELETE v1/api/inquiry/delete/:id': withRight(
      'inquiry',
      'delete',
      onInquiry((row) => {
        remove(inquiries, row)
        // Follow-ups go with their inquiry, while its entries in `statusLog` stay.
        for (const followUp of narrow(followUps, { inquiry_id: row.id })) remove(followUps, followUp)
        return done('Inquiry deleted')
      }),
    ),
    'POST v1/api/inquiry/update-inquiry-status/:id': withRight(
      'inquiry_status',
      'access',
      onInquiry((row, call) => {
        const { status, reason_for_rejection, date_for_rejection } = call.body
        // The user is recorded only along with a reason. Without one, undefined is written over
        // the old reason, date and user, so a later status doesn't carry an earlier rejection.
        const inquiry_user = reason_for_rejection && { full_name: school.caller(call).full_name }
        write(row, { status, reason_for_rejection, date_for_rejection, inquiry_user })
        return done('Inquiry status updated')
      }),
    ),
    'POST v1/api/inquiry/inquiry-permission/:id': onInquiry((row, call) => {
      // The right is checked inside `onInquiry`, so an inquiry the caller can't see gives not
      // found first. A missing right gets an answer with its own code here, not `DENIED`.
      if (!school.may(call, 'inquiry_inquiry', 'update')) return { status: false, code: 403 }
      // Set directly and not through `write`, so `update_at` doesn't change. The value 1 hides the
      // inquiry from everybody but its maker.
      row.is_visible = call.body.is_visible
      return done('Visibility updated')
    }),
    'POST v1/api/inquiry/send-message': withRight('inquiry', 'access', () => done('Message sent')),
    'POST api/sendinquirysms': () => done('Message sent'),
    'POST v1/api/inquiry/field-visible/:branch': ({ params }) => {
      const rules = FIELDS.split(' ').map((field) => [
        field,
        { is_visible: 1, required: Number(field === 'parent_name') },
      ])
      // `params.branch` is text from the URL, hence the comparison with '2'. That branch gets no
      // field rules at all; for the others each field is visible and only `parent_name` is
      // required.
      return { data: params.branch === '2' ? {} : { format_data_details: Object.fromEntries(rules) } }
    },
    'GET v1/api/get-sms-template': () => [
      { template: 'Dear {parent_name}, thank you for your interest in {class_name}.' },
    ],

    'POST v1/api/inquiry/follow-up/list': (call) => {
      const { inquiry_id, type, start_date, end_date } = call.body
      const rows = narrow(followUps, { inquiry_id, type }).map((row) => ({ ...row }))
      return page(during(rows, 'date', start_date, end_date), call)
    },
    'POST v1/api/inquiry/follow-up/store': withRight('follow_up', 'create', (call) => {
      followUps.unshift({ ...followUpOf(call.body), id: nextId(followUps), user_name: school.caller(call).full_name })
      return done('Follow-up added')
    }),
    'POST v1/api/inquiry/follow-up/update/:id': withRight('follow_up', 'update', ({ params, body }) => {
      const row = byId(followUps, params.id)
      if (!row) return NOT_FOUND
      // `followUpOf` gives neither `id` nor `user_name`, so the follow-up keeps the name of the
      // person who first wrote it.
      Object.assign(row, followUpOf(body))
      return done('Follow-up updated')
    }),
    'DELETE v1/api/inquiry/follow-up/delete/:id': withRight('follow_up', 'delete', ({ params }) => {
      const row = byId(followUps, params.id)
      if (!row) return NOT_FOUND
      remove(followUps, row)
      return done('Follow-up deleted')
    }),

    'POST v1/api/inquiry/export-inquiry-details': withRight('inquiry', 'download', ({ body }) =>
      paper('Inquiries', narrow(inquiries, { id: body.inquiryIds }), {
        full_name: 'Child',
        class: 'Class',
        parent_mobile: 'Phone',
        status_name: 'Status',
      }),
    ),
    'POST v1/api/inquiry/export-inquiry-status-log': withRight('inquiry_status', 'download', ({ body }) =>
      paper('Status of inquiries', narrow(statusLog, { id: body.ids }), {
        full_name: 'Child',
        status_name: 'Status',
        update_at: 'Since',
      }),
    ),
    'POST v1/api/inquiry/follow-up/export-followup-inquiry': withRight('follow_up', 'download', ({ body }) => {
      const { inquiryIds, followUpIds, follow_up_type } = body
      // The body's `follow_up_type` is matched with the number in `type`, not with the row's own
      // `follow_up_type`, which holds the label.
      const rows = narrow(followUps, { inquiry_id: inquiryIds, id: followUpIds, type: follow_up_type }).map((row) => ({
        ...row,
        child: byId(inquiries, row.inquiry_id)?.full_name,
      }))
      return paper('Follow-ups', rows, {
        child: 'Child',
        date: 'Date',
        follow_up_type: 'By',
        message: 'Message',
        user_name: 'Staff',
      })
    }),
  }
}
