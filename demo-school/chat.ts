/*
 * Runs the chats of the demo school on one array of messages, kept from oldest to newest. A
 * conversation is never stored as such: it is picked out of the array for a pair of ids, as seen
 * by the first of them. Sending appends, reading marks as seen, and deleting either removes a
 * message or hides it from one person. The contact lists take their last message and unread count
 * from the same array.
 */
import { keepFile, sampleFile } from './files'
import {
  asked,
  byId,
  DENIED,
  done,
  MOMENT,
  nextId,
  NOT_FOUND,
  remove,
  type Call,
  type Routes,
  type School,
} from './routes'

/**
 * hiddenFor holds the ids of the people who no longer see the message; it stays in the array for
 * the other side.
 */
type Message = {
  id: number
  sender_id: number
  receiver_id: number
  message: string
  created_at: string
  status: 'sent' | 'seen'
  reply_id?: number
  message_document?: string
  document_name?: string
  hiddenFor: number[]
}

const [ADMIN, TEACHER, ACCOUNTANT, PUPIL, CLASSMATE] = [11, 12, 15, 1001, 1017]

function makeMessages(school: School): Message[] {
  const file = (document_name: string) => ({ document_name, message_document: sampleFile(school, document_name) })
  // Ids follow from the position, starting at 1, so reply_id: 2 means the second line. A line put
  // in between shifts the ids after it. The lines of each pair must stay in order of time, as the
  // last one is taken for the newest.
  const talk: [from: number, to: number, day: number, text: string, more?: Partial<Message>][] = [
    [ADMIN, PUPIL, -3, 'Good morning. Here is the circular about the fair.'],
    [ADMIN, PUPIL, -3, '', file('Circular about the winter fair.pdf')],
    [PUPIL, ADMIN, -1, 'Thank you, we have read it.', { reply_id: 2 }],
    [PUPIL, ADMIN, -1, '', file('Our stall.png')],
    [ADMIN, PUPIL, 0, 'That looks lovely!', { reply_id: 4 }],
    [PUPIL, ADMIN, 0, 'May we bring a table?', { status: 'sent' }],
    [TEACHER, ADMIN, -1, 'The marks of 1-A are ready.', { status: 'sent' }],
    [TEACHER, ADMIN, -1, '', { ...file('Marks of the first unit test.pdf'), status: 'sent' }],
    [PUPIL, CLASSMATE, -2, 'Which page is the homework on?'],
    [CLASSMATE, PUPIL, -2, 'Page 42.'],
    [TEACHER, ACCOUNTANT, -4, 'Has the bill for the books come?'],
    [ACCOUNTANT, TEACHER, -4, 'Yes, this morning.'],
  ]
  // Today's messages are dated a few seconds after midnight, so they hardly ever lie in the
  // future. The extra fields are spread last and so override the status 'seen'.
  return talk.map(([sender_id, receiver_id, day, message, more], i) => ({
    id: i + 1,
    sender_id,
    receiver_id,
    message,
    created_at: school.day(day, day ? `YYYY-MM-DD 10:${10 + i}:00` : `YYYY-MM-DD 00:00:0${i}`),
    status: 'seen',
    hiddenFor: [],
    ...more,
  }))
}

/** No student shares an id with a staff member in this school, so an id alone identifies a person in a chat. */
export function chat(school: School): Routes {
  const messages = makeMessages(school)
  const personOf = (id: unknown) => byId(school.staff, id) ?? byId(school.students, id)
  const isAdmin = ({ person }: Call) => person!.kind === 'staff' && byId(school.staff, person!.id)?.role_id === 1
  // The order of the ids matters: both directions are found, but only what the first person has
  // hidden is left out.
  const between = (own: number, other: number) =>
    messages.filter(
      ({ sender_id: from, receiver_id: to, hiddenFor }) =>
        !hiddenFor.includes(own) && ((from === own && to === other) || (from === other && to === own)),
    )

  // Who is online is made up from the id: 12 is active, 11 isn't.
  function party(id: number) {
    const person = personOf(id)
    return { id, full_name: person?.name, image: person?.image, gender: person?.gender, currently_active: id % 3 === 0 }
  }
  const lastOf = (last?: Message) => ({
    last_message: last?.message,
    last_message_document: last?.message_document,
    document_name: last?.document_name,
  })

  /** Only an administrator may speak or read for somebody else. */
  const ofPair = (answer: (own: number, other: number, call: Call) => unknown) => (call: Call) => {
    // The sender is the side whose view is used, also when a chat is only read. For an
    // administrator it may be somebody other than the caller.
    const { sender_id, receiver_id } = asked(call)
    return Number(sender_id) === call.person!.id || isAdmin(call)
      ? answer(Number(sender_id), Number(receiver_id), call)
      : DENIED
  }

  return {
    'POST v1/api/chat/get-user-list': (call) => {
      const own = call.person!.id
      const branch = school.branchOf(call)
      const search = String(call.query.search ?? '').toLowerCase()
      // Besides the staff, only the pupils of batch 1 are offered, plus any pupil, of whatever
      // branch or batch, with whom the caller has a visible chat.
      const contacts = [
        ...school.staff.filter(({ branch_ids }) => branch_ids.includes(branch)),
        ...school.students.filter(
          ({ id, branch_id, batch_id }) => (branch_id === branch && batch_id === 1) || between(own, id).length,
        ),
      ]
      const data = contacts
        .filter(({ id, name }) => id !== own && name.toLowerCase().includes(search))
        .map(({ id }) => {
          const talk = between(own, id)
          // Only messages from the other side count as unread, not the caller's own unseen ones.
          const unread = talk.filter(({ sender_id, status }) => sender_id === id && status !== 'seen').length
          return { ...party(id), ...lastOf(talk.at(-1)), messaged_at: talk.at(-1)?.created_at ?? '', unread }
        })
      // The newest chat comes first. Contacts without a chat have an empty time, which sorts below
      // every date and puts them last.
      return { status: true, data: data.sort((one, other) => other.messaged_at.localeCompare(one.messaged_at)) }
    },
    'GET v1/api/chat/admin/get-all-user-list': (call) => {
      if (!isAdmin(call)) return DENIED
      const branch = school.branchOf(call)
      const people: { id: number }[] =
        Number(call.query.type) === 3
          ? school.students.filter(({ branch_id }) => branch_id === branch)
          : school.staff.filter(({ branch_ids }) => branch_ids.includes(branch))
      const pairs = new Map<string, Message>()
      for (const message of messages) {
        // The sort changes the pair in place, so 12 to 1001 and 1001 to 12 give the same key, and
        // the later String(pair) is sorted too. Both people must be in the chosen list, so a chat
        // between a pupil and a staff member is in neither.
        const pair = [message.sender_id, message.receiver_id]
        if (!pairs.has(String(pair.sort())) && pair.every((id) => byId(people, id))) pairs.set(String(pair), message)
      }
      return [...pairs.values()].flatMap(({ sender_id, receiver_id }) => {
        const last = between(sender_id, receiver_id).at(-1)
        return last
          ? [{ sender: party(sender_id), receiver: party(receiver_id), ...lastOf(last), start_date: last.created_at }]
          : []
      })
    },
    'POST v1/api/chat/get': ofPair((own, other, call) => {
      const talk = between(own, other)
      // An administrator who reads for somebody else leaves the status alone, or the sender would
      // see as read what the receiver hasn't opened. It comes before the copies are made, so the
      // reply already shows the new status.
      if (own === call.person!.id) for (const message of talk) if (message.sender_id === other) message.status = 'seen'
      const rows = talk.map(({ hiddenFor: _hidden, ...message }) => {
        const reply = byId(messages, message.reply_id)
        return { ...message, reply, reply_message: reply?.message }
      })
      // Newest first, as the single page of a list of pages. The reversal touches the copies and
      // not the stored order.
      return { status: true, data: [rows.reverse()] }
    }),
    'POST v1/api/chat/send': ofPair((sender_id, receiver_id, { body }) => {
      const receiver = personOf(receiver_id)
      if (!receiver) return NOT_FOUND
      // Appending keeps the array in order of time. An empty or missing reply turns into undefined
      // rather than 0 or NaN.
      messages.push({
        id: nextId(messages),
        sender_id,
        receiver_id,
        message: body.message,
        created_at: school.day(0, MOMENT),
        status: 'sent',
        reply_id: Number(body.reply) || undefined,
        message_document: keepFile(school, body.document),
        document_name: body.document?.name,
        hiddenFor: [],
      })
      school.notify(receiver, 'Chat', { sender_id, sender_name: personOf(sender_id)?.name, receiver_id })
      return done('Message sent')
    }),
    'POST v1/api/chat/delete-for-both-or-me': (call) => {
      const { delete_for, messages_ids } = asked(call)
      // Takes one id or a list of them, and skips ids that no longer exist.
      const chosen = [messages_ids].flat().flatMap((id) => byId(messages, id) ?? [])
      // A single message of somebody else refuses the whole request before anything is deleted.
      if (!isAdmin(call) && chosen.some(({ sender_id }) => sender_id !== call.person!.id)) return DENIED
      for (const message of chosen) {
        // Any number but 0 hides the message from its own sender, even if an administrator asks.
        // Otherwise it is removed for both sides.
        if (Number(delete_for)) message.hiddenFor.push(message.sender_id)
        else remove(messages, message)
      }
      // Replies to a removed message lose their reference, so none points at a message that is
      // gone.
      for (const message of messages) if (!byId(messages, message.reply_id)) message.reply_id = undefined
      return done('Message deleted')
    },
    'POST v1/api/chat/delete': ofPair((own, other) => {
      // The other side keeps the chat. Messages that are already hidden aren't found again, so the
      // id isn't added twice here.
      for (const message of between(own, other)) message.hiddenFor.push(own)
      return { message: 'Chat deleted' }
    }),
  }
}
