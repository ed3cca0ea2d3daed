/*
 * Lists the results of past exams, one card of cells for each. The rows come ready from the reply,
 * so the card only fills gaps and formats dates.
 */
import { useOnlineExamResultListMutation, type OnlineExamResultRow } from '@/api/endpoints/onlineExams'
import { capitalised } from '@/base/format'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { dateOrDash } from '../examTimes'
import { ResultCells, verdictCell } from './ResultCells'

const TIME = 'hh : mm A'

export default function OnlineExamResultList() {
  // The body stays undefined while no branch id is known, so no request body with an empty id is
  // built.
  const branch_id = useAuthState().user?.branch_id
  const call = useOnlineExamResultListMutation()
  const list = useWholeList({ call, body: branch_id ? { branch_id } : undefined, read: (reply) => reply.data })
  return <ListScreen title="online_exam_res" list={list} card={OnlineExamResultCard} empty="online_Exam_res_for_you" />
}

function OnlineExamResultCard({ row }: { row: OnlineExamResultRow }) {
  const { DT_FORMAT } = useAccess()
  // `|| 0` shows null, undefined or an empty string as 0. Only 'pass' and 'Pass' give the cheerful
  // verdict; any other text, or none, gets the other one. `start_time` feeds two cells, once as a
  // date in the user's format and once as a time.
  return (
    <ResultCells
      heading={`📚 ${row.exam_name ?? ''}`}
      cells={[
        ['✨ Total Question', row.total_question],
        ['✅ Correct Answers', row.correct_answer || 0],
        ['❌ Wrong Answers', row.wrong_answer || 0],
        ['📝 Total Marks', row.total_marks || 0],
        ['🏆 Obtain Marks', row.obtain_marks || 0],
        ['👎 Negative Marks', row.negative_marks || 0],
        ['🌟 Final Marks', row.final_marks || 0],
        ['📖 Subject', row.subject],
        verdictCell(row.result === 'pass' || row.result === 'Pass', capitalised(row.result)),
        ['🗓️ Exam Date', dateOrDash(row.start_time, DT_FORMAT)],
        ['⏰ Start Time', dateOrDash(row.start_time, TIME)],
        ['⏰ End Time', dateOrDash(row.end_time, TIME)],
      ]}
    />
  )
}
