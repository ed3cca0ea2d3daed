/*
 * Draws one conversation as a card with pictures, names, a time and the last message. Both chat
 * lists use it: the user's own list passes one person, and the branch list passes a sender and a
 * receiver. What to show is worked out from `last` and `at` first, and the markup then leaves out
 * the parts that have no content.
 */
import { View } from 'react-native'
import type { ChatPair, ChatParty } from '@/api/endpoints/messages'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { RenderFileIcon } from '@/ui/controls/RenderFileIcon'
import { Touch } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { clockTime, dayLabel } from '../moments'
import { chatFileKind, cut } from './chatRules'

type Props = {
  /** The first person's picture is drawn in front. */
  people: ChatParty[]
  name: string
  /**
   * Just these three fields are asked for, so a contact and a pair can both be passed as they are.
   */
  last: Pick<ChatPair, 'last_message' | 'last_message_document' | 'document_name'>
  at?: string | null
  /**
   * The branch list leaves this out. It then counts as 0, and no badge is drawn.
   */
  unread?: number
  onPress: () => void
}

/** Shows who takes part in a conversation, and its last message. */
export function ChatRow({ people, name, last, at, unread = 0, onPress }: Props) {
  const styles = useChatRowStyle()
  const { DT_FORMAT } = useAccess()
  // The label is also a test: when it is exactly "Today", the card shows the clock time instead.
  // The wording that `dayLabel` returns therefore matters here.
  const day = dayLabel(at, DT_FORMAT)
  // A text wins over a document, so `kind` is set just for a message without text. It may also be
  // false, null or undefined, which is why the markup tests `!!kind`.
  const kind = !last.last_message && last.last_message_document && chatFileKind(last.last_message_document)
  // For a document at "x/plan.pdf" this is its name, cut to 22 characters plus "...", while a
  // photo gives the word "image". With neither text nor document, the second line appears just for
  // an unread count.
  const text = kind ? (kind === 'image' ? 'image' : cut(last.document_name, 22, '...')) : last.last_message

  // The pictures are reversed twice. `[sender, receiver]` is drawn receiver first, and
  // `row-reverse` places that one on the right. The sender comes later, so it lies on the left and
  // on top. The name may take as many lines as there are people.
  return (
    <Touch onPress={onPress}>
      <Card style={styles.card}>
        <View style={styles.avatars}>
          {[...people].reverse().map((person, index) => (
            <View key={index} style={index > 0 && styles.inFront}>
              <UserAvatar
                uri={person?.image}
                gender={person?.gender}
                isActive={!!person?.currently_active}
                width={55}
                height={55}
              />
            </View>
          ))}
        </View>
        <View style={styles.grow}>
          <View style={styles.line}>
            <AppText fontWeight="medium" color={COLORS.black} numberOfLines={people.length} style={styles.name}>
              {name}
            </AppText>
            <AppText size={12} color={COLORS.muted}>
              {day === 'Today' ? clockTime(at) : day}
            </AppText>
          </View>
          {(!!text || unread > 0) && (
            <View style={styles.line}>
              {!!kind && <RenderFileIcon extension={kind} color={COLORS.text} />}
              <AppText size={13} color={COLORS.muted} numberOfLines={1} style={styles.grow}>
                {text}
              </AppText>
              {unread > 0 && (
                <AppText size={12} color={COLORS.white} style={styles.unread}>
                  {unread}
                </AppText>
              )}
            </View>
          )}
        </View>
      </Card>
    </Touch>
  )
}

/**
 * In a reversed row the second picture stands left of the first, so its negative right margin is
 * what makes the two overlap.
 */
const useChatRowStyle = makeStyle(({ colors, hp, fs }) => ({
  card: { flexDirection: 'row', alignItems: 'center', padding: 10 },
  avatars: { flexDirection: 'row-reverse' },
  inFront: { marginRight: -hp(28) },
  grow: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flex: 1, fontSize: fs(16) },
  unread: {
    minWidth: 20,
    lineHeight: 20,
    paddingHorizontal: 5,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: colors.toastSuccess,
  },
}))
