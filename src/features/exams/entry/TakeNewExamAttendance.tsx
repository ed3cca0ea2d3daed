/*
 * Takes the attendance of one batch for one subject exam. The sitting comes from the card that
 * opened the screen or from the user's choice, and must first be matched to a subject exam id
 * before the roll can load. Cards patch the type of their student, and saving sends the whole roll
 * from the filled store.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useEffect } from 'react'
import {
  useGetStudListForAttendanceMutation,
  useSaveExamAttendanceMutation,
  type ExamAttendanceRow,
  type SubjectExam,
} from '@/api/endpoints/exams'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAction } from '@/ui/hooks/useAction'
import type { List } from '@/ui/lists/list'
import type { CardProps } from '@/ui/lists/PagedList'
import { PresenceCard } from '../PresenceCard'
import { reloadOpeners, type Reloads } from '../reloads'
import { RollPage } from '../RollPage'
import { useRoll } from '../useRoll'
import { headingOf } from './marks'
import { useSitting } from './useSitting'

type Params = Reloads & {
  examId: Id
  singleExamData?: SubjectExam
  isSingleAttendance?: boolean
  hasAttendnace?: boolean
}

export default function TakeNewExamAttendance({ route: { params } }: StaticScreenProps<Params>) {
  const { examId, hasAttendnace: wasTaken } = params
  const single = params.isSingleAttendance ? params.singleExamData : undefined
  const place = usePlace()
  const { can } = useAccess()
  const { exam, chosen, head } = useSitting({ examId, single, note: 'exam.entering_roll_number_is_req_for_attendance' })

  // Attendance covers one subject at a time, so the first id is taken. The assertion relies on a
  // chosen sitting having at least one subject.
  const pair = chosen && { batch_id: chosen.batchId, subject_id: chosen.subjectIds[0]! }
  // The card's own id wins. Otherwise batch and subject must both match: for batch 2 and subject
  // 7, a row with batch 2 and subject 8 is passed over.
  const subject_exam_id =
    single?.exam_id ??
    exam?.batch_wise_exam?.find(
      (row) => sameId(row.batch_id, pair?.batch_id) && sameId(row.subject_id, pair?.subject_id),
    )?.subject_exam_id
  const sitting = pair && subject_exam_id ? { ...place, ...pair, main_exam_id: examId, subject_exam_id } : undefined
  // Text is compared by value in the effect below, whereas the pair is a new object on each render
  // and would repeat the message every time.
  const missingPair = pair && !sitting ? JSON.stringify(pair) : undefined
  useEffect(() => {
    if (missingPair) showToaster(say('exam.subject_exam_not_found'), 'E')
  }, [missingPair])

  // A student without a recorded type starts as 'p', and is saved that way if nobody touches the
  // card.
  const list = useRoll({
    call: useGetStudListForAttendanceMutation(),
    body: sitting && { ...sitting, status: chosen?.status },
    read: (reply) => reply.data?.attendance?.map((row): ExamAttendanceRow => ({ ...row, type: row.type || 'p' })),
    idOf: (row) => row.student_id,
  })
  const [save, isLoading] = useAction(useSaveExamAttendanceMutation(), {
    ok: wasTaken ? 'attendance_update_success' : 'attendance_save_success',
    onDone: () => reloadOpeners(params),
    back: true,
  })
  const record = list.reply?.data
  // Needs the loaded record as well as the sitting. The subject exam id from the record is written
  // after the spread and so replaces the one used for loading.
  const onSave = () =>
    sitting && record && save({ ...sitting, subject_exam_id: record.subject_exam_id, attendance: list.filled.get() })

  // For a pair without a subject exam there is no body to load with, so the list is given as ready
  // instead of in whatever state it is left.
  return (
    <RollPage
      title="exam.exam_attendance"
      top={head}
      list={missingPair ? { ...list, status: 'ready' } : list}
      card={StudentCard}
      on={{ patch: list.patch }}
      empty="students"
      buttons={[
        list.rows.length > 0 && {
          label: wasTaken ? 'update' : 'save',
          disabled: wasTaken && !can('examAttendance', 'has_update'),
          isLoading,
          onPress: onSave,
        },
      ]}
    />
  )
}

/**
 * Changes the type alone and leaves the rest of the student's row as loaded.
 */
function StudentCard({ row, index, patch }: CardProps<ExamAttendanceRow, Pick<List<ExamAttendanceRow>, 'patch'>>) {
  return (
    <PresenceCard
      name={headingOf(row)}
      index={index}
      value={row.type}
      onChange={(type) => patch(row.student_id, { type })}
    />
  )
}
