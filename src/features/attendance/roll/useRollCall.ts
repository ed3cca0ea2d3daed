import { closeModal, openModal } from '@/base/dialogStack'
import type { Id } from '@/base/people'
import { MODALS } from '@/base/routes'
import type { AttendanceStatus } from '@/base/tables'
import { say } from '@/base/texts/words'
import type { List } from '@/ui/lists/list'
import { useEdits } from '../useEdits'
import type { Person } from './marks'

/** Lays the marks and notes over a list of people. `everybody` also holds those whom a search hides. */
export function useRollCall<Row>(list: List<Person<Row>> & { all: Person<Row>[] }, request: unknown) {
  const { edit, edited } = useEdits<Person<Row>>(request)

  const onChangeAttendance = (id: Id, status: AttendanceStatus) => edit(id, { status })
  const openNote = (id: Id, notes: string) =>
    openModal(MODALS.addNotes, {
      notes,
      title: say('add_notes'),
      onSavePress: (notes) => edit(id, { notes }),
      onClose: () => closeModal(MODALS.addNotes),
    })

  return {
    list: { ...list, rows: edited(list.rows) },
    everybody: edited(list.all),
    on: { onChangeAttendance, openNote },
  }
}
