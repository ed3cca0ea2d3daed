/*
 * Draws the buttons P, A and L as a radio group for one attendance mark. The choice isn't stored
 * here: `value` decides which button is filled, and a press only reports the mark through
 * `onChange`. The screen therefore stays as it was until the parent passes the new value down.
 */
import { View } from 'react-native'
import type { AttendanceStatus } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { ATTENDANCE_COLORS, COLORS, makeStyle } from '@/base/theme'
import { AppText } from './AppText'
import { Touch } from './Touch'

/**
 * `as const` keeps each `mark` a literal type, so it can index `ATTENDANCE_COLORS`. `name` is the
 * text key that is spoken in place of the bare letter.
 */
const MARKS = [
  { mark: 'p', name: 'present' },
  { mark: 'a', name: 'absent' },
  { mark: 'l', name: 'leave' },
] as const

type Props = {
  /** Any other value than a mark leaves all three buttons empty. */
  value?: string | null
  onChange: (mark: AttendanceStatus) => void
  /** Tells a screen reader whose marks these are. */
  label?: string
}

export function MarkButtons({ value, onChange, label }: Props) {
  const styles = useMarkButtonsStyle()
  const say = useSay()
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      {MARKS.map(({ mark, name }) => {
        // The comparison is exact: 'a' fills the second button, while 'A' fills none. Pressing the
        // chosen button does nothing, so a mark can be changed here but not cleared.
        const isChosen = mark === value
        return (
          <Touch
            key={mark}
            role="radio"
            aria-label={say(name)}
            aria-checked={isChosen}
            style={styles.target}
            onPress={() => isChosen || onChange(mark)}
          >
            <View style={[styles.round, isChosen ? { backgroundColor: ATTENDANCE_COLORS[mark].color } : styles.ring]}>
              <AppText fontWeight="semiBold" color={isChosen ? COLORS.white : COLORS.muted}>
                {mark.toUpperCase()}
              </AppText>
            </View>
          </Touch>
        )
      })}
    </View>
  )
}

const useMarkButtonsStyle = makeStyle(({ colors }) => ({
  row: { flexDirection: 'row', justifyContent: 'flex-end' },
  target: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  round: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 1, borderColor: colors.gray, backgroundColor: colors.white },
}))
