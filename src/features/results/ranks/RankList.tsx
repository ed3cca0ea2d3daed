/*
 * Shows exam ranks by class or by batch and downloads them as PDF or Excel. The tab and the
 * filters form a query, which is falsy while it can't be built; the list and the downloads both
 * start from it. Ticked students live in a store outside React's state, which the cards and
 * `SelectAll` share. A download sends the query together with the ticked ids.
 */
import { useState, useSyncExternalStore } from 'react'
import { useDownloadBatchWiseRankPdfMutation, useDownloadClassWiseRankPdfMutation } from '@/api/endpoints/results'
import { columnsOf } from '@/api/paged'
import { createStore } from '@/base/createStore'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { saveExcel } from '@/ui/files/saveExcel'
import { useFilters } from '@/ui/filters/useFilters'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { downloadReportPdf, fileButtons } from '../reportFiles'
import { STAFF_START, staffChips } from './rankChips'
import { RankPage } from './RankPage'
import { staffRankQuery, type RankFilters, type RankTab } from './rankQuery'
import type { Ticks } from './StudentRankListCard'
import { useRanks } from './useRanks'

const FIELDS =
  'student_id student_rollno profile student_name total_exam total_marks total_obtain_marks percentage rank'
/**
 * The sort names its column by position. These table settings go with the list request and are
 * left out of downloads.
 */
const TABLE = { order: [{ column: 0, dir: 'asc' as const }], columns: columnsOf(FIELDS.split(' '), false) }

/**
 * Both names are functions, so the time is taken at the download and not when the module loads.
 * The PDF gets the UTC day, the Excel file the milliseconds.
 */
const pdfName = () => `ranklist_${new Date().toISOString().slice(0, 10)}`
const excelName = () => `ranklist${Date.now()}`

export default function RankList() {
  const say = useSay()
  const place = usePlace()
  const mayDownload = useAccess().can('rankList', 'has_download')
  const [tab, setTab] = useState<RankTab>('class')
  const [isOpen, setOpen] = useState(false)
  const filters = useFilters(staffChips(tab), STAFF_START)
  const query = staffRankQuery(tab, filters.values as RankFilters)
  const list = useRanks(query && { ...query, ...TABLE })
  // The store is tied to the reply, as its ticks are ids from that reply's rows.
  const [ticks] = useStateFor([list.reply], () => createStore<Id[]>([]))
  // Hooks can't be called conditionally, so both are set up here and `download` picks one by tab.
  const pdfCalls = { class: useDownloadClassWiseRankPdfMutation(), batch: useDownloadBatchWiseRankPdfMutation() }

  const ids = list.rows.map((row) => row.student_id)

  // The chips depend on the tab, so the values picked for the old tab are reset.
  function onTab(next: RankTab) {
    setTab(next)
    filters.reset()
  }

  function download(format: 'pdf' | 'excel') {
    // With no query nothing is sent; the filters open and a toast asks for the required fields.
    if (!query) {
      setOpen(true)
      return showToaster(say('pls_select_required_fields'), 'E')
    }
    // Filtering `ids` keeps the order of the list and drops ticks that aren't in it: ids 4, 7, 9
    // with ticks 9, 4 send 4, 9. No ticks send an empty array.
    const student_ids = ids.filter((id) => ticks.get().includes(id))
    const body = { ...place, ...query, student_ids }
    if (format === 'pdf') return downloadReportPdf(pdfCalls[tab][0]({ ...body, format }), pdfName())
    return saveExcel({
      path: `api/exams/get/${tab}/report/exam-list/excel`,
      body: { ...body, format },
      fileName: excelName(),
    })
  }

  return (
    <RankPage
      list={list}
      filters={filters}
      open={[isOpen, setOpen]}
      onTab={onTab}
      buttons={mayDownload ? fileButtons(download) : []}
      ticks={ticks}
      top={ids.length > 0 && <SelectAll ids={ids} ticks={ticks} />}
    />
  )
}

/**
 * The caller renders this when there are rows, because `every` is true for an empty list and would
 * offer to unselect nothing.
 */
function SelectAll({ ids, ticks }: { ids: Id[]; ticks: Ticks }) {
  const say = useSay()
  // The snapshot is a boolean, so a tick re-renders this link just when the answer flips. With
  // some but not all rows ticked, a press selects them all.
  const hasAll = useSyncExternalStore(ticks.watch, () => ids.every((id) => ticks.get().includes(id)))
  return (
    <Touch hitSlop={10} style={{ alignSelf: 'flex-end' }} onPress={() => ticks.set(hasAll ? [] : ids)}>
      <AppText fontWeight="medium" color={COLORS.primary} style={{ textDecorationLine: 'underline' }}>
        {say(hasAll ? 'unselect_all' : 'select_all')}
      </AppText>
    </Touch>
  )
}
