/*
 * Runs an exam from loading its questions to showing the result. Once there are questions,
 * `Sitting` creates a single run that holds the answers, the position and whether time is up. The
 * screen draws that state and hands the run's methods to the timer, the number strip, the question
 * card and the buttons. When the run reports that the result is saved, the navigation stack is
 * rebuilt with the result in place of the exam's screens.
 */
import { CommonActions, useNavigation, type NavigationState, type StaticScreenProps } from '@react-navigation/native'
import { useEffect, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import {
  useExamMutation,
  useGetOnlineExamDetailsMutation,
  useSaveResultMutation,
  type McqExam,
  type McqExamQuestion,
} from '@/api/endpoints/onlineExams'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { say } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { AppButton } from '@/ui/controls/AppButton'
import { Enter } from '@/ui/controls/Enter'
import { TryAgain } from '@/ui/lists/TryAgain'
import { BackChevron } from '../BackChevron'
import { CountdownTimer } from './CountdownTimer'
import { deliveryOf } from './deliveryOf'
import { examRun, isLocked } from './examRun'
import { FinishButton } from './FinishButton'
import { IndexBar } from './IndexBar'
import { QuestionCard } from './QuestionCard'

export default function OnlineExamQuestionList({ route }: StaticScreenProps<{ id: Id }>) {
  const { id } = route.params
  const details = useLoad(useGetOnlineExamDetailsMutation(), { id })
  const exam = details.data?.data?.exam
  // `Sitting` is mounted only with at least one question, which is what lets it read a row at its
  // current index.
  if (exam?.questions?.length) return <Sitting id={id} exam={exam} />
  return <Page>{!details.isLoading && !details.isReloading && <TryAgain load={details} isAlone />}</Page>
}

/**
 * The screens that belong to taking an exam, and so must not remain below the result.
 */
const EXAM_ROUTES: string[] = [
  ROUTES.studentOnlineExam,
  ROUTES.studentOnlineExamDetails,
  ROUTES.studentOnlineExamQuestionList,
]

/** Puts the result right on top of the exam list, so that every way back from it leads there. */
const gotoResult = (id: Id) => (state: NavigationState) => {
  const { routes } = state
  // Only what lies below the question screen is kept; anything above it is dropped too.
  const own = routes.findIndex(({ name }) => name === ROUTES.studentOnlineExamQuestionList)
  // Takes the exam list nearest below the questions. From home, list, details, questions it finds
  // index 1, which leaves home, list, result.
  const list = routes.slice(0, own).findLastIndex(({ name }) => name === ROUTES.studentOnlineExam)
  // Without a list in the stack, as in home, details, questions, the exam's screens are filtered
  // out and a fresh list is added, which again gives home, list, result.
  const below =
    list < 0
      ? [...routes.slice(0, own).filter(({ name }) => !EXAM_ROUTES.includes(name)), { name: ROUTES.studentOnlineExam }]
      : routes.slice(0, list + 1)
  // Carries no `from`, so the result page treats it as coming from the exam. It goes last, which
  // makes `below.length` its index.
  const result = { name: ROUTES.studentOnlineExamResult, params: { id } }
  // The stack keeps its key, or a browser would not take the closed screens out of its history.
  return CommonActions.reset({ ...state, index: below.length, routes: [...below, result] as typeof routes })
}

function Sitting({ id, exam }: { id: Id; exam: McqExam<McqExamQuestion> }) {
  const styles = useOnlineExamQuestionListStyle()
  const navigation = useNavigation()
  const [post] = useExamMutation()
  const [saveResult] = useSaveResultMutation()
  // The initialiser runs once per mount, so a redraw or reloaded details can't replace the run and
  // lose its answers. For the same reason its callbacks keep the `id` and `exam` of the first
  // draw.
  const [run] = useState(() =>
    examRun(exam.questions ?? [], {
      // Adds the exam's id to every answer. Further down, `onSaved` shows a refusal as an error
      // but leads to the result either way.
      post: (answer) => deliveryOf(post({ ...answer, id })),
      save: (data) => deliveryOf(saveResult({ data })),
      tell: (message) => showToaster(message ?? say('something_went_wrong'), 'E'),
      onSaved(refusal) {
        showToaster(refusal ?? 'Exam is Over...', refusal ? 'E' : 'S')
        navigation.dispatch(gotoResult(exam.id ?? id))
      },
    }),
  )
  // React takes whatever `open` returns as the effect's cleanup, so it must return a function or
  // nothing.
  useEffect(() => run.open(), [run])
  const state = run.state.use()
  const { rows, index, wentBack, isTimeUp } = state
  const button = { labelColor: COLORS.white, style: styles.button }

  // The index as key mounts a new card for every question, so the slide plays each time, from the
  // side that `wentBack` picks. "Finish" takes the place of "Next" on the last question and also
  // as soon as time is up: on question 3 of 20 it then appears at once.
  return (
    <Page timer={<CountdownTimer endDateAndTime={exam.end_time} onEnd={run.timeUp} />}>
      <IndexBar data={rows} selectedIndex={index} onItemPress={run.jump} />
      <Enter key={index} by={wentBack ? 'left' : 'right'} duration={250} style={styles.question}>
        <QuestionCard
          row={rows[index]!}
          currentIndex={index}
          totalQuestion={exam.total_question ?? rows.length}
          isLocked={isLocked(state)}
          changeOption={run.choose}
        />
      </Enter>
      <View style={styles.buttons}>
        <AppButton {...button} label={{ text: 'Previous' }} disabled={index === 0} onPress={run.previous} />
        {isTimeUp || index === rows.length - 1 ? (
          <FinishButton {...button} onPress={run.finish} />
        ) : (
          <AppButton {...button} label={{ text: 'Next' }} onPress={run.next} />
        )}
      </View>
    </Page>
  )
}

/**
 * The frame for both the loading state and the exam; the timer is there only during the exam. The
 * focus check on the back button stops a second press from closing another screen.
 */
function Page({ timer, children }: { timer?: ReactNode; children: ReactNode }) {
  const styles = useOnlineExamQuestionListStyle()
  const navigation = useNavigation()
  const { top, bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.head}>
        <BackChevron onPress={() => navigation.isFocused() && navigation.goBack()} />
        {timer}
      </View>
      {children}
    </View>
  )
}

/**
 * Hiding the overflow clips a question that is still sliding in. Two buttons of 44% leave 12% of
 * the row between them.
 */
const useOnlineExamQuestionListStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.white },
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 10 },
  question: { flex: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  button: { width: '44%' },
}))
