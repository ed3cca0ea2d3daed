/*
 * Shows the signed-in user's conversations, with a search field that opens from the header. What
 * is typed goes through `useSearch`, and its `wanted` value becomes the body of the request that
 * `useWholeList` makes. `ListScreen` then draws one `ContactCard` per row. The header button and
 * the return to this screen both go through `showSearch`, so the field and its text change
 * together.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useGetChatUserListMutation, type ChatContact } from '@/api/endpoints/messages'
import { ROUTES } from '@/base/routes'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { IconRow } from '@/ui/cards/IconRow'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { Touch } from '@/ui/controls/Touch'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { useReturn } from '@/ui/hooks/useReturn'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useSearch } from '@/ui/lists/useSearch'
import { useWholeList } from '@/ui/lists/useWholeList'
import { ChatRow } from './ChatRow'

export default function ChatList() {
  const navigation = useNavigation()
  const { hasAdminRole } = useAccess()
  const [isSearching, setSearching] = useState(false)
  const { text, setText, wanted } = useSearch({ wait: 300 })
  // `isSilent` follows the search: with no search text the body is silent, and with a text such as
  // "Ira" it isn't.
  const list = useWholeList({
    call: useGetChatUserListMutation(),
    body: { search: wanted, isSilent: !wanted },
    read: (reply) => reply.data,
  })

  // Opening and closing both empty the text, so a hidden field can't leave the list filtered.
  function showSearch(isShown: boolean) {
    setSearching(isShown)
    setText('')
  }
  // The header effect below depends on `toggleSearch`, so a function that was new on each render
  // would set the header options each time.
  const { toggleSearch } = useHandlers({ toggleSearch: () => showSearch(!isSearching) })

  // `wanted` is still the value from before `showSearch` here. If it was "Ira", emptying the text
  // changes the request body. If it was empty already, the body stays as it is, and so the list
  // has to be refreshed by hand.
  useReturn(() => {
    showSearch(false)
    // Clearing a search reloads the whole list by itself.
    if (!wanted) list.refresh()
  })

  // A layout effect sets the title and buttons before the screen is painted. `hasAdminRole` is a
  // dependency, so the View button follows a change of role.
  useLayoutEffect(() => {
    const headerRight = () => (
      <View style={styles.buttons}>
        <IconRow actions={[{ icon: 'searchRegularIcon', label: 'search', onPress: toggleSearch }]} />
        {hasAdminRole && (
          <Touch style={styles.view} onPress={() => navigation.navigate(ROUTES.chatListAdmin)}>
            <AppText fontWeight="bold" color={COLORS.primary}>
              View
            </AppText>
          </Touch>
        )}
      </View>
    )
    navigation.setOptions({ title: 'Messages', headerRight })
  }, [navigation, hasAdminRole, toggleSearch])

  return (
    <ListScreen
      filters={
        isSearching && (
          <AppTextInput
            type="search"
            showIcon
            autoFocus
            label={null}
            placeholder={{ text: 'Search User' }}
            value={text}
            onChangeText={setText}
            style={styles.search}
          />
        )
      }
      list={list}
      card={ContactCard}
      empty={{ text: 'Chat' }}
    />
  )
}

/**
 * A contact's row serves twice: as the one person in the picture and as the holder of the last
 * message. The chat opens with this contact as receiver and the signed-in user as sender.
 */
function ContactCard({ row }: CardProps<ChatContact>) {
  const { navigate } = useNavigation()
  const { userId } = useAuthState()
  const open = () => navigate(ROUTES.chat, { receiverId: row.id, receiverName: row.full_name, senderId: userId })
  return (
    <ChatRow people={[row]} name={row.full_name} last={row} at={row.messaged_at} unread={row.unread} onPress={open} />
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  view: { padding: 10 },
  search: { marginHorizontal: 16, marginTop: 10 },
})
