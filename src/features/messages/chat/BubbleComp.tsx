/*
 * Draws one chat message and lets it be swiped to the right to quote it. The swipe keeps its state
 * outside React, so a drag moves the bubble without rendering it again. It is made once per
 * bubble, which is why its callback comes from useHandlers instead of being a plain closure. The
 * press handler asks the swipe whether a drag has just ended before it opens a file.
 */
import { memo, useState } from 'react'
import { Animated, PanResponder, Pressable, Vibration, View } from 'react-native'
import { COLORS, useNativeDriver } from '@/base/theme'
import { downloadFile } from '@/device/links'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { clockTime } from '../moments'
import type { Message } from './chatRules'
import { CustomAttachment, DayComp, QuoteBox } from './pieces'
import { useChatStyle } from './useChatStyle'

const PULL = { starts: 8, replies: 20, most: 30 }

function makeSwipe(onReply: () => void) {
  const translateX = new Animated.Value(0)
  // This remembers that the pull is beyond the reply distance, so one crossing calls onReply once.
  // Pulling back and crossing again calls it again.
  let isPast = false
  let endedAt = 0
  // This runs both when the finger lifts and when another responder takes the gesture, so the
  // bubble slides back in either case.
  function release() {
    isPast = false
    endedAt = Date.now()
    Animated.timing(translateX, { toValue: 0, duration: 150, useNativeDriver }).start()
  }
  const { panHandlers } = PanResponder.create({
    // Only a drag to the right that is more than twice as wide as it is high is taken, so
    // scrolling stays with the list. A dx of 10 passes with a dy of 4, but not with a dy of 6.
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) => dx > PULL.starts && dx > 2 * Math.abs(dy),
    onPanResponderMove(_event, { dx }) {
      // The 8 is added to dx, so the reply fires once dx exceeds 12, and the bubble stops at 30
      // from a dx of 22 on. At a dx of 15 the bubble stands at 23 and the reply has been called.
      // Dragging back to the left stops at 0.
      const pulled = PULL.starts + dx
      translateX.setValue(Math.max(0, Math.min(PULL.most, pulled)))
      if (pulled > PULL.replies && !isPast) {
        Vibration.vibrate(50)
        onReply()
      }
      isPast = pulled > PULL.replies
    },
    onPanResponderRelease: release,
    onPanResponderTerminate: release,
  })
  // A browser ends a mouse drag with a click, which must not open the bubble's file.
  return { translateX, panHandlers, hasJustEnded: () => Date.now() - endedAt < 100 }
}

type Props = {
  message: Message
  /** Without this callback the bubble can't be swiped. */
  onReply?: (message: Message) => void
  onLongPress: (message: Message) => void
}

/**
 * memo spares a bubble whose props are unchanged, so it helps only while the caller passes the
 * same callbacks and message object.
 */
export const BubbleComp = memo(function BubbleComp({ message, onReply, onLongPress }: Props) {
  const styles = useChatStyle()
  const { reply } = useHandlers({ reply: () => onReply?.(message) })
  // The initialiser runs on the first render only. A new swipe on each render would lose the drag
  // in progress.
  const [swipe] = useState(() => makeSwipe(reply))
  const { text, document, documentName, quote, isOwn, isSeen, day } = message

  return (
    <View>
      {!!day && <DayComp day={day} />}
      <Animated.View
        {...(onReply && swipe.panHandlers)}
        style={[styles.row, { transform: [{ translateX: swipe.translateX }] }]}
      >
        <Pressable
          role={document ? 'link' : undefined}
          style={[styles.bubble, isOwn && styles.own]}
          onPress={() => document && !swipe.hasJustEnded() && downloadFile(document)}
          onLongPress={() => onLongPress(message)}
        >
          {quote && <QuoteBox {...quote} />}
          {!!document && <CustomAttachment document={document} name={documentName} />}
          {!!text && (
            <AppText size={15} color={COLORS.black} style={styles.text}>
              {text}
            </AppText>
          )}
          <View style={styles.time}>
            <AppText size={11} color={COLORS.black}>
              {clockTime(message.at)}
            </AppText>
            {isOwn &&
              (isSeen ? (
                <View style={styles.seen}>
                  <AppIcon name="checkDouble" size={14} color={COLORS.tickColor} />
                </View>
              ) : (
                <AppIcon name="check" size={11} />
              ))}
          </View>
        </Pressable>
      </Animated.View>
    </View>
  )
})
