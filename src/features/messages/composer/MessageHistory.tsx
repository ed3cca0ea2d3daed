import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useGetMessageHistoryMutation, type SmsHistoryEntry } from '@/api/endpoints/messages'
import { COLORS } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { Initials } from '../Initials'
import { SentAt } from './SentAt'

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
  const [open, setOpen] = useState<number[]>([])
  const flip = (index: number) =>
    setOpen(open.includes(index) ? open.filter((other) => other !== index) : [...open, index])

  return <ListScreen list={list} card={HistoryCard} on={{ open, flip }} empty={{ text: 'Message History' }} />
}

function HistoryCard({
  row,
  index,
  open,
  flip,
}: CardProps<SmsHistoryEntry, { open: number[]; flip: (index: number) => void }>) {
  const text = row.massage ?? ''
  const isLong = text.length > FOLDS_AT
  const isOpen = open.includes(index)
  return (
    <InfoCard
      lead={<Initials names={[row.name]} />}
      title={
        <AppText size={15} fontWeight="semiBold" color={COLORS.black} textTransform="capitalize">
          {row.name}
        </AppText>
      }
      subtitle={row.number && `(${row.number})`}
      foot={<SentAt entry={row} />}
    >
      <AppText color={COLORS.label}>{isLong && !isOpen ? `${text.slice(0, FOLDS_AT)} .... ` : text}</AppText>
      {isLong && (
        <Touch hitSlop={10} aria-expanded={isOpen} onPress={() => flip(index)}>
          <AppText color={COLORS.primary} style={look.link}>
            {isOpen ? 'Show less' : 'Show more'}
          </AppText>
        </Touch>
      )}
    </InfoCard>
  )
}

const look = StyleSheet.create({ link: { textDecorationLine: 'underline' } })
