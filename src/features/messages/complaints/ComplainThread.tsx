/*
 * Shows the comments on one concern, with its details folded above them and a reply box below.
 * Comments and details are loaded separately, so either can fail while the other is shown.
 * Comments posted here are added to the loaded ones, and groupComments sorts the whole into days
 * for an inverted list. The outcome of post goes back to ReplyBox, which returns the text to the
 * box after a failure.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { FlatList, ScrollView, View } from 'react-native'
import {
  useGetComplainCommentListMutation,
  useSendComplainCommentMutation,
  useShowComplainDetailMutation,
  type ComplainComment,
} from '@/api/endpoints/messages'
import { tellRefusal } from '@/api/tellRefusal'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { makeStyle } from '@/base/theme'
import { AboveKeyboard } from '@/device/AboveKeyboard'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { EmptyView } from '@/ui/controls/EmptyView'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Collapsible } from '@/ui/records/Collapsible'
import { DetailsToggle } from '@/ui/records/DetailsToggle'
import { usePosted } from '../usePosted'
import { CommentGroup } from './CommentGroup'
import { ComplainThreadCard } from './ComplainThreadCard'
import { groupComments, toComment } from './complaints'
import { ReplyBox } from './ReplyBox'

/** A reply typed for one concern must not stay in the box when a link leads on to another. */
export default function ComplainThread({ route }: StaticScreenProps<{ complainId: Id }>) {
  // A changed key makes React mount a new Thread, which drops the draft in ReplyBox along with the
  // rest of the state.
  return <Thread key={route.params.complainId} id={route.params.complainId} />
}

function Thread({ id }: { id: Id }) {
  const styles = useComplainThreadStyle()
  const viewer = useAuthState()
  // Both loads and each sent comment carry these fields. Only the load of the comments adds
  // isSilent.
  const query = { id, ...usePlace(), activity_log: 0 as const }
  const comments = useLoad(useGetComplainCommentListMutation(), { ...query, isSilent: true }, { denied: true })
  const details = useLoad(useShowComplainDetailMutation(), query)
  const [sendComment] = useSendComplainCommentMutation()
  const [isOpen, setOpen] = useState(false)
  const scroller = useRef<FlatList>(null)
  const complain = details.data?.data
  const [posted, addPosted] = usePosted<ComplainComment>(comments.data)
  const days = groupComments([...(comments.data?.data ?? []), ...posted], viewer)

  // A refresh asked for by the user goes out with isSilent: false, unlike the first load and the
  // reload after a post.
  function refresh() {
    setOpen(false)
    comments.reload({ isSilent: false })
  }
  useHeader('complain.thread', [{ icon: 'refreshIcon', label: 'refresh', onPress: refresh }])

  function tryAgain() {
    // Details that are already there are kept, while the comments are fetched in either case, so
    // one button serves both failures.
    if (!complain) details.reload()
    refresh()
  }

  async function post(comment: string) {
    const outcome = await sendComment({ comment, ...query })
    // The server can refuse a comment in a reply that has arrived normally, with status false and
    // a message, so the body decides and not just the arrival.
    if (outcome.data?.status) {
      // The comment is added before the reload, so it shows even if that reload fails.
      addPosted(toComment(comment, viewer))
      comments.reload()
      // In an inverted list, offset 0 is the bottom, where the newest day stands.
      scroller.current?.scrollToOffset({ offset: 0 })
      return true
    }
    tellRefusal(outcome)
    // If only the reply was lost, the comment shows now, and nobody sends it again.
    comments.reload()
    return false
  }

  const isLoading = comments.isLoading || details.isLoading
  // This is false once both the concern and the comments are there. Otherwise the button takes its
  // state from the comments, but its reload is replaced by tryAgain, which also covers missing
  // details.
  const failure = (!complain || !comments.data) && <TryAgain load={{ ...comments, reload: tryAgain }} />
  return (
    <AboveKeyboard style={styles.page}>
      {!details.isLoading && (
        <>
          <DetailsToggle isOpen={isOpen} onChange={setOpen} />
          <ScrollView style={styles.details}>
            <Collapsible isOpen={isOpen}>
              {complain ? <ComplainThreadCard complain={complain} /> : <TryAgain load={details} />}
            </Collapsible>
          </ScrollView>
        </>
      )}
      {days.length ? (
        <FlatList
          tabIndex={0}
          ref={scroller}
          inverted
          data={days}
          keyExtractor={({ day }) => day}
          renderItem={({ item }) => <CommentGroup {...item} />}
          // A comment that was just written must not look as if it were the first.
          ListFooterComponent={comments.data || isLoading ? undefined : <View>{failure}</View>}
          keyboardShouldPersistTaps="handled"
          style={styles.comments}
        />
      ) : (
        <View style={styles.blank}>{!isLoading && (failure || <EmptyView actionName={{ text: 'comment' }} />)}</View>
      )}
      <View style={details.isLoading && styles.hidden}>
        <ReplyBox post={post} />
      </View>
    </AboveKeyboard>
  )
}

const useComplainThreadStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  details: { flexGrow: 0, maxHeight: '55%' },
  comments: { flex: 1 },
  blank: { flex: 1, overflow: 'hidden' },
  // The box is hidden rather than unmounted, so that "Try Again" keeps what was typed.
  hidden: { display: 'none' },
}))
