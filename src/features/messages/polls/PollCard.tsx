/*
 * Draws one poll as a card with its title, description, date, phase and the controls that this
 * user gets. The rules for those controls sit in pollActions, and the card turns its flags into
 * buttons. Opening another screen is done here with navigate, while switching and deleting are
 * handed to the list screen through toggle and remove.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { PollRecord } from '@/api/endpoints/messages'
import { showDate } from '@/base/dates'
import { num, withCapitals } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { AppSwitch } from '@/ui/cards/AppSwitch'
import { Badge } from '@/ui/cards/Badge'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import { phaseOf, pollActions } from './polls'

/**
 * ManagePoll supplies both handlers through the on prop of its list, and they receive the whole
 * row because they need its status or title as well as its id.
 */
type On = { toggle: (poll: PollRecord) => void; remove: (poll: PollRecord) => void }

export function PollCard({ row, toggle, remove }: CardProps<PollRecord, On>) {
  const say = useSay()
  const { navigate } = useNavigation()
  const { can, hasAdminRole: isAdmin, DT_FORMAT } = useAccess()
  // The vote flag decides three things at once: whether the title can be pressed, whether the vote
  // button appears, and which tint the phase badge gets.
  const has = pollActions(row, {
    isAdmin,
    mayEdit: can('managePoll', 'has_edit'),
    mayDelete: can('managePoll', 'has_delete'),
  })
  const pollId = row.id

  // The vote screen needs show_result to decide whether a cast vote leads on to the result or back
  // to the list.
  const vote = () => navigate(ROUTES.votePoll, { pollId, showResult: row.show_result })
  // The details screen shows these values straight from its params, so they must be passed in
  // their display form, such as the translated phase.
  const handleShowVotesDetails = () =>
    navigate(ROUTES.pollDetails, {
      pollId,
      displayTitle: withCapitals(row.title),
      totVotes: row.total_votes,
      status: say(phaseOf(row)),
      pollFor: row.poll_for,
    })

  const title = (
    <AppText size={16} fontWeight="semiBold" color={COLORS.primary}>
      {row.title}
    </AppText>
  )
  return (
    <InfoCard
      title={has.vote ? <Touch onPress={vote}>{title}</Touch> : title}
      subtitle={row.description}
      badge={has.toggle && <AppSwitch label="active" value={num(row.status) === 1} onChange={() => toggle(row)} />}
      actions={[
        has.vote && { icon: 'thumbsUp', label: 'vote', onPress: vote },
        has.details && { icon: 'circleInfoSolidIcon', label: 'details', onPress: handleShowVotesDetails },
        has.result && {
          icon: 'squarePollVerticalSolidIcon',
          label: 'result',
          onPress: () => navigate(ROUTES.pollResult, { pollId, pollTitle: row.title }),
        },
        has.edit && editAction(() => navigate(ROUTES.pollForm, { mode: 'edit', pollId })),
        has.remove && deleteAction(() => remove(row)),
      ]}
    >
      <View style={styles.line}>
        <View style={styles.grow}>
          <IconLine icon="calendarRegularIcon" text={showDate(row.date, DT_FORMAT)} />
        </View>
        <Badge label={phaseOf(row)} tint={has.vote ? COLORS.toastSuccess : COLORS.text} />
      </View>
    </InfoCard>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
})
