/*
 * Holds what the class and faculty weeks have in common: the header with its downloads, and the
 * page with the calendar strip, pull to refresh and the failed, loading and empty states. The
 * caller owns the date and the load and passes the chosen day's slots as children. Both parts rely
 * on the caller to say whether there is a timetable, one through the body and the other through
 * hasTimetable.
 */
import type { Dayjs } from 'dayjs'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import type { Trigger } from '@/api/call'
import { COLORS } from '@/base/theme'
import { usePermissionAccess } from '@/session/rights/load'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Enter } from '@/ui/controls/Enter'
import { saveExcel, type ExcelRequest } from '@/ui/files/saveExcel'
import { savePdf } from '@/ui/files/savePdf'
import { useHeader } from '@/ui/hooks/useHeader'
import { PullPage } from '@/ui/lists/PullPage'
import { TryAgain } from '@/ui/lists/TryAgain'
import { StripCalendar } from '@/ui/selection/StripCalendar'
import { weekdayOf, type Slot } from './slots'
import { TimeTableSlotCard } from './TimeTableSlotCard'

/** Titles the screen, and offers the timetable of `body` as a PDF and an Excel file. Without a body it offers none. */
export function useTimetableHeader<Body extends object>(
  body: Body | undefined,
  askPdf: Trigger<Body, unknown>,
  path: ExcelRequest['path'],
) {
  // Without a body both entries are undefined, so the title stays and the buttons go.
  useHeader('timetable', [
    body && {
      icon: 'filePdfSolidIcon',
      label: { text: 'PDF' },
      onPress: () => void savePdf(askPdf(body), `timetable_${new Date().toISOString().slice(0, 10)}`),
    },
    body && {
      icon: 'fileExcelSolidIcon',
      label: { text: 'Excel' },
      // The time in milliseconds sets one download's file name apart from the next.
      onPress: () => void saveExcel({ path, body, fileName: `timetable${Date.now()}` }),
    },
  ])
}

type Props = {
  date: Dayjs
  setDate: (date: Dayjs) => void
  /**
   * Only these three members are asked for, so the loads of both weeks fit although their replies
   * differ.
   */
  load: { isLoading: boolean; failed: boolean; reload: () => void }
  /**
   * Speaks of the whole week, not of the chosen day.
   */
  hasTimetable: boolean
  /** The children are the slots of the chosen weekday. */
  children: ReactNode
}

export function WeekView({ date, setDate, load, hasTimetable, children }: Props) {
  const { getPermissionAccess } = usePermissionAccess()
  // Sunday counts as empty even if the week has a timetable.
  const isEmpty = !hasTimetable || weekdayOf(date) === 'sunday'

  // A pull also fetches the rights again, since they can change what the user may see.
  function refresh() {
    load.reload()
    getPermissionAccess()
  }

  return (
    <>
      <StripCalendar selectedDate={date} onDatePress={setDate} />
      {/* The periods hold no button, so a keyboard can scroll them only if the page itself takes the focus. */}
      <PullPage onPull={refresh} tabIndex={0} style={styles.page} contentContainerStyle={styles.content}>
        {load.failed ? (
          <TryAgain load={load} isAlone />
        ) : (
          !load.isLoading && (isEmpty ? <EmptyView actionName="timetable" /> : children)
        )}
      </PullPage>
    </>
  )
}

/**
 * Slots carry no id, so their position is the key. Callers put the weekday into a key further up,
 * which mounts new cards for another day.
 */
export const SlotCards = ({ slots }: { slots: Slot[] }) =>
  slots.map((slot, index) => (
    <Enter key={index} by="left" duration={800} index={index} step={50}>
      <TimeTableSlotCard {...slot} />
    </Enter>
  ))

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.mainBg },
  content: { gap: 10, padding: 16 },
})
