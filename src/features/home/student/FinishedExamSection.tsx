/*
 * Lists finished exams as coloured cards with their type, marks and days. `FinishedExamSection`
 * loads them and gives each `FinishedExamCard` its colours by position, not by exam, so they can
 * change with the order. The card tints its badge, button and marks from the one `accent`, and its
 * button opens the details of that exam.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { useDashboardFinishedExamsMutation, type DashboardFinishedExam } from '@/api/endpoints/dashboards'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { listOf } from '../lines'
import { CardText, Tag, AccentLine, Pill } from '../pieces'
import { useSectionLoad } from '../useSectionLoad'
import { CardHead, useCardStyle } from './CardHead'
import { examDays, wholeMarks } from './figures'
import { cardColors, type CardColors } from './palette'
import type { SectionProps } from './slots'
import { StudentSection } from './StudentSection'

export function FinishedExamSection({ refreshCount }: SectionProps) {
  const styles = useFinishedExamSectionStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  const load = useSectionLoad(
    useDashboardFinishedExamsMutation(),
    (place) => ({ ...place, start_date: '', end_date: '' }),
    refreshCount,
  )
  const exams = listOf(load.data?.data)
  return (
    <StudentSection
      heading={{ title: say('finished_exams'), onViewAll: () => navigate(ROUTES.studentExamList) }}
      optional={{ load, isEmpty: !exams.length }}
    >
      <View style={styles.cards}>
        {exams.map((exam, i) => (
          <FinishedExamCard key={i} exam={exam} {...cardColors('exam', i)} />
        ))}
      </View>
    </StudentSection>
  )
}

function FinishedExamCard({ exam, background, accent }: CardColors & { exam: DashboardFinishedExam }) {
  const { DT_FORMAT } = useAccess()
  const styles = useFinishedExamSectionStyle()
  const { card } = useCardStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  const { id, exam_name, marks, exam_marks_enable_for_student } = exam
  // Made ahead for the `right` slot of `CardHead`. Its spoken label adds the exam's name, as the
  // visible text is the same on each card. `exam_marks_enable_for_student` goes along as a route
  // parameter and changes nothing on the card itself.
  const result = (
    <Pill
      label="view_result"
      aria-label={`${say('view_result')}: ${exam_name ?? ''}`}
      fill={addAlphaToHex(accent, 0.9)}
      style={styles.result}
      onPress={() => navigate(ROUTES.studentExamDetails, { examId: id, exam_marks_enable_for_student })}
    />
  )
  // The marks are the passing mark over the total, such as 33/100, not the student's own score; an
  // exam without `marks` has no such line. The explicit space after the colon is needed because
  // JSX drops one at a line's end.
  return (
    <View style={[card, { backgroundColor: background }]}>
      <CardHead name={exam_name} accent={accent} right={result}>
        <CardText>{exam.exam_type?.name}</CardText>
      </CardHead>
      {!!marks && (
        <Tag fill={addAlphaToHex(accent, 0.2)} size={14} box={styles.marks}>
          {say('marks')} :{' '}
          <CardText fontWeight="semiBold" color={accent}>
            {wholeMarks(marks.passing_mark)}/{wholeMarks(marks.total_mark)}
          </CardText>
        </Tag>
      )}
      <AccentLine icon="calendarRegularIcon" accent={accent} text={examDays(exam, DT_FORMAT, say('to'))} />
    </View>
  )
}

/**
 * In the row of `CardHead`, `flex-start` keeps the button from stretching to the full height; in
 * the card's column, `center` keeps the marks tag from stretching to the full width.
 */
const useFinishedExamSectionStyle = makeStyle(() => ({
  cards: { gap: 14 },
  result: { alignSelf: 'flex-start', minHeight: 34, borderRadius: 8 },
  marks: { alignSelf: 'center' },
}))
