/*
 * Lists the message history requested with the signed-in user's id, 20 rows to a page, as cards
 * that fold long texts. `usePagedList` fetches the pages, `ListScreen` draws a `HistoryCard` per
 * row, and the result of `useUnfolded` is handed over through `on`, so a card holds no open state
 * of its own.
 */
import { StyleSheet } from 'react-native'
import { useGetMessageHistoryMutation, type SmsHistoryEntry } from '@/api/endpoints/messages'
import { COLORS } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { Initials } from '@/ui/cards/Initials'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { useUnfolded, type Unfolded } from '@/ui/lists/useUnfolded'
import { SentAt } from './SentAt'

/**
 * A text of exactly 80 characters is shown whole. One of 81 is cut to its first 80, with dots and
 * a link that opens it.
 */
const FOLDS_AT = 80

export default function MessageHistory() {
  const { user, userId, branchId, isStudent } = useAuthState()
  const list = usePagedList({
    call: useGetMessageHistoryMutation(),
    body: { branch_id: user?.branch_id ?? branchId, user_id: userId, user_type: isStudent ? 0 : 1 },
    size: 20,
    page: ({ length, page }) => ({ length, page }),
    read: (reply) => ({ rows: reply?.data ?? [], total: reply?.total }),
  })

  return <ListScreen list={list} card={HistoryCard} on={useUnfolded()} empty={{ text: 'Message History' }} />
}

/**
 * A card is open or folded by its index in the list, not by an id of its row. `massage` may be
 * missing, and the empty text in its place keeps `length` and `slice` from failing.
 */
function HistoryCard({ row, index, unfolded, toggle }: CardProps<SmsHistoryEntry, Unfolded>) {
  const text = row.massage ?? ''
  const isLong = text.length > FOLDS_AT
  const isOpen = unfolded.includes(index)
  return (
    <InfoCard
      lead={<Initials names={[row.name]} />}
      title={<CapitalisedTitle>{row.name}</CapitalisedTitle>}
      subtitle={row.number && `(${row.number})`}
      foot={<SentAt entry={row} />}
    >
      <AppText color={COLORS.label}>{isLong && !isOpen ? `${text.slice(0, FOLDS_AT)} .... ` : text}</AppText>
      {isLong && (
        <Touch hitSlop={10} aria-expanded={isOpen} onPress={() => toggle(index)}>
          <AppText color={COLORS.primary} style={styles.link}>
            {isOpen ? 'Show less' : 'Show more'}
          </AppText>
        </Touch>
      )}
    </InfoCard>
  )
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } })
