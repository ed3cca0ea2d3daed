/*
 * Shows a note that opens and closes when pressed, with its state kept in the component and
 * announced through `aria-expanded`.
 */
import { useState } from 'react'
import { useSay, type TextKey } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'

/** The note shows only its first `cut` characters until it is pressed. */
export function ExamNote({ text, cut }: { text: TextKey; cut: number }) {
  // The text is cut after it has been looked up, so `cut` counts characters of the displayed
  // words: 40 keeps the first 40 and adds dots.
  const say = useSay()
  const [isOpen, setOpen] = useState(false)
  return (
    <Touch aria-expanded={isOpen} hitSlop={8} onPress={() => setOpen(!isOpen)}>
      <AppText size={13} color={COLORS.label}>
        <AppText size={13} fontWeight="semiBold">{`${say('note')}:- `}</AppText>
        {isOpen ? say(text) : `${say(text).slice(0, cut)}...`}{' '}
        <AppText size={13} fontWeight="medium" color={COLORS.primary}>
          {say(isOpen ? 'show_less' : 'show_more')}
        </AppText>
      </AppText>
    </Touch>
  )
}
