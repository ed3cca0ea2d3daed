/*
 * Loads one exam with the student's result and shows it as a headline, the exam's facts and, once
 * the result date allows it, the marks. The same page serves two ways in, told apart by `from`:
 * straight after an exam, or from a list. That choice decides both where the way back leads and
 * whether a pass is celebrated. `OnlineExamResult` handles loading and navigation, and `Result`
 * does the drawing.
 */
import { StackActions, useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useGetOnlineExamDetailsMutation, type McqExam, type StudentExamResult } from '@/api/endpoints/onlineExams'
import { useLoad } from '@/api/useLoad'
import { isNotStarted } from '@/base/dates'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { AppText } from '@/ui/controls/AppText'
import { TryAgain } from '@/ui/lists/TryAgain'
import { BackChevron } from '../BackChevron'
import { dateOrDash, splitMinutes } from '../examTimes'
import { ResultCells, verdictCell } from './ResultCells'

export default function OnlineExamResult({ route }: StaticScreenProps<{ id: Id; from?: 'list' | 'exam' }>) {
  // The exam itself opens this page with an id alone, so a missing `from` means that it has just
  // been handed in.
  const { id, from = 'exam' } = route.params
  const styles = useOnlineExamResultStyle()
  const navigation = useNavigation()
  const { top, bottom } = useSafeAreaInsets()
  const details = useLoad(useGetOnlineExamDetailsMutation(), { id })
  const { exam, student_result } = details.data?.data ?? {}

  function handleBack() {
    // A second press while the page is already sliding away would otherwise go back twice.
    if (!navigation.isFocused()) return
    // Returns to the exam list already in the stack and closes whatever lies above it. `merge`
    // keeps the parameters that the list had.
    if (from === 'exam') navigation.dispatch(StackActions.popTo(ROUTES.studentOnlineExam, undefined, { merge: true }))
    else navigation.goBack()
  }

  // The retry appears only when neither a first load nor a reload is running and there is still no
  // exam, so it doesn't flash up while waiting.
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingTop: 10 + top, paddingBottom: 16 + bottom }]}
    >
      <BackChevron onPress={handleBack} />
      {exam ? (
        <Result exam={exam} result={student_result} isFromExam={from === 'exam'} />
      ) : (
        !details.isLoading && !details.isReloading && <TryAgain load={details} isAlone />
      )}
    </ScrollView>
  )
}

type ResultProps = { exam: McqExam<unknown>; result?: StudentExamResult | null; isFromExam: boolean }

function Result({ exam, result, isFromExam }: ResultProps) {
  const styles = useOnlineExamResultStyle()
  const { DT_FORMAT } = useAccess()
  // Until the result is announced, the marks are replaced by a thank-you and a line with the date.
  const isAnnounced = !isNotStarted(exam.result_date)
  // A missing mark becomes NaN, and a comparison with NaN is false, so without a result or a
  // passing mark nobody counts as failed. With `?? 0` an absent result would read as a fail. With
  // a passing mark of 15, a final 12 fails and exactly 15 passes.
  const hasFailed = Number(result?.final_marks ?? NaN) < Number(exam.passing_mark ?? NaN)
  // The check for a result is needed, as `hasFailed` is also false when there is none.
  const isCheered = isFromExam && !!result && !hasFailed
  const { hours, minutes } = splitMinutes(exam.exam_duration)
  const resultDate = dateOrDash(exam.result_date, DT_FORMAT)
  // Separates two kinds of absence: no result at all gives a dash, while a result that lacks this
  // one value gives 0.
  const orZero = (value: number | string | undefined) => (result ? (value ?? 0) : '-')

  return (
    <>
      <AppText size={24} fontWeight="semiBold" color={COLORS.primary} style={styles.centred}>
        {isCheered ? 'Congratulations!' : 'Exam is Over!'}
      </AppText>
      <AppText size={64} style={styles.centred}>
        {isCheered ? '🎉' : '📜'}
      </AppText>
      <AppText size={17} fontWeight="medium" style={styles.centred}>
        {isAnnounced ? `You have scored ${orZero(result?.final_marks)} Marks` : 'Thank you for the Exam'}
      </AppText>
      <ResultCells
        heading="📚 Exam Detail"
        cells={[
          ['🎓 Class', exam.subject?.class?.name],
          ['📖 Subject', exam.subject?.name],
          ['⌛ Duration', `${hours}H : ${minutes}M`],
          ['📖 Chapters', exam.chapters?.length],
          ['✨ Questions', exam.questions?.length],
          ['📝 Total Marks', exam.total_mark],
          ['👍 Passing Marks', exam.passing_mark ?? 0],
          !!exam.result_date && ['⌛ Result Date', resultDate],
        ]}
      />
      {isAnnounced ? (
        <ResultCells
          heading="🎉 Your Result Details"
          cells={[
            ['🏆 Obtained Marks', result ? result.obtain_marks : '-'],
            ['👎 Negative Marks', result ? result.negative_marks : '-'],
            ['🌟 Final Marks', result ? result.final_marks : '-'],
            ['📝 Attempted', orZero(result?.attempt_question)],
            ['❌ Wrong', orZero(result?.wrong_answer)],
            ['✅ Correct', orZero(result?.correct_answer)],
            result ? verdictCell(!hasFailed, hasFailed ? 'Fail' : 'Pass') : ['Result', '-'],
          ]}
        />
      ) : (
        <AppText
          color={COLORS.muted}
          style={styles.centred}
        >{`🏆 Your result will be announce on ${resultDate}`}</AppText>
      )}
    </>
  )
}

const useOnlineExamResultStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  content: { paddingHorizontal: 16, gap: 12 },
  centred: { textAlign: 'center' },
}))
