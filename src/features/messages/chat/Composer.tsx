/*
 * Holds the draft of a message, its text and its attachment, and hands both to `send`. The draft
 * is cleared once `send` resolves to true, so a refused message can be tried again. A chosen file
 * or the quoted message is previewed above the box. The quote belongs to the parent, which is
 * asked to drop it through `clearReply`.
 */
import { useState, type ReactNode } from 'react'
import { ActivityIndicator, Platform, View } from 'react-native'
import { getImage } from '@/base/files'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { IconButton } from '@/ui/controls/Touch'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { MessageBox } from '../MessageBox'
import { cut, fileKind, type ChatAttachment, type ChatReplyTarget } from './chatRules'
import { pickAttachment } from './pickAttachment'
import { FileBox, QuoteBox } from './pieces'
import { useChatStyle } from './useChatStyle'

type Props = {
  /**
   * `send` isn't given this quote, since the parent already holds it. While it is set, the
   * attachment button is hidden.
   */
  replyMsg?: ChatReplyTarget
  clearReply: () => void
  /** This resolves to whether the server accepted the message. */
  send: (text: string, attachment?: ChatAttachment) => Promise<boolean>
}

/** The text lives here, so that typing doesn't draw the conversation again. */
export function Composer({ replyMsg, clearReply, send }: Props) {
  const styles = useChatStyle()
  const say = useSay()
  const [text, setText] = useState('')
  const [attachment, setAttachment] = useState<ChatAttachment>()

  // Cancelling, or picking a file that is too large, gives undefined and leaves an earlier
  // attachment in place.
  const [openSaveOption] = useOneAtATime(async () => {
    const picked = await pickAttachment()
    if (picked) setAttachment(picked)
  })

  // `text` and `attachment` are the values at the time of the press, while `now` is what the box
  // holds when the reply arrives. If "One. " was sent and the box says "One. Two", then "Two"
  // stays. If the start was edited meanwhile, the whole text stays.
  const [onSend, isSending] = useOneAtATime(async () => {
    // A file may go without text, but a message with neither isn't sent.
    if ((!text && !attachment) || !(await send(text, attachment))) return
    // What was typed or chosen while the message was on its way belongs to the next one.
    setText((now) => (now.startsWith(text) ? now.slice(text.length) : now))
    // The comparison is by identity, so a file picked during the send is kept, even if it has the
    // same name.
    setAttachment((now) => (now === attachment ? undefined : now))
  })

  const preview = (content: ReactNode, close: () => void) => (
    <View style={styles.preview}>
      <View style={styles.grow}>{content}</View>
      <IconButton
        icon="xmark"
        label={say('clear')}
        size={20}
        color={COLORS.toastError}
        hitSlop={0}
        style={styles.button}
        onPress={close}
      />
    </View>
  )

  // An attachment hides the quote. If a file was chosen before the reply began, both exist, and
  // closing the file's preview brings the quote back. During a send the plane turns transparent
  // instead of being removed, so the button keeps its size under the spinner.
  return (
    <>
      {attachment
        ? preview(<Footer {...attachment} />, () => setAttachment(undefined))
        : replyMsg && preview(<QuoteBox {...replyMsg} />, clearReply)}
      <MessageBox
        multiline
        // A browser's box is two lines high by default, whereas a phone would treat this number as its maximum.
        numberOfLines={Platform.OS === 'web' ? Math.min(4, text.split('\n').length) : undefined}
        placeholder="Type a message..."
        value={text}
        onChangeText={setText}
      >
        {!replyMsg && (
          <IconButton
            icon="attachment"
            label={say('attachment')}
            size={22}
            color={COLORS.text}
            hitSlop={0}
            style={styles.button}
            onPress={() => openSaveOption()}
          />
        )}
        <View>
          <IconButton
            icon="paperPlane"
            label={say('send')}
            aria-busy={isSending}
            size={22}
            color={isSending ? COLORS.transparent : COLORS.toastSuccess}
            hitSlop={0}
            style={styles.button}
            onPress={() => onSend()}
          />
          {isSending && <ActivityIndicator color={COLORS.toastSuccess} style={styles.sending} />}
        </View>
      </MessageBox>
    </>
  )
}

/**
 * The kind is told by the file's name, not its URI. "plan.pdf" keeps its name, cut to 40
 * characters, and a photo is called "Image". The second line is the MIME type, which `FileBox`
 * puts in capitals.
 */
function Footer({ name, uri, type }: ChatAttachment) {
  const kind = fileKind(name)
  return <FileBox picture={getImage(kind, uri)} name={kind === 'image' ? 'Image' : cut(name, 40)} kind={type} />
}
