/*
 * Serves the question papers of written exams: two ways of listing them, uploading and deleting.
 * An exam here is one kind of exam in one subject, and its id joins the exam list to the papers.
 * The handlers share one list of papers, which upload and delete change in place and the listing
 * routes read through the caller's branch. Both changing routes check the caller's role first and
 * the ids next, and touch stored files only after that.
 */
import { dropFile, keepFile, sampleFile } from './files'
import { Upload } from './forms'
import { batches, roles, subjects } from './people'
import {
  asked,
  byId,
  DENIED,
  done,
  narrow,
  nextId,
  NOT_FOUND,
  Refusal,
  remove,
  type Call,
  type Routes,
  type School,
} from './routes'

const PATH = 'v1/api/exam-question-paper'
const TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  heic: 'image/heic',
}

/** Each kind of written exam is held in every subject. */
const written = ['Unit test', 'Mid term', 'Final'].flatMap((name, i) =>
  subjects.map((subject) => ({ id: (i + 1) * 10 + subject.id, name, subject })),
)

/**
 * An exam id is built from the kind and the subject, so 24 is the second kind (20) in the subject
 * with id 4, and 14 is the first kind in that same subject.
 */
function makePapers(school: School) {
  const samples = [
    [14, 1, 'mathematics-unit-test.pdf'],
    [24, 1, 'mathematics-mid-term-question-paper-with-notes.pdf'],
    [15, 1, 'science-unit-test.png'],
    [11, 5, 'english-unit-test.pdf'],
  ] as const
  return samples.map(([exam_id, batch_id, name], i) => ({
    id: i + 1,
    branch_id: 1,
    exam_id: Number(exam_id),
    batch_id: Number(batch_id),
    question_paper: `papers/${name}`,
    question: sampleFile(school, name),
  }))
}

export function questionPapers(school: School): Routes {
  const papers = school.book(makePapers)
  const papersOf = (call: Call) => narrow(papers, { branch_id: school.branchOf(call) })

  // A caller without a role_id is refused, and a role_id that matches no role becomes an empty
  // string, which is not in the list either.
  function mayManage(call: Call) {
    const person = school.caller(call)
    return 'role_id' in person && ['ROLE_ADMIN', 'ROLE_FACULTY'].includes(byId(roles, person.role_id)?.role ?? '')
  }

  return {
    [`GET ${PATH}/list-paper`]: (call: Call) => narrow(written, { name: asked(call).exam_type }),
    [`GET ${PATH}/download-paper-list`]: (call: Call) => {
      const data: Record<string, Record<string, object[]>> = {}
      for (const { exam_id, batch_id } of papersOf(call)) {
        // The assertion holds because upload stores only the id of an exam it has found in this
        // same list.
        const { name, subject } = byId(written, exam_id)!
        const ofSubject = (data[subject.name] ??= {})
        ofSubject[name] = [...(ofSubject[name] ?? []), { subject, batch: [byId(batches, batch_id)] }]
      }
      return { status: true, data }
    },
    [`GET ${PATH}/exam-batch-subject`]: (call: Call) => {
      const { batch_id, subject_id } = asked(call)
      const exams = narrow(written, { subject: subject_id }).map(({ id, name }) => ({
        id,
        name,
        exam_question_paper: narrow(papersOf(call), { exam_id: id, batch_id }),
      }))
      // Exams without a paper for this batch and branch are left out, as a length of 0 counts as
      // false.
      return { status: true, data: exams.filter((exam) => exam.exam_question_paper.length) }
    },
    [`POST ${PATH}/upload-question-paper/:exam`]: (call: Call) => {
      if (!mayManage(call)) return DENIED
      const [exam, batch] = [byId(written, call.params.exam), byId(batches, call.body.batch_ids?.[0])]
      if (!exam || !batch) return NOT_FOUND
      if (!call.body.imagebase64?.length) return new Refusal(422, { message: 'A paper is required.' })
      // These two fields go into each new row and also pick the students to notify, so the notice
      // reaches the batch and branch that the paper was filed under.
      const place = { branch_id: school.branchOf(call), batch_id: batch.id }
      for (const { fileName, imagebase64 } of call.body.imagebase64) {
        // Only the last ending counts, in any letter case: "scan.v2.PDF" gives "pdf". An ending
        // that is not in the table falls back to the general binary type.
        const type = TYPES[fileName.split('.').at(-1).toLowerCase()] ?? 'application/octet-stream'
        const question = keepFile(school, new Upload(fileName, type, Buffer.from(imagebase64, 'base64')))!
        // The id is worked out inside the loop, after the previous push, so several files in one
        // request get different ids.
        papers.push({ id: nextId(papers), ...place, exam_id: exam.id, question_paper: `papers/${fileName}`, question })
      }
      school.notify(narrow(school.students, place), 'Exam Papers')
      return done('Paper uploaded')
    },
    [`DELETE ${PATH}/delete-question-paper/:id`]: (call: Call) => {
      if (!mayManage(call)) return DENIED
      const paper = byId(papers, call.params.id)
      if (!paper) return NOT_FOUND
      dropFile(school, paper.question)
      remove(papers, paper)
      return done('Paper deleted')
    },
  }
}
