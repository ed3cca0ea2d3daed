/*
 * Lets a user mark attendance for several batches on one day and save them in one request. The
 * outer component owns the date, and the inner one turns that date and the chosen classes and
 * batches into a request body. The loaded rows become batches through toBatch, and the user's
 * edits are laid over them. Cards send changes through edit, and the merged rows flow back into
 * the cards, the tick count and the submit step. Ticked batches have to pass objectionTo before
 * anything is sent.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useGetQuickAttendanceListMutation, useSaveQuickAttendanceMutation } from '@/api/endpoints/attendance'
import { DATE_FORMAT, wire } from '@/base/dates'
import type { FromNotification } from '@/base/notificationRoutes'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { InfoView } from '@/ui/controls/InfoView'
import { Prompt } from '@/ui/controls/Prompt'
import { Touch } from '@/ui/controls/Touch'
import { pickDay } from '@/ui/dialogs/questions'
import { QuickAttendanceForm, type FilterChipProps } from '@/ui/filters/FilterChips'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useDay } from '@/ui/hooks/useDay'
import { TryAgain } from '@/ui/lists/TryAgain'
import { useWholeList } from '@/ui/lists/useWholeList'
import { CustomHeaderSearch } from '@/ui/pickers/CustomHeaderSearch'
import { idsOf } from '@/ui/selection/useOptions'
import { objectionTo, toBatch, type QuickAttendanceBatch } from './batches'
import { QuickBatchCard } from './QuickBatchCard'
import { useChips } from './useChips'
import { useEdits } from './useEdits'

/**
 * A plain opening has no parameters at all, so they are read with optional chaining throughout.
 */
type Props = StaticScreenProps<({ date?: string; batch_id?: Id } & FromNotification) | undefined>

/** New parameters reset the filters but keep the date. Without a chosen one, it moves on with the clock. */
export default function QuickAttendance({ route: { params } }: Props) {
  // The parameter is read once, when the state is created. After that the date changes through
  // setDate.
  const [chosen, setDate] = useState(() => wire(params?.date))
  const [today] = useDay()
  // An empty choice falls through to the day from useDay, so an untouched screen follows that
  // hook's value.
  const date = chosen || wire(today)
  // The key remounts the roll call when the parameters differ, which drops its filters, search and
  // edits. The date survives because its state lives out here.
  return <QuickRollCall key={JSON.stringify(params)} date={date} setDate={setDate} batchId={params?.batch_id} />
}

/**
 * The date arrives already resolved, and picking another goes back through setDate, since the
 * parent owns it.
 */
type Opening = { date: string; setDate: (date: string) => void; batchId?: Id }

/**
 * This is defined outside the components so that its identity stays the same between renders.
 * Created during a render, it would be a new component type each time and its chips would be
 * remounted.
 */
const HalfChip = (chip: FilterChipProps) => <QuickAttendanceForm {...chip} style={[chip.style, styles.chip]} />

function QuickRollCall({ date, setDate, batchId }: Opening) {
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  const filters = useChips(batchId)

  const [classes, batches] = [idsOf(filters.values.class), idsOf(filters.values.batch)]
  const isChosen = classes.length + batches.length > 0
  // Without a class or batch there is no body to ask with. The list request takes the date in
  // DD_MM_YYYY, while submit sends the date as it is held in state.
  const body = isChosen ? { ...place, classes, batches, date: wire(date, DATE_FORMAT.DD_MM_YYYY) } : undefined
  const list = useWholeList({
    call: useGetQuickAttendanceListMutation(),
    body,
    read: (reply) => reply.data?.map(toBatch),
    find: { by: ({ name }) => name, trim: false, dropOnLoad: true },
  })
  // The body also identifies the edits, so picking another date, class or batch starts with none.
  const { edit, edited } = useEdits<QuickAttendanceBatch>(body)
  const shown = edited(list.rows)
  // Ticks are gathered from list.all and not from list.rows, so a batch ticked earlier still
  // counts, and is still sent, while the search shows other rows.
  const ticked = edited(list.all).filter(({ isTakeAttendance }) => isTakeAttendance)
  // An empty list gives 0 === 0 and so counts as all ticked, but the link that uses this is hidden
  // while no rows are shown.
  const areAllTicked = ticked.length === list.all.length
  const [send, isSending] = useAction(useSaveQuickAttendanceMutation(), { back: true })

  async function pickDate() {
    // The latest day is worked out at the press, so a screen left open past midnight offers the
    // new day too. Leaving the dialog without a day keeps the old date.
    const picked = await pickDay({ selected: date, max: wire(new Date()) })
    if (picked) setDate(picked)
  }

  // With 2 of 3 batches ticked this ticks all three, and the next press unticks all three. It
  // covers list.all, including rows the search leaves out. Each call merges into the previous
  // state, so the calls in the loop add up, and roll numbers already typed stay.
  const tickAll = () => list.all.forEach(({ id }) => edit(id, { isTakeAttendance: !areAllTicked }))

  function submit() {
    // Only the first objection is shown, and nothing is sent while there is one.
    const objection = objectionTo(ticked)
    if (objection) return showToaster(say(objection), 'E')
    // The edited fields go back to the server's names here. The absent numbers are sent as typed,
    // so '5, 7' stays one text; it is split only for the check against leave.
    const data = ticked.map(({ id, selectedFaculty, absentStudents }) => ({
      ...place,
      batch_id: id,
      faculty_id: selectedFaculty,
      date,
      absent_students: absentStudents,
    }))
    void send({ ...place, data })
  }

  // The submit button needs both a visible row and the right to create attendance. The prompt to
  // select a class waits until the filters have finished opening, or it would flash up before
  // their first choice is in place.
  return (
    <>
      <CustomHeaderSearch
        screenName="teacher_menu.quick_attendance"
        value={list.search!.text}
        onChangeText={list.search!.setText}
      />
      <FilterPanel
        filters={filters}
        chip={HalfChip}
        texts={['show_form', 'hide_form']}
        startsOpen
        onReset={() => filters.set('class')}
      >
        <HalfChip id="date" name="date" filters={{ date }} icon="calendarRegularIcon" onPress={pickDate} />
      </FilterPanel>
      <FormPage
        style={styles.page}
        footer={
          shown.length > 0 &&
          can('takeAttendance', 'has_create') && (
            <AppButton label="submit" labelColor={COLORS.white} isLoading={isSending} onPress={submit} />
          )
        }
      >
        {shown.length > 0 && (
          <>
            <InfoView type="info" message="enter_comma_separated_no" />
            <Touch style={styles.link} hitSlop={12} onPress={tickAll}>
              <AppText fontWeight="medium" color={COLORS.primary} style={styles.underlined}>
                {say(areAllTicked ? 'unselect_all' : 'select_all')}
              </AppText>
            </Touch>
          </>
        )}
        {shown.map((batch, index) => (
          <QuickBatchCard key={batch.id} {...batch} index={index} edit={edit} />
        ))}
        {!isChosen && !filters.isOpening && <Prompt words="validations.pls_select_class" />}
        {list.status === 'ready' && !shown.length && <EmptyView actionName="records" />}
        {list.status === 'failed' && <TryAgain load={{ reload: list.more, reason: list.reason }} />}
      </FormPage>
    </>
  )
}

/**
 * Two minimum widths of 47% take 94% of a row and leave the rest for the gap, while a third chip
 * would need 141% and wraps.
 */
const styles = StyleSheet.create({
  // Two chips share a row, and one with a longer text takes more of it.
  chip: { flexGrow: 1, minWidth: '47%', marginBottom: 0 },
  page: { gap: 12 },
  link: { alignSelf: 'flex-end' },
  underlined: { textDecorationLine: 'underline' },
})
