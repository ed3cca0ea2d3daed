/*
 * Shows what a student should know before an exam, and lets them start it only while it is
 * running. The times come with the route, so the phase is known before the exam's details have
 * loaded. The phase decides the wish and the button's label, and the press checks the clock once
 * more before it opens the questions.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useReducer } from 'react'
import { ScrollView, View } from 'react-native'
import { useGetOnlineExamDetailsMutation } from '@/api/endpoints/onlineExams'
import { useLoad } from '@/api/useLoad'
import type { IconName } from '@/base/icons'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { useHeader } from '@/ui/hooks/useHeader'
import { SaveBar } from '@/ui/lists/SaveBar'
import { TryAgain } from '@/ui/lists/TryAgain'
import { examPhase } from '../examTimes'

const RULES = ['must_complete_in_one_session', 'answer_will_save', 'color_indicates'] as const
/**
 * One line for each phase that `examPhase` tells apart; the keys must match its values.
 */
const WISHES = { before: 'exam_is_not_started', inside: 'all_the_best', over: 'exam_over' } as const

type Props = StaticScreenProps<{ id: Id; start_time: string; end_time: string }>

export default function OnlineExamDetails({ route }: Props) {
  const { id, start_time, end_time } = route.params
  const styles = useOnlineExamDetailsStyle()
  const say = useSay()
  const navigation = useNavigation()
  const { userId } = useAuthState()
  useHeader('exam_details')
  // The page is drawn before the reply arrives, so everything below reads `exam` as possibly
  // undefined.
  const details = useLoad(useGetOnlineExamDetailsMutation(), { id }, { clearOn: userId })
  const exam = details.data?.data?.exam
  // The count itself is never read. Raising it forces a new draw, and that is what works out
  // `phase` again, as the passing of time alone changes no state.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  // Holds for the moment of drawing. If there is no phase, the wish falls back to the one for a
  // running exam, but the button starts only on exactly 'inside'.
  const phase = examPhase(start_time, end_time)

  // Say the exam ends at 11:00 and the page was drawn at 10:59. A press at 11:01 finds `phase`
  // still 'inside' but the clock past the end, so the page is drawn again with the exam over and a
  // button to go back. The next press then leaves.
  function gotoQuestion() {
    // Ignores a second press while another screen is already taking over, which could otherwise go
    // back twice.
    if (!navigation.isFocused()) return
    // Follows the phase that was drawn, so the press does what the label promised.
    if (phase !== 'inside') navigation.goBack()
    // The exam may have ended since the screen was drawn, and a late start would record an empty one.
    else if (examPhase(start_time, end_time) !== 'inside') drawAgain()
    else navigation.navigate(ROUTES.studentOnlineExamQuestionList, { id })
  }

  // A value that hasn't loaded yet leaves its line blank while the icon and caption stay in place.
  const fact = (icon: IconName, value: string | number | undefined, caption: Words) => (
    <View style={styles.fact}>
      <View style={styles.badge}>
        <AppIcon name={icon} color={COLORS.white} />
      </View>
      <View style={styles.fill}>
        <AppText size={15} fontWeight="semiBold" color={COLORS.primary}>
          {value}
        </AppText>
        <AppText size={13} color={COLORS.muted}>
          {say(caption)}
        </AppText>
      </View>
    </View>
  )

  // A failed load puts the retry above the text instead of replacing the page, so the rules and
  // the button remain.
  return (
    <View style={styles.page}>
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        {details.failed && <TryAgain load={details} />}
        <View>
          <AppText size={18} fontWeight="semiBold" textTransform="capitalize">
            {exam?.exam_name}
          </AppText>
          <AppText size={13} color={COLORS.muted} textTransform="capitalize">
            {exam?.description}
          </AppText>
        </View>
        {fact('listSolidIcon', exam?.total_question, 'multi_choice_que')}
        {fact('clockrRegularIcon', `${exam?.exam_duration ?? ''} Mins`, 'total_time')}
        {fact('book', exam?.subject?.name, 'subject')}
        <AppText size={16} fontWeight="semiBold">
          {say('before_start')}
        </AppText>
        {RULES.map((rule) => (
          <AppText key={rule} size={13} color={COLORS.label}>{`● ${say(rule)}`}</AppText>
        ))}
        <AppText size={16} fontWeight="semiBold" color={COLORS.primary} textTransform="uppercase" style={styles.wish}>
          {say(WISHES[phase ?? 'inside'])}
        </AppText>
      </ScrollView>
      <SaveBar buttons={[{ label: phase === 'inside' ? 'start' : 'go_back', onPress: gotoQuestion }]} />
    </View>
  )
}

const useOnlineExamDetailsStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  fill: { flex: 1 },
  content: { padding: 16, gap: 14 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightPrimary,
  },
  wish: { textAlign: 'center' },
}))
