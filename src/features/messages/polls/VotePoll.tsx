/*
 * Lets a voter answer one poll, or shows the answer they have already given. The question is
 * loaded for the current day, PollOptionList reports each choice, and voteBody checks it and
 * builds the request. After a successful vote the screen turns read-only, then either goes back or
 * opens the result, depending on showResult.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useLazyGetPollQuestionQuery, useSubmitPollVoteMutation } from '@/api/endpoints/messages'
import { useLoad } from '@/api/useLoad'
import { wire } from '@/base/dates'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useScope } from '@/session/scope'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { PollOptionList } from './PollOptionList'
import { storedAnswer, voteBody, type Answer } from './polls'

export default function VotePoll({ route }: StaticScreenProps<{ pollId: Id; showResult?: Id }>) {
  const { pollId } = route.params
  const showsResult = num(route.params.showResult) === 1
  const say = useSay()
  const navigation = useNavigation()
  const scope = useScope()
  // The question is asked for without the academic year, while the full scope is kept because
  // voteBody takes it and drops the year itself.
  const { academic_year_id: _year, ...voter } = scope
  useHeader('vote_poll')

  // The day is fixed when the screen opens, or midnight would reload the question while the user is voting.
  const [date] = useState(() => wire(new Date()))
  const load = useLoad(useLazyGetPollQuestionQuery(), { id: pollId, date, ...voter })
  const question = load.data?.data
  // A choice can still change, whereas a cast answer is one the server has accepted. They are kept
  // apart so that a refused vote leaves the choice in place and open to change.
  const [chosen, setChosen] = useState<Answer>()
  const [cast, setCast] = useState<Answer>()
  const [vote, isVoting] = useAction(useSubmitPollVoteMutation(), {
    // A reply can arrive in good order and still refuse the vote, so the inner status decides and
    // its msg is shown if there is one.
    accept: (reply) => !!reply?.data?.status,
    ok: 'thank_you',
    refused: ({ reply }) => reply?.data?.msg && { text: reply.data.msg },
    back: !showsResult,
  })

  if (!question) return <NoRecordYet load={load} />
  // The cast answer comes first, then the current choice, then what the server holds. The last one
  // also gives an unanswered FREE poll its empty custom answer to start from.
  const answer = cast ?? chosen ?? storedAnswer(question)
  // The loaded question may not yet hold a vote that was just cast, so either sign of an answer
  // locks the screen.
  const isReadOnly = !!(cast || question[0]?.Answer)

  async function handleSubmitVote() {
    const body = voteBody(answer, pollId, scope)
    // A string from voteBody is the key of a message about what is missing, and nothing is sent in
    // that case.
    if (typeof body === 'string') return showToaster(say(body), 'E')
    if (!(await vote(body))) return
    setCast(answer)
    // The voter may have left while the vote was on its way, and the result must not open over
    // another screen.
    if (showsResult && navigation.isFocused())
      navigation.navigate(ROUTES.pollResult, { pollId, pollTitle: question?.Title })
  }

  return (
    <FormPage
      footer={
        !isReadOnly && (
          <AppButton label="vote" labelColor={COLORS.white} isLoading={isVoting} onPress={handleSubmitVote} />
        )
      }
    >
      <AppText size={20} fontWeight="semiBold" color={COLORS.primary}>
        {question.Title}
      </AppText>
      <AppText color={COLORS.muted}>{question.Description}</AppText>
      <PollOptionList question={question} answer={answer} isReadOnly={isReadOnly} selectAnswer={setChosen} />
    </FormPage>
  )
}
