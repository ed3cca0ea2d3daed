/*
 * Shows one student's name beside the buttons that mark attendance. The card keeps no state: the
 * parent passes `value` in and has to store what `onChange` reports, or the mark won't change.
 */
import type { AttendanceStatus } from '@/base/tables'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { MarkButtons } from '@/ui/controls/MarkButtons'

type Props = { name: string; index: number; value?: string | null; onChange: (status: AttendanceStatus) => void }

export function PresenceCard({ name, index, value, onChange }: Props) {
  const styles = usePresenceCardStyle()
  return (
    <Enter by="left" index={index} duration={600}>
      <Card style={styles.card}>
        <AppText fontWeight="medium" color={COLORS.black} style={styles.name}>
          {name}
        </AppText>
        <MarkButtons label={name} value={value} onChange={onChange} />
      </Card>
    </Enter>
  )
}

/**
 * The name takes all the free width, which keeps the buttons at the right edge and lets a long
 * name wrap.
 */
const usePresenceCardStyle = makeStyle(() => ({
  card: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6, paddingRight: 6 },
  name: { flex: 1 },
}))
