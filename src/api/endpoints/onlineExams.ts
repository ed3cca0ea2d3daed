/*
 * Registers the requests for multiple-choice exams, for students sitting them and for uploaded
 * exam papers, and hands out their hooks. Staff exam changes go to paths under `mcq/api`, built
 * from the branch, an action and sometimes an exam id. Several endpoints pass the reply through a
 * `read` function that renames fields or flattens nested groups, so screens see a different shape
 * from the one the server sent. The paper endpoints are linked by the `ExamList` tag: uploading or
 * deleting a paper renews the two queries that carry it.
 */
import type { Id } from '@/base/people'
import type { DataTablesQuery, DataTablesReply } from '../paged'
import {
  mapRows,
  type Base64Upload,
  type BranchYearScope,
  type Figure,
  type Named,
  type Option,
  type ServerReply,
} from '../replies'
import { mutation, OLD_STAFF, query, rootApi } from '../rootApi'

/**
 * The staff rows, the full exam and the student rows all build on these fields, so a change here
 * reaches all three.
 */
type ExamHead = {
  id: Id
  exam_name: string
  description?: string | null
  start_time: string
  end_time: string
  /** The duration is in minutes. */
  exam_duration?: Figure
  result_date?: string | null
  negative_mark?: Figure | null
}
export type McqExamRow = ExamHead & { class?: string; subject?: string }
/**
 * By default a question is just an id and its marks. `getOnlineExamDetails` puts in
 * `McqExamQuestion` instead, which adds the text, the options and the student's answer.
 */
export type McqExam<Question = { id: Id; marks: Figure }> = ExamHead & {
  subject?: { id?: Id; name?: string; classes_id?: Id; class?: { name: string } }
  batches?: { id: Id }[]
  chapters?: { id: Id; questions_count?: Figure }[]
  questions?: Question[]
  question_type?: 'manual' | 'random'
  /** With 0 the result shows at once, and with 1 on `result_date`. */
  result_type?: Figure
  total_question?: number
  total_mark?: Figure
  passing_mark?: Figure
  branch_id?: Id
}
/**
 * The field names differ from those of a stored exam, such as `examName` against `exam_name`, so a
 * form that edits an `McqExam` has to map them across.
 */
export type OnlineExamPayload = {
  batchs: Id[]
  subject: Id
  examName: string
  description: string
  chapters: Id[]
  startTime: string
  endTime: string
  examDuration: number
  questionType: 'manual' | 'random'
  resultType: number
  resultDate: string
  branch_id?: Id
  academicYear?: Id
  passingMarks?: number
  totalMarks?: number
  totalQuestion?: number
  /**
   * The list is required for both question types, so a random exam has to pass one too, even if it
   * is empty.
   */
  selectedQuestions: Id[]
  random?: number
  negativeMarks?: number
}
/** The chapters and questions of a stored exam come without their names. */
export type McqChapter = { id: Id; name?: string; questions_count?: Figure }
export type McqQuestion = { id: Id; name?: string; marks: Figure }

/** A truthy `result` means that the student has finished the exam. */
export type StudentExamRow = ExamHead & { result?: unknown }
export type McqExamQuestion = {
  id: Id
  question: string
  /**
   * Keep the null entries in place, since `answer` counts positions: an answer of 3 means
   * `options[2]`, and removing an earlier null would shift it.
   */
  options: (string | null)[]
  /** The chosen option is counted from 1. */
  answer?: Figure | null
  visited?: boolean
}
export type ExamAnswer = { id: Id; questionId?: Id; answer?: number | null }
export type StudentExamResult = Partial<
  Record<
    'obtain_marks' | 'negative_marks' | 'final_marks' | 'attempt_question' | 'wrong_answer' | 'correct_answer',
    Figure
  >
>
export type OnlineExamResultRow = StudentExamResult & {
  id: Id
  exam_name: string
  subject?: string
  start_time: string
  end_time: string
  total_question?: number
  total_marks?: Figure
  /** Any value other than "pass" or "Pass" means that the student failed. */
  result?: string
}

export type ExamPaperUpload = BranchYearScope & { examId: Id; batch_ids: Id[]; imagebase64: Base64Upload[] }
/** A batch is listed once for each subject in which it has papers. */
export type PaperBatch = Named & { subjectId: Id; subName: string }
/**
 * `batches` is empty when no paper under the reply matches the subject's name.
 */
export type PaperSection = { subjectName: string; batches: PaperBatch[] }
export type ExamWithPapers = {
  name: string
  exam_question_paper?: { id: Id; question_paper: string; question: string }[]
}

/**
 * Lists and keyed maps both become a list of their values, so `[x]` and `{ 9: x }` each give
 * `[x]`. Null, undefined and `true` give an empty list, which lets callers chain without checks.
 */
const values = (group: unknown) => Object.values<any>(group ?? {})

/** The server nests the papers in groups under each subject, and the same batch may appear in several groups. */
function papersBySubject(reply: any): PaperSection[] | undefined {
  // A reply without `data` gives undefined, while an empty `data` gives an empty list, so the two
  // can be told apart.
  if (!reply?.data) return undefined
  // A map keeps the order of insertion, so batches come out in the order in which they are first
  // met.
  const batches = new Map<string, PaperBatch>()
  // The three steps open the subjects, then the groups, then the papers: `{ Maths: { unit: [p],
  // final: [q] } }` becomes `[p, q]`.
  for (const paper of values(reply.data).flatMap(values).flatMap(values)) {
    for (const batch of values(paper?.batch)) {
      // The batch is spread last, so its own fields win if it already has a `subjectId` or
      // `subName`.
      const row = { subjectId: paper.subject?.id, subName: paper.subject?.name, ...batch }
      // The key joins batch and subject: batch 7 gives `7_1` in subject 1 and `7_2` in subject 2,
      // so it is kept for both.
      const key = `${row.id}_${row.subjectId}`
      // The first row for a key stays and later repeats are skipped.
      if (!batches.has(key)) batches.set(key, row)
    }
  }
  // The headings are the reply's keys, but batches are matched by the subject named in the paper
  // itself. A paper of Art nested under Maths is therefore not listed under Maths, and a subject
  // with no match keeps an empty list.
  return Object.keys(reply.data).map((subjectName) => ({
    subjectName,
    batches: [...batches.values()].filter(({ subName }) => subName === subjectName),
  }))
}

const onlineExamsApi = rootApi.injectEndpoints({
  // Adding and editing share the action `addExam` and differ only by the id at the end: for branch
  // 3 they are `mcq/api/3/addExam` and `mcq/api/3/addExam/9`. `OLD_STAFF` is spread first in these
  // options, so anything written after it takes precedence.
  endpoints: (b) => ({
    showExam: mutation<DataTablesReply<McqExamRow>, DataTablesQuery>(b, 'showExam'),
    listExam: query<ServerReply<McqExam>, { id: Id; branch_id?: Id }>(b, 'listExam', {
      method: 'POST',
      // Although it is sent by POST this is a query, so its reply is cached by argument.
      tail: ({ id }) => [id],
    }),
    addExam: mutation<ServerReply, OnlineExamPayload>(
      b,
      { path: 'mcq/api' },
      { ...OLD_STAFF, tail: ({ branch_id }) => [branch_id, 'addExam'] },
    ),
    editExam: mutation<ServerReply, OnlineExamPayload & { id: Id }>(
      b,
      { path: 'mcq/api' },
      { ...OLD_STAFF, tail: ({ branch_id, id }) => [branch_id, 'addExam', id] },
    ),
    deleteExam: mutation<ServerReply, { id: Id; branch_id?: Id }>(
      b,
      { path: 'mcq/api' },
      { ...OLD_STAFF, tail: ({ branch_id, id }) => [branch_id, 'deleteExam', id] },
    ),
    chapterListBySubject: query<
      { data: { data?: unknown[]; subjectData?: McqChapter[] } },
      { subjectId: Id; branch_id?: Id }
    >(b, 'chapterListBySubject', {
      tail: ({ subjectId }) => [subjectId],
      send: 'nothing',
      tags: ['GetChapter'],
      // The untouched rows stay in `data`, and `subjectData` holds copies whose `name` is taken
      // from `chapter_name`.
      read: (reply) => ({
        data: { data: reply?.data, subjectData: mapRows(reply?.data, (row) => ({ ...row, name: row.chapter_name })) },
      }),
    }),
    getQuestionList: mutation<McqQuestion[], { subjectId: Id | null; chapter: Id[] | null; branchId?: Id }>(
      b,
      { path: 'mcq/api' },
      {
        ...OLD_STAFF,
        method: 'GET',
        tail: ({ branchId }) => [branchId, 'getQuestions'],
        // The questions may come as a list or as a map with other entries such as a status.
        // Entries without a `questionId` are dropped, and `id` is set after the spread so that it
        // replaces any `id` of the row.
        read: (reply) =>
          values(reply)
            .filter((row) => row?.questionId)
            .map((row) => ({ ...row, id: row.questionId, name: row.question })),
      },
    ),

    getOnlineExamList: mutation<
      ServerReply<{ today?: StudentExamRow[]; upcoming?: StudentExamRow[] }>,
      { student_id?: Id }
    >(b, 'getOnlineExamList', { method: 'GET', send: 'nothing' }),
    // The exam and its result each need a fresh reply, so no screen shares this request with the one below it.
    getOnlineExamDetails: mutation<
      ServerReply<{ exam?: McqExam<McqExamQuestion>; student_result?: StudentExamResult | null }>,
      { id: Id }
    >(b, 'getOnlineExamDetails', { method: 'GET', tail: ({ id }) => [id], send: 'nothing' }),
    exam: mutation<ServerReply<Id>, ExamAnswer>(b, 'exam', {
      tail: ({ id }) => [id],
      // The id is already in the path, so it is taken out of the body: `{ id: 12, questionId: 4,
      // answer: 2 }` sends only `questionId` and `answer`.
      body: ({ id, ...answer }) => answer,
    }),
    saveResult: mutation<ServerReply, { data: Id }>(b, 'saveResult', {
      method: 'GET',
      // Despite its name, `data` is an id and travels in the path. Being a mutation, the call goes
      // out each time even though it uses GET.
      tail: ({ data }) => [data],
      send: 'nothing',
    }),
    onlineExamResultList: mutation<ServerReply<OnlineExamResultRow[]>, { branch_id?: Id }>(b, 'onlineExamResultList'),

    examTypeList: query<(Option & { name: string })[] | undefined, BranchYearScope>(b, 'examTypeList', {
      // The option's value is the type's name, not its id.
      read: (reply) => mapRows(reply, (row) => ({ ...row, label: row.name, value: row.name })),
    }),
    examPaperList: query<
      { data?: (Named & Option)[] },
      BranchYearScope & { class_id: Id; batch_id: Id[]; exam_type: string }
    >(b, 'examPaperList', {
      // Empty parts are filtered out before joining, so a paper "Unit 1" of Maths reads "Unit 1 -
      // Maths", and one without a subject reads "Unit 1" with no loose dash.
      read: (reply) => ({
        data: mapRows(reply, (row) => ({
          ...row,
          value: row.id,
          label: [row.name, row.subject?.name].filter(Boolean).join(' - '),
        })),
      }),
    }),
    uploadExamPaper: mutation<ServerReply, ExamPaperUpload>(b, 'uploadExamPaper', {
      // The tag below covers `examPapers` and `examBatchSubject`. `examPaperList` does not carry
      // it, so an upload does not renew that list.
      tail: ({ examId }) => [examId],
      renews: ['ExamList'],
    }),
    examPapers: query<PaperSection[] | undefined, BranchYearScope>(b, 'examPapers', {
      tags: ['ExamList'],
      read: papersBySubject,
    }),
    examBatchSubject: query<ServerReply<ExamWithPapers[]>, BranchYearScope & { batch_id: Id; subject_id: Id }>(
      b,
      'examBatchSubject',
      { tags: ['ExamList'] },
    ),
    deleteExamPaper: mutation<ServerReply, { id: Id }>(b, 'deleteExamPaper', {
      method: 'DELETE',
      tail: ({ id }) => [id],
      send: 'nothing',
      renews: ['ExamList'],
    }),
  }),
})

export default onlineExamsApi
/**
 * `examTypeList` and `examPaperList` have no hook in this list and can be reached through the
 * default export.
 */
export const {
  useShowExamMutation,
  useLazyListExamQuery,
  useAddExamMutation,
  useEditExamMutation,
  useDeleteExamMutation,
  useLazyChapterListBySubjectQuery,
  useGetQuestionListMutation,
  useGetOnlineExamListMutation,
  useGetOnlineExamDetailsMutation,
  useExamMutation,
  useSaveResultMutation,
  useOnlineExamResultListMutation,
  useUploadExamPaperMutation,
  useLazyExamPapersQuery,
  useLazyExamBatchSubjectQuery,
  useDeleteExamPaperMutation,
} = onlineExamsApi
