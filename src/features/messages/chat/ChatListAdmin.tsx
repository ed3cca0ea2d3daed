/*
 * Lists conversations between two people, for the type of user chosen in a picker. The chosen
 * `kind` selects the request body, hides the empty view at the top, and reaches each `PairCard`
 * through `on`. From there it goes on to the chat screen as a route parameter.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useLazyGetAdminChatUserListQuery, type ChatPair } from '@/api/endpoints/messages'
import { ROUTES } from '@/base/routes'
import { USER_TYPE } from '@/base/tables'
import { usePlace } from '@/session/scope'
import { EmptyView } from '@/ui/controls/EmptyView'
import { useReturn } from '@/ui/hooks/useReturn'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { Picker } from '@/ui/pickers/Picker'
import { cut, SENDER_TYPE, type ChatKind } from './chatRules'
import { ChatRow } from './ChatRow'

export default function ChatListAdmin() {
  const { branch_id } = usePlace()
  const [kind, setKind] = useState<ChatKind>()
  // Until a type is chosen the body is undefined. Choosing "student" gives `type: 3` together with
  // the branch.
  const body = kind && { type: SENDER_TYPE[kind], branch_id }
  const list = useWholeList({
    call: useLazyGetAdminChatUserListQuery(),
    body,
    // A reply that isn't an array counts as an empty list, so the cards get nothing but real rows.
    read: (rows) => (Array.isArray(rows) ? rows : []),
  })
  // The refresh is silent and leaves `kind` alone, so the choice survives a visit to a chat.
  useReturn(() => list.refresh({ isSilent: true }))

  return (
    <ListScreen
      title={{ text: 'View Chat' }}
      filters={
        <Picker
          label={{ text: 'Select Type' }}
          placeholder={{ text: 'Please Select Type' }}
          items={USER_TYPE}
          value={kind}
          onChangeText={setKind}
          style={styles.picker}
        />
      }
      top={!kind && <EmptyView actionName={{ text: 'Chat' }} />}
      list={list}
      card={PairCard}
      on={{ kind }}
      empty={{ text: 'Chat' }}
    />
  )
}

function PairCard({ row, kind }: CardProps<ChatPair, { kind?: ChatKind }>) {
  const { navigate } = useNavigation()
  const { sender, receiver } = row
  // Both names have to share one title, so each is cut to 11 characters: "Alexandra Smith" becomes
  // "Alexandra S..". A missing person gives an empty text instead of an error.
  const name = [sender, receiver].map((person) => cut(person?.full_name, 11, '..')).join(' & ')
  // Both ids come from the pair, not from the signed-in user. `is_branch_access` and
  // `selectedUser` are sent from here but not from the user's own list.
  const open = () =>
    navigate(ROUTES.chat, {
      receiverId: receiver?.id,
      receiverName: receiver?.full_name,
      senderId: sender?.id,
      is_branch_access: 1,
      selectedUser: kind,
    })
  return <ChatRow people={[sender, receiver]} name={name} last={row} at={row.start_date} onPress={open} />
}

const styles = StyleSheet.create({ picker: { marginHorizontal: 16, marginTop: 10 } })
