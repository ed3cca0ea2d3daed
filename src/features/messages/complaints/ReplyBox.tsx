import { useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { MessageBox } from '../MessageBox'

/** `returned` is the beginning of the text that came back from failed sends. */
type Draft = { text: string; returned: string }

/** A failed comment goes behind those that failed before it, and ahead of what was typed since. */
function withFailed({ text, returned }: Draft, comment: string): Draft {
  const before = text.startsWith(returned) ? returned : ''
  const since = text.slice(before.length).trimStart()
  const all = before ? `${before} ${comment}` : comment
  return { text: since ? `${all} ${since}` : all, returned: all }
}

/** `post` resolves to whether the server accepted the comment. Several may be pending at once. */
export function ReplyBox({ post }: { post: (comment: string) => Promise<boolean> }) {
  const say = useSay()
  const [draft, setDraft] = useState<Draft>({ text: '', returned: '' })
  const [running, setRunning] = useState(0)

  async function handleSend() {
    const comment = draft.text
    if (!comment.trim()) return
    setDraft({ text: '', returned: '' })
    setRunning((count) => count + 1)
    if (!(await post(comment))) setDraft((now) => withFailed(now, comment))
    setRunning((count) => count - 1)
  }

  return (
    <MessageBox
      placeholder={say('complain.reply_to_thread')}
      value={draft.text}
      onChangeText={(text) => setDraft((now) => ({ ...now, text }))}
      returnKeyType="send"
      submitBehavior="submit"
      onSubmitEditing={handleSend}
    >
      <Touch aria-label={say('send')} aria-busy={running > 0} style={styles.send} onPress={handleSend}>
        {running ? (
          <ActivityIndicator size="small" color={COLORS.white} />
        ) : (
          <AppText fontWeight="semiBold" color={COLORS.white}>
            {say('send')}
          </AppText>
        )}
      </Touch>
    </MessageBox>
  )
}

const styles = StyleSheet.create({
  send: {
    minWidth: 72,
    height: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: COLORS.primary,
  },
})
