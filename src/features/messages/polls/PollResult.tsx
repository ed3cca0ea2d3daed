/*
 * Shows how the votes of a poll are shared among its options, with the total and the reader's own
 * answer below. The answers arrive as an object, which resultRows turns into one row per option.
 * The title comes from the route, so it can be read while the figures are still loading.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { View } from 'react-native'
import { useGetPollResultMutation } from '@/api/endpoints/messages'
import { useLoad } from '@/api/useLoad'
import { num, shortened } from '@/base/format'
import type { Id } from '@/base/people'
import { COLORS, makeStyle } from '@/base/theme'
import { useScope } from '@/session/scope'
import { Card } from '@/ui/cards/Card'
import { LabelRows } from '@/ui/cards/LabelRows'
import { AppText } from '@/ui/controls/AppText'
import { FormPage } from '@/ui/forms/FormPage'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { resultRows } from './polls'

export default function PollResult({ route }: StaticScreenProps<{ pollId: Id; pollTitle?: string }>) {
  const { pollId, pollTitle } = route.params
  const styles = usePollResultStyle()
  // The academic year is taken out here, so that the request carries the rest of the scope and the
  // poll id.
  const { academic_year_id: _year, ...reader } = useScope()
  useHeader('poll_result')
  const load = useLoad(useGetPollResultMutation(), { poll_id: pollId, ...reader })
  // Until a reply arrives this is undefined: resultRows then gives no rows, and the retry control
  // waits until neither a load nor a reload is running.
  const result = load.data?.data
  // A reader who has not voted has no entry here, and the row for their own answer is then left
  // out.
  const own = result?.answer?.[0]?.Answer

  return (
    <FormPage style={styles.page}>
      <AppText size={20} fontWeight="semiBold" color={COLORS.primary}>
        {pollTitle}
      </AppText>
      {resultRows(result?.poll_answers).map(({ option, percentage }, index) => (
        <Card key={index} style={styles.row}>
          <View style={[styles.share, { width: `${Math.min(100, num(percentage))}%` }]} />
          <AppText size={15} color={COLORS.black} textTransform="capitalize" style={styles.wording}>
            {option}
          </AppText>
          <AppText size={15} fontWeight="bold" color={COLORS.black} style={styles.figure}>{`${percentage}%`}</AppText>
        </Card>
      ))}
      <View style={styles.divider} />
      {result ? (
        <LabelRows
          rows={[['total_votes', result.poll_answers?.total_votes], own != null && ['your_answer', shortened(own, 30)]]}
        />
      ) : (
        !load.isLoading && !load.isReloading && <TryAgain load={load} />
      )}
    </FormPage>
  )
}

/**
 * The bar lies behind the wording because it is placed absolutely and drawn first. The card drops
 * its padding so that the bar reaches the edges, and hides the overflow so that the bar stays
 * inside the card. Its width stops at 100%, although the figure is printed as received.
 */
const usePollResultStyle = makeStyle(({ colors }) => ({
  page: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', padding: 0, overflow: 'hidden' },
  share: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: colors.inputFocusedBg },
  wording: { flex: 1, margin: 14 },
  figure: { marginRight: 14 },
  divider: { height: 1, marginVertical: 8, backgroundColor: colors.lightGray },
}))
