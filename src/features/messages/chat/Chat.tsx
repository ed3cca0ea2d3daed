/*
 * Shows one conversation and lets the user write, quote and delete in it. Chat first settles the
 * two sides from the route params, the session and the user's role, and looks up a missing name
 * among the contacts. Conversation then loads the messages and puts those just posted in front of
 * them. After a change or a failed attempt it asks the server again, mostly without a spinner, and
 * the posted messages fill the gap until the reply.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useEffect, useEffectEvent, useMemo, useReducer, useRef, useState } from 'react'
import { ActivityIndicator, FlatList, View } from 'react-native'
import { isNotRefused } from '@/api/call'
import {
  useDeleteChatMutation,
  useDeleteSingleMessageMutation,
  useGetChatMessagesMutation,
  useGetChatUserListMutation,
  useSendChatMessagesMutation,
} from '@/api/endpoints/messages'
import { tellRefusal } from '@/api/tellRefusal'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { COLORS } from '@/base/theme'
import { AboveKeyboard } from '@/device/AboveKeyboard'
import { copyText } from '@/device/clipboard'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { deleteAction } from '@/ui/cards/actions'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { confirm, pickOne } from '@/ui/dialogs/questions'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { useHeader } from '@/ui/hooks/useHeader'
import { useReturn } from '@/ui/hooks/useReturn'
import { TryAgain } from '@/ui/lists/TryAgain'
import { usePosted } from '../usePosted'
import { BubbleComp } from './BubbleComp'
import {
  messageActions,
  SENDER_TYPE,
  toMessages,
  toSent,
  type ChatAttachment,
  type ChatKind,
  type ChatReplyTarget,
  type Message,
} from './chatRules'
import { Composer } from './Composer'
import { useChatStyle } from './useChatStyle'

type Params = {
  receiverId?: Id
  receiverName?: string
  senderId?: Id
  is_branch_access?: Id
  selectedUser?: ChatKind
  /** This is when a notification for the open chat was last tapped. */
  pushedAt?: number
}
type Sides = {
  ownId: Id
  receiverId: Id
  receiverName: string
  is_branch_access: 0 | 1
  type: 1 | 2 | 3
  isReadOnly: boolean
  pushedAt?: number
}

/**
 * This is an ordinary item whose value matches no action, so picking it has the same effect as
 * dismissing the menu.
 */
const CANCEL = { value: 'cancel', label: 'Cancel' }
const askToDelete = (what: string) => confirm({ message: { text: `Are you sure you want to delete this ${what} ?` } })

export default function Chat({ route }: StaticScreenProps<Params | undefined>) {
  const { receiverId, receiverName, senderId, is_branch_access, selectedUser, pushedAt } = route.params ?? {}
  const styles = useChatStyle()
  const { userId, isStudent } = useAuthState()
  const { hasAdminRole } = useAccess()
  // The role and the flag are both needed. In this view the conversation belongs to senderId and
  // not to the user who is looking at it.
  const isAdminView = hasAdminRole && Number(is_branch_access) === 1
  const ownId = isAdminView ? senderId : userId
  // A kind given in the params wins. Otherwise it follows the user: student first, then admin,
  // then faculty.
  const kind = selectedUser ?? (isStudent ? 'student' : hasAdminRole ? 'admin' : 'faculty')

  // A link names nobody, because anyone could have written it. The name then comes from the school's own contacts.
  const isUnnamed = !!receiverId && !receiverName && !isAdminView
  // The contacts are needed only when the name is missing, and undefined stands for having no
  // query.
  const contacts = useLoad(useGetChatUserListMutation(), isUnnamed ? { search: '', isSilent: true } : undefined)
  const contact = contacts.data?.data?.find(({ id }) => sameId(id, receiverId))

  // This must come before the next check, because the contact is still undefined during the load
  // and would pass for an unknown person.
  if (contacts.isLoading || contacts.failed)
    return (
      <View style={styles.middle}>
        {contacts.failed ? <TryAgain load={contacts} /> : <ActivityIndicator color={COLORS.primary} />}
      </View>
    )
  // Both sides are required, and a receiver without a name must also be among the contacts.
  if (!receiverId || !ownId || (isUnnamed && !contact)) return <NoConversation />
  // The key keeps the text, file and quote meant for one person from reaching the next.
  return (
    <Conversation
      key={`${ownId} ${receiverId}`}
      ownId={ownId}
      receiverId={receiverId}
      pushedAt={pushedAt}
      receiverName={receiverName || contact?.full_name || ''}
      is_branch_access={isAdminView ? 1 : 0}
      type={SENDER_TYPE[kind] ?? SENDER_TYPE.admin}
      isReadOnly={hasAdminRole && kind === 'student'}
    />
  )
}

/**
 * As a component of its own this can set the header only when it is shown. Chat couldn't call the
 * hook behind a condition.
 */
function NoConversation() {
  useHeader({ text: 'Chat' })
  return <EmptyView actionName={{ text: 'Chat' }} />
}

function Conversation({ ownId, receiverId, receiverName, is_branch_access, type, isReadOnly, pushedAt }: Sides) {
  const styles = useChatStyle()
  const inset = useBottomInset()
  const { branch_id, academic_year_id } = usePlace()
  // The load and the deletion share these fields, so both address the same two people in the same
  // branch.
  const pair = { branch_id, receiver_id: receiverId, sender_id: ownId }
  // The messages of a deleted chat go at once, even if the school can't be asked again.
  const [deletions, countDeletion] = useReducer((count: number) => count + 1, 0)
  const query = { ...pair, is_branch_access, academic_year_id }
  const load = useLoad(useGetChatMessagesMutation(), query, { clearOn: deletions })
  const lists = load.data?.data
  // The posted messages are tied to the loaded data. While there is none, the deletion count takes
  // its place, so this value changes after a deletion too.
  const [posted, addPosted] = usePosted<Message>(load.data ?? deletions)
  // The list is inverted, so the first item appears at the bottom and the newest must come first.
  // The posted messages are in order of posting and get reversed in a copy, because reverse would
  // change the state itself. Posted 4, 5 before loaded 3, 2, 1 gives 5, 4, 3, 2, 1.
  const messages = useMemo(
    () => [...[...posted].reverse(), ...toMessages(lists ?? [], { ownId, receiverId, receiverName })],
    [posted, lists, ownId, receiverId, receiverName],
  )
  // A message just posted is treated like one in a read-only chat: it can't be swiped, and the
  // menu is told so. The check is by reference, so the list has to hold the very objects from
  // posted.
  const isFixed = (message: Message) => isReadOnly || posted.includes(message)
  const [replyMsg, setReplyMsg] = useState<ChatReplyTarget>()
  const [hasScrolled, setScrolled] = useState(false)
  const scroller = useRef<FlatList>(null)
  const [sendMessage] = useAction(useSendChatMessagesMutation(), { ok: false })
  const [deleteMessage] = useDeleteSingleMessageMutation()
  const [deleteChat] = useAction(useDeleteChatMutation(), { ok: { text: 'Chat Deleted.' }, accept: isNotRefused })

  // Offset 0 is the bottom of the inverted list, where the newest message is.
  function showNewest() {
    load.reload({ isSilent: true })
    scroller.current?.scrollToOffset({ offset: 0 })
  }
  // The effect event reads the current values without being a dependency, so the effect runs for a
  // new pushedAt and not after each render. A later tap on a notification therefore scrolls down
  // again.
  const takePush = useEffectEvent(showNewest)
  useEffect(() => {
    if (pushedAt) takePush()
  }, [pushedAt])
  // The same chat may have been opened again over this one, and written in there.
  useReturn(() => load.reload({ isSilent: true }))

  // Gives true once the message was accepted and false otherwise, so the composer can tell the two
  // apart. The quote is the one chosen when sending began, and without one both of its fields are
  // empty strings.
  async function send(message: string, attachment?: ChatAttachment) {
    const quote = { reply: replyMsg?.id ?? '', reply_to_id: replyMsg?.senderId ?? '' }
    const form = { branch_id, message, receiver_id: receiverId, sender_id: ownId, ...quote }
    if (!(await sendMessage({ ...form, document: attachment ?? '', is_branch_access, type }))) {
      // If only the reply was lost, the message shows now, and nobody sends it again.
      load.reload({ isSilent: true })
      return false
    }
    addPosted(toSent(message, ownId, attachment, replyMsg))
    // The user may have picked another quote while the request ran. Only the quote that was sent
    // is cleared, and a newer one stays.
    setReplyMsg((now) => (now === replyMsg ? undefined : now))
    showNewest()
    return true
  }

  const { handleLongPress } = useHandlers({
    async handleLongPress(message: Message) {
      const action = (await pickOne({ items: [...messageActions(message, receiverId, isFixed(message)), CANCEL] }))
        ?.value
      if (action === 'copy') await copyText(message.text)
      // Copying ends here as well, since it is neither kind of deletion. The question is asked
      // only for 'me' and 'everyone', because the first condition settles the other cases.
      if ((action !== 'me' && action !== 'everyone') || !(await askToDelete('message'))) return
      const outcome = await deleteMessage({ delete_for: action === 'me' ? 1 : 0, messages_ids: [message.id] })
      // A reply without an error can still be a refusal, so both are checked. Only a real deletion
      // drops the quote of that message, which would otherwise point to something that is gone.
      if (outcome.error || !isNotRefused(outcome.data)) tellRefusal(outcome)
      else setReplyMsg((now) => (now?.id === message.id ? undefined : now))
      // This runs after a failure too, so the list shows what the server really holds.
      load.reload({ isSilent: true })
    },
  })

  const [onPressDelete] = useOneAtATime(async () => {
    if (!(await askToDelete('chat'))) return
    // If the deletion fails or is refused, the messages and the quote stay and the list is loaded
    // again. Only a success raises the count, which clears the loaded messages through clearOn.
    if (!(await deleteChat(pair))) return load.reload()
    setReplyMsg(undefined)
    countDeletion()
  })
  useHeader({ text: receiverName }, [!isReadOnly && deleteAction(onPressDelete)])

  // A spinner covers the first load and a reload that isn't silent, and a failure offers a retry.
  // Otherwise this is falsy, and an empty chat shows its hint instead.
  const earlier =
    load.isLoading || load.isReloading ? (
      <ActivityIndicator color={COLORS.primary} />
    ) : (
      load.failed && <TryAgain load={load} />
    )
  // The list appears as soon as there is any message, even one posted before the first load ended.
  // The footer of an inverted list is at its top, so the spinner or the retry stands where the
  // older messages will come.
  return (
    <AboveKeyboard style={styles.page}>
      {messages.length ? (
        <FlatList
          ref={scroller}
          inverted
          data={messages}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <BubbleComp
              message={item}
              onReply={isFixed(item) ? undefined : setReplyMsg}
              onLongPress={handleLongPress}
            />
          )}
          initialNumToRender={15}
          // Until the list is scrolled, it renders fewer old messages ahead, because they would delay the first keys.
          windowSize={hasScrolled ? 7 : 3}
          onScroll={() => setScrolled(true)}
          // A message that was just sent must not look as if it were the first.
          ListFooterComponent={load.data ? undefined : <View>{earlier}</View>}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        />
      ) : (
        <View style={styles.middle}>
          {earlier || <AppText color={COLORS.text}>No messages yet. Start chatting!</AppText>}
        </View>
      )}
      {isReadOnly ? (
        <View style={{ height: inset }} />
      ) : (
        <Composer replyMsg={replyMsg} clearReply={() => setReplyMsg(undefined)} send={send} />
      )}
    </AboveKeyboard>
  )
}
