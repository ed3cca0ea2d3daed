/*
 * Shows one person of a roll call with mark buttons and a note. The row stays as the server's
 * reply gave it: a changed mark or note goes into the shared `changes` store under the person's id
 * and is laid over the row on render. `useRollCall` lays the same store over the people when a
 * screen saves, so both work from the same changes.
 */
import { useSyncExternalStore } from 'react'
import { View } from 'react-native'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { MarkButtons } from '@/ui/controls/MarkButtons'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import type { Person } from './marks'
import type { Changes } from './useRollCall'

export function MarkRow({ row, changes }: CardProps<Person, { changes: Changes }>) {
  const styles = useMarkRowStyle()
  const say = useSay()
  // The snapshot is this person's entry alone. `change` leaves the other entries' objects as they
  // are, so React finds the same snapshot for them and does not render their rows.
  const changed = useSyncExternalStore(changes.watch, () => changes.get()[row.id])
  const { id, title, status, notes } = { ...row, ...changed }

  // Reads the store at the moment of the call and not the rendered `changed`, so a note saved from
  // an open dialog keeps a mark made since. Marking 'a' and then noting 'Late' leaves { status:
  // 'a', notes: 'Late' }.
  const change = (change: typeof changed) =>
    changes.set({ ...changes.get(), [id]: { ...changes.get()[id], ...change } })
  const openNote = () =>
    openModal(MODALS.addNotes, {
      notes: notes ?? '',
      title: 'add_notes',
      // An emptied note is stored as '' and still wins over the server's note, after which the row
      // shows the prompt again.
      onSavePress: (notes) => change({ notes }),
      onClose: () => closeModal(MODALS.addNotes),
    })

  return (
    <Enter by="right" duration={200} delay={100}>
      <Card style={styles.card}>
        <View style={styles.line}>
          <AppText fontWeight="medium" color={COLORS.black} style={styles.title}>
            {title}
          </AppText>
          <MarkButtons label={title} value={status} onChange={(status) => change({ status })} />
        </View>
        <Touch style={styles.note} onPress={openNote}>
          <AppText size={13} color={notes ? COLORS.black : COLORS.text}>
            {notes || say('enter_note')}
          </AppText>
        </Touch>
      </Card>
    </Enter>
  )
}

const useMarkRowStyle = makeStyle(({ colors, fs }) => ({
  card: { gap: 2, paddingTop: 4, paddingBottom: 10, paddingHorizontal: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, marginRight: -6 },
  title: { flex: 1, fontSize: Math.max(fs(15), 14) },
  note: { paddingHorizontal: 10, paddingVertical: 8, borderRadius: 8, backgroundColor: colors.inputBg },
}))
