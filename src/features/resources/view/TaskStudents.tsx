/*
 * Loads the students of one task, filtered by read status on the server and by search text on the
 * device, and lets staff change status and remark for one student or for the ticked ones. The
 * ticks are kept in a store that belongs to the current reply, which the rows and the selection
 * bar watch by themselves. A change reloads the list, and the new reply brings an empty set of
 * ticks with it.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useViewNewResourceMutation } from '@/api/endpoints/resources'
import type { Id } from '@/base/people'
import { READ_STATUS } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { pickOne } from '@/ui/dialogs/questions'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { Collapsible } from '@/ui/records/Collapsible'
import { DetailsToggle } from '@/ui/records/DetailsToggle'
import type { TaskKind } from '../kinds'
import { ResourceListingCard } from '../ResourceListingCard'
import { SelectionBar } from './SelectionBar'
import { StudentStatusRow } from './StudentStatusRow'
import { useTicksOf } from './ticks'
import { useStatusChange } from './useStatusChange'
import { asRecord, countersOf, searchKey, type OpeningItem } from './viewRules'

type Props = { id?: Id; type: TaskKind; item?: OpeningItem; onRefresh?: () => void }
type ReadStatus = 0 | 1 | 2

/** Staff see a task as the list of students who got it, each with their status and remark. */
export function TaskStudents({ id, type, item, onRefresh }: Props) {
  const styles = useTaskStudentsStyle()
  const say = useSay()
  const { can } = useAccess()
  const place = usePlace()
  const mayUpdate = can('statusRemarkAccess', 'has_update')
  // Part of the request body below, so choosing another filter asks the server again.
  const [readStatus, setReadStatus] = useState<ReadStatus>(2)
  const [isOpen, setOpen] = useState(false)

  const list = useWholeList({
    call: useViewNewResourceMutation(),
    body: id ? { id, ...place, read_status: readStatus } : undefined,
    // The reply is the whole resource, of which the list takes the students. The rest of the reply
    // is used for the details card.
    read: (reply) => reply.data?.students_notes_status,
    find: { by: (row) => searchKey(row), wait: 0, trim: false, dropOnLoad: true },
  })
  const { rows, reply } = list
  const isLoading = list.status === 'loading'
  const opening = item && asRecord(item)
  // The order decides: stored fields replace those of the opening item, and counters made from the
  // rows on show replace both. When "Not Read" leaves 7 students, the card says 7 in total, 0 read
  // and 7 not read. Before the first reply there is just the opening item, if one was passed.
  const shown = reply?.data ? { ...opening, ...reply.data, ...countersOf(rows) } : opening

  const ticks = useTicksOf(reply)
  // A function and not a value, because a tick doesn't render this component and a stored result
  // would be outdated. It starts from the rows on show, so a student who is ticked but hidden by
  // the search isn't changed.
  const chosen = () => rows.filter((row) => ticks.get().has(row.id))
  // The callback reloads this list and then tells the screen that opened it, if that screen passed
  // `onRefresh`, so both show the new state.
  const { changeStatus, changeRemark } = useStatusChange(id, type, chosen, () => {
    list.reload()
    onRefresh?.()
  })

  // Each change of the search text also folds the details, whose counters would otherwise change
  // with every letter typed.
  function setText(text: string) {
    setOpen(false)
    list.search?.setText(text)
  }

  async function filterByRead() {
    const option = await pickOne({ title: 'select_read_status', items: READ_STATUS, selected: readStatus })
    // A dismissed dialog gives no option and keeps the filter. The test is on the option and not
    // on its value, since 0 is a valid read status.
    if (option) setReadStatus(option.value as ReadStatus)
  }

  // While a load runs, the card and the selection bar are left out, so no counts or actions refer
  // to the previous rows. The details toggle stays in place.
  const top = (
    <View style={styles.top}>
      <View>
        <DetailsToggle isOpen={isOpen} style={styles.details} onChange={setOpen} />
        <Collapsible isOpen={isOpen}>
          <View style={styles.card}>
            {shown && !isLoading && (
              <ResourceListingCard
                item={shown}
                type={type}
                from="view"
                statusRemarkAccess={can('statusRemarkAccess')}
              />
            )}
          </View>
        </Collapsible>
      </View>
      <AppText size={16} fontWeight="semiBold">
        {say('resources.student_list')}
      </AppText>
      {!isLoading && (
        <SelectionBar
          {...{ rows, mayUpdate, ticks, changeStatus, changeRemark, filterByRead }}
          hasStudents={list.all.length > 0}
        />
      )}
    </View>
  )

  // Without an id nothing is loaded, so the status is set to "ready" and the top is dropped, which
  // leaves the empty view. `setText` stands in front of the list's own search, and `on` hands the
  // store and the callbacks to each row.
  return (
    <ListScreen
      title={`details_of_${type}`}
      placeholder="search_student_here"
      top={!!id && top}
      list={{ ...list, status: id ? list.status : 'ready', search: { text: list.search?.text ?? '', setText } }}
      card={StudentStatusRow}
      on={{ ticks, mayUpdate, changeStatus, changeRemark }}
      empty="students"
    />
  )
}

const useTaskStudentsStyle = makeStyle(({ colors }) => ({
  top: { gap: 10 },
  details: { borderRadius: 10, backgroundColor: colors.brightGray },
  card: { paddingTop: 10, padding: 3 },
}))
