/*
 * Polls are kept in memory as rows that carry their own options and votes. Routes about a single
 * poll are built by `about`, which finds the poll and checks access before the handler runs, while
 * listing and creating do their own checks. A vote stores the wording of the answer and the voter
 * object itself, and both the results and the check for a second vote rest on that.
 */
import { batches, make, type Staff, type Student } from './people'
import {
  byId,
  DENIED,
  done,
  nextId,
  NOT_FOUND,
  page,
  refused,
  remove,
  type Call,
  type Flag,
  type Routes,
  type School,
} from './routes'

const QUESTIONS = [
  ['Where shall the excursion go?', 'Science City', 'The zoo', 'The step well'],
  ['Which sport do you like best?'],
  ['When shall the fair begin?', 'In the morning', 'At noon', 'In the evening'],
]

type Vote = { id: number; voter: Student | Staff; answer: string; type: number; date: string }

/**
 * Staff rows have a `role_id` and student rows don't, which is enough to tell them apart.
 */
const isStaff = (person: Student | Staff): person is Staff => 'role_id' in person

/** Of the sample polls the first has not started, the eleventh ends today, and the later ones are over. */
export function polls(school: School): Routes {
  // Options and votes draw from this one counter, so an id it gives to one is never given to the
  // other.
  let lastId = 0
  // Options that come with an id keep it; new ones get the next number.
  const optionsOf = (rows: { id?: number; ans: string }[]) =>
    rows.map(({ id = ++lastId, ans }) => ({ id, ans, type: 0 }))

  const rows = make(25, (i) => {
    const [title, ...answers] = QUESTIONS[i % 3]!
    const start_date = school.day(i ? 1 - i : 1)
    // Voters are taken from index 5 onwards, so the first five students and the first five staff
    // have no sample votes and can still give one.
    const voters = i < 4 ? [] : [...school.students.slice(5, 8 + (i % 5)), ...school.staff.slice(5, 7)]
    return {
      id: i + 1,
      title: title!,
      description: 'Please give one answer.',
      type: i % 3,
      status: Number(i % 5 !== 4),
      show_result: Number(i % 4 !== 3),
      date: school.day(-i),
      start_date,
      end_date: school.day(10 - i),
      poll_for: 2,
      branch_id: 1,
      batches: batches.map(({ id }) => id),
      options: optionsOf(answers.map((ans) => ({ ans }))),
      votes: voters.map((voter, at): Vote => ({
        id: ++lastId,
        voter,
        answer: answers[at % 2] ?? ['Cricket', 'Kabaddi'][at % 2]!,
        type: Number(!answers.length),
        date: start_date,
      })),
    }
  })
  type Poll = (typeof rows)[number]

  // `poll_for` 0 leaves out staff, 1 leaves out students, and any other value, such as the
  // samples' 2, takes in both. Staff need only share the branch; students must be in one of the
  // batches too.
  const isPutTo = (poll: Poll, person: Student | Staff) =>
    isStaff(person)
      ? poll.poll_for !== 0 && person.branch_ids.includes(poll.branch_id)
      : poll.poll_for !== 1 && person.branch_id === poll.branch_id && poll.batches.includes(person.batch_id)
  // Voters are compared as objects and not by id, so a vote must hold the very object that
  // `school.caller` returns.
  const voteOf = (poll: Poll, call: Call) => poll.votes.find(({ voter }) => voter === school.caller(call))
  const may = (call: Call, flag: Flag) => school.may(call, 'administrator_poll_management', flag)
  // Whoever has the access right sees a poll even when it isn't put to them.
  const sees = (poll: Poll, call: Call) => isPutTo(poll, school.caller(call)) || may(call, 'access')

  /**
   * Builds a route about one poll. With a flag it needs that right, and without one it is open to all who see the poll.
   */
  const about = (flag: Flag | undefined, answer: (poll: Poll, call: Call) => unknown) => (call: Call) => {
    const poll = byId(rows, call.params.id)
    if (!poll) return NOT_FOUND
    return (flag ? may(call, flag) : sees(poll, call)) ? answer(poll, call) : DENIED
  }

  // Copies the form's fields by name, so a request can't overwrite a poll's id, branch or votes
  // when the result is assigned over it. `batches` and `options` must both be lists.
  const typed = (call: Call) => {
    const { title, description, type, status, show_result, date, start_date, end_date, poll_for, batches, options } =
      call.body
    return {
      title,
      description,
      type,
      status,
      show_result,
      date,
      start_date,
      end_date,
      poll_for,
      batches: batches.map(Number),
      options: optionsOf(options),
    }
  }

  return {
    'GET v1/api/poll/list': (call) => {
      const seen = rows.filter((poll) => poll.branch_id === school.branchOf(call) && sees(poll, call))
      const listed = seen.map((poll) => {
        // Votes are taken out of the listing, which tells only how many there are and the id of
        // the caller's own.
        const { votes, options: _options, batches: _batches, ...fields } = poll
        const vote = voteOf(poll, call)
        // The caller's vote goes under the key for their kind. The computed key comes last below,
        // so it replaces one of the two empty lists.
        const side = call.person!.kind === 'staff' ? 'user_answers' : 'student_answers'
        return {
          ...fields,
          total_votes: votes.length,
          user_answers: [],
          student_answers: [],
          [side]: vote ? [{ id: vote.id }] : [],
        }
      })
      return page(listed, call)
    },
    'POST v1/api/poll/create': (call) => {
      if (!may(call, 'create')) return DENIED
      const poll = { id: nextId(rows), branch_id: school.branchOf(call), votes: [], ...typed(call) }
      // New polls go to the front, in keeping with the samples, which run from newest to oldest.
      rows.unshift(poll)
      const audience = [...school.students, ...school.staff].filter(
        (person) => person !== school.caller(call) && isPutTo(poll, person),
      )
      school.notify(audience, 'Manage Poll')
      return done('Poll created')
    },
    'GET v1/api/poll/edit/:id': about('edit', ({ options, batches, votes: _votes, ...poll }) =>
      done('Poll found', [poll, options, batches.map((batch_id) => ({ pivot: { batch_id } }))]),
    ),
    'PUT v1/api/poll/update/:id': about('update', (poll, call) => {
      // Votes are matched to options by wording, so rewording an option after the fact would lose
      // its votes from the result.
      if (poll.votes.length) return refused('A poll with votes cannot be changed')
      Object.assign(poll, typed(call))
      return done('Poll updated')
    }),
    'POST v1/api/poll/updateStatus/:id': about('update', (poll, { body }) => {
      poll.status = Number(body.status)
      return done('Status updated')
    }),
    'POST v1/api/poll/delete/:id': about('delete', (poll) => {
      remove(rows, poll)
      return { message: 'Poll deleted' }
    }),
    'POST v1/api/poll/question/:id': about(undefined, (poll, call) => {
      const vote = voteOf(poll, call)
      // Before the caller has voted, `Type` is 1 only for a poll of type 1; afterwards it tells
      // whether their vote was in their own words.
      const own = { Type: vote?.type ?? Number(poll.type === 1), Answer: vote?.answer }
      return done('Poll found', {
        Title: poll.title,
        Description: poll.description,
        Type: poll.type,
        Options: poll.options,
        0: own,
      })
    }),
    'POST v1/api/poll/ans/:id': about(undefined, (poll, call) => {
      const { answer, poll_details_id } = call.body
      // The voter's own wording takes precedence over a chosen option. An unknown option id with
      // no wording leaves `text` undefined, which is refused below.
      const text = answer?.ans ?? byId(poll.options, poll_details_id)?.ans
      if (voteOf(poll, call)) return { data: { status: false, msg: 'You have already voted' } }
      if (!text) return { data: { status: false, msg: 'This answer is not offered' } }
      poll.votes.push({
        id: ++lastId,
        voter: school.caller(call),
        answer: text,
        type: answer ? 1 : 0,
        date: school.day(0),
      })
      return { data: { status: true, msg: 'Vote taken' } }
    }),
    'POST v1/api/poll/result/:id': about(undefined, (poll, call) => {
      const { options, votes, type } = poll
      // Dividing by at least 1 gives 0 percent when nobody has voted. Each share is rounded by
      // itself, so three options with one vote each show 33, 33 and 33.
      const share = (wording: string, { length }: Vote[]) => ({
        [wording]: length,
        percentage: Math.round((length * 100) / (votes.length || 1)),
      })
      // Votes in the voter's own words are left out here even if they match an option; they count
      // under `Custom`.
      const shares = options.map(({ ans }) =>
        share(
          ans,
          votes.filter((vote) => !vote.type && vote.answer === ans),
        ),
      )
      if (type !== 0)
        shares.push(
          share(
            'Custom',
            votes.filter((vote) => vote.type),
          ),
        )
      const own = voteOf(poll, call)
      // Spreading the array gives the shares the keys 0, 1, 2 and so on beside `total_votes`.
      return done('Result found', {
        poll_answers: { ...shares, total_votes: votes.length },
        answer: own ? [{ Answer: own.answer }] : [],
      })
    }),
    'PUT v1/api/poll/resultDetail/:id': about('access', ({ votes }) =>
      done(
        'Voters found',
        votes.map(({ voter, ...vote }) => ({ ...vote, user: null, [isStaff(voter) ? 'user' : 'student']: voter.name })),
      ),
    ),
  }
}
