/*
 * Builds a student's contact details from the student records, and serves text messages from two
 * lists held in memory. Calling messages(school) makes the templates and the sent messages once,
 * and the handlers it returns share them. Sending puts new rows at the front of the sent list; the
 * newer list route reads that list by the caller's id, and the older history route reads it by
 * branch and day.
 */
import { make } from './people'
import { byId, done, MOMENT, nextId, type Routes, type School } from './routes'

const [FATHER, MOTHER] = [1, 2]
const SENTENCE =
  'Dear parents, the school will stay closed on Friday for the winter fair. Classes begin again on Monday at eight.'

/** Gives a student's numbers and guardians. The two children of "family" are siblings, as are the first two of 1-A. */
export function contactsOf(school: School, id: number) {
  const student = byId(school.students, id)!
  // A sibling borrows the other child's id, so both get the same guardians. For 1013 the family is
  // 1002, which gives guardian ids 10021 and 10022, just as for 1002 itself.
  const family = { 1013: 1002, 1016: 1001 }[id] ?? id
  const { middle, last } = byId(school.students, family) ?? student
  const guardian = (reletion: number, guardianFirstName: string, mobileNumber: string | null) => ({
    guardianId: family * 10 + reletion,
    guardianFirstName,
    guardinLastName: last,
    mobileNumber,
    reletion,
  })
  // The values follow from the ids, so repeated calls agree. Batches 1 to 4 get the settings '3',
  // '2', '1' and '0', and batch 5 starts again at '3'. A missing number is null.
  return {
    phoneNumber: student.phone,
    whatsappNumber: id % 5 ? student.phone : null,
    notificationSettings: String(3 - ((student.batch_id - 1) % 4)),
    parentSmsNumber: FATHER,
    parentWhatsappNo: family % 2 ? FATHER : MOTHER,
    guardianDetails: {
      father: guardian(FATHER, middle, `970000${family}`),
      mother: guardian(MOTHER, 'Hetal', family % 4 ? `960000${family}` : null),
    },
  }
}

export function messages(school: School): Routes {
  const templates = [
    { branch: 1, templateName: 'Holiday', template: 'Dear parents, the school is closed tomorrow.' },
    { branch: 1, templateName: 'Fees', template: 'Dear parents, please pay the fees by the 10th.' },
  ]
  const sentAt = (date: string) => ({ date: `${date}.000000`, timezone: 'Asia/Kolkata' })
  // The first 45 messages go to the first staff member and the last three to the first student.
  // Twelve fall on each day and the minutes count down from 59, so the list runs from newest to
  // oldest.
  const sent = make(48, (i) => {
    const person = i < 45 ? school.staff[0]! : school.students[0]!
    return {
      id: i + 1,
      branch: 1,
      to: person.id as number | undefined,
      name: person.name,
      number: person.phone,
      massage: SENTENCE.slice(0, [80, 81, 112, 72][i % 4]),
      messageType: i % 3 ? null : 'whatsapp',
      date: sentAt(school.day(-Math.floor(i / 12), `YYYY-MM-DD 08:${59 - i}:00`)),
      hasFailed: i % 7 === 6,
    }
  })

  return {
    'POST v1/api/text/sms/list': ({ body, person }) => {
      const own = sent.filter(({ to }) => to === person!.id)
      // Pages count from 1: page 2 with length 20 takes rows 20 to 39. The total is counted before
      // the cut.
      return { data: own.slice((body.page - 1) * body.length, body.page * body.length), total: own.length }
    },

    // The routes below belong to the older API.
    'POST api/facultylistsms': (call) => ({
      notificationSettings: ['3', '1', '0'][school.branchOf(call) - 1],
      facultyDetails: school.staff
        .filter(({ branch_ids }) => branch_ids.includes(school.branchOf(call)))
        .map(({ id, first, last, phone }) => ({
          id,
          firstName: first,
          lastName: last,
          phoneNumber: phone,
          whatsupNumber: id % 5 ? phone : null,
        })),
    }),
    'POST api/smstemplatelists': (call) => templates.filter(({ branch }) => branch === school.branchOf(call)),
    'POST api/addsmstemplates': (call) => {
      const { templateName, template } = call.body
      templates.push({ branch: school.branchOf(call), templateName, template })
      return done('Template saved')
    },
    'POST api/sendsms': (call) => {
      // The recipients arrive as a JSON string. Each row is added before the next id is taken, so
      // nextId sees the rows of the same request. Guardian 10012 becomes account 1001.
      for (const { id, name = '', status, mobileNumber, sendVia } of JSON.parse(call.body.SMSSendList))
        sent.unshift({
          id: nextId(sent),
          branch: school.branchOf(call),
          // A guardian reads the history on the child's account.
          to: status === 'P' ? Math.floor(id / 10) : id,
          name,
          number: mobileNumber,
          massage: call.body.message,
          messageType: sendVia === 'whatsapp' ? sendVia : null,
          date: sentAt(school.day(0, MOMENT)),
          hasFailed: false,
        })
      return done('Messages sent')
    },
    'POST api/sms/historys': (call) => {
      const { date, start, limit } = call.body
      // Turns MM-DD-YYYY into YYYY-MM-DD, the way stored dates begin. Text in another form stays
      // as it is.
      const day = String(date).replace(/(\d\d-\d\d)-(\d{4})/, '$2-$1')
      const rows = sent.filter((row) => row.branch === school.branchOf(call) && row.date.date.startsWith(day))
      // Failures are counted over the whole day, before paging, so the three totals don't change
      // from page to page.
      const Failed = rows.filter(({ hasFailed }) => hasFailed).length
      return {
        SmsHistory: rows.slice(start, start + limit),
        TotalSent: rows.length,
        Success: rows.length - Failed,
        Failed,
      }
    },
  }
}
