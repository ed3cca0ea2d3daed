/*
 * Shows one exam without any means to change it: a head card with name, type and dates, then a
 * card for each subject. A single reply feeds both the head and the list. Results pass two gates,
 * since the route parameter has to allow them for the whole screen and each subject must have its
 * own result published.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetExamDetailsByIdMutation, type ExamDetailSubject } from '@/api/endpoints/exams'
import { showDate, timeRange } from '@/base/dates'
import { isSet } from '@/base/format'
import type { FromNotification } from '@/base/notificationRoutes'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { Card } from '@/ui/cards/Card'
import { InfoCard } from '@/ui/cards/InfoCard'
import { LabelRows } from '@/ui/cards/LabelRows'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { isBlank, markRows, takesGrade, takesMark } from '../facts'

type Params = { examId?: Id; exam_marks_enable_for_student?: Id } & FromNotification

export default function StudentExamDetails({ route }: StaticScreenProps<Params | undefined>) {
  // The route may come without params, and the empty object keeps the destructuring from throwing.
  // The examId is then undefined and no request body is built.
  const { examId, exam_marks_enable_for_student } = route.params ?? {}
  const place = usePlace()
  const { DT_FORMAT } = useAccess()
  const list = useWholeList({
    call: useGetExamDetailsByIdMutation(),
    body: examId ? { examId, ...place } : undefined,
    read: (reply) => reply.data?.subjects,
    idOf: (subject) => subject.subject_id,
  })
  // Undefined until the reply arrives, so the head card is drawn with its labels first and gets
  // its values later.
  const exam = list.reply?.data

  return (
    <ListScreen
      title="exam.view_exams"
      top={
        <Card>
          <LabelRows
            rows={[
              ['exam_name', exam?.exam_name],
              ['exam.exam_type', exam?.exam_type_name],
              ['exam.exam_start_date', showDate(exam?.start_date, DT_FORMAT)],
              ['exam.exam_end_date', showDate(exam?.end_date, DT_FORMAT)],
            ]}
          />
        </Card>
      }
      list={list}
      card={SubjectCard}
      on={{ showsMarks: isSet(exam_marks_enable_for_student) }}
      empty="exams"
    />
  )
}

function SubjectCard({ row, index, showsMarks }: CardProps<ExamDetailSubject, { showsMarks: boolean }>) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  const isMark = takesMark(row.exam_marking_type)
  // A subject that takes marks shows the mark even if it takes a grade too. The grade is read only
  // when no mark is taken. A subject without a result leaves the value undefined.
  const value = isMark ? row.result?.mark : row.result?.grade
  // A mark of 42 appears as the translated label followed by 42, while the exact text Absent
  // stands alone, because a label for obtained marks would make no sense before it. When a
  // condition fails, the badge is false instead of an element.
  const obtained = showsMarks && isSet(row.is_result_published) && !isBlank(value) && (
    <AppText size={13} fontWeight="semiBold" color={COLORS.black} style={{ textAlign: 'right' }}>
      {value === 'Absent' ? value : `${say(isMark ? 'obtain_marks2' : 'obtain_grade')}${value}`}
    </AppText>
  )
  // The grade and syllabus entries become a falsy value instead of a label pair when the subject
  // takes no grade, has no grade name or has no topic. The rows from markRows sit between the exam
  // time and these two.
  return (
    <Enter index={index} duration={800}>
      <InfoCard
        title={row.subject_name}
        badge={obtained}
        rows={[
          ['online_exams.exam_date', showDate(row.start_date, DT_FORMAT)],
          ['exam_time', timeRange(row.start_time, row.end_time)],
          ...markRows(row),
          takesGrade(row.exam_marking_type) && row.grade_name && ['grade', row.grade_name],
          row.exam_topic && ['syllabus', row.exam_topic],
        ]}
      />
    </Enter>
  )
}
