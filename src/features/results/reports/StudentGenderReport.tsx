import { useState } from 'react'
import { View } from 'react-native'
import {
  useDownloadStudentGenderReportMutation,
  useGetStudentGenderReportListMutation,
  type GenderReportRow,
} from '@/api/endpoints/results'
import { textOf } from '@/api/errors'
import { STUDENT_GENDER_REPORT_DATATABLE } from '@/api/paged'
import { openModal } from '@/base/dialogStack'
import { capitalised } from '@/base/format'
import { withLoader } from '@/base/loader'
import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { IconRow } from '@/ui/cards/IconRow'
import { InfoCard } from '@/ui/cards/InfoCard'
import { StatTiles } from '@/ui/cards/StatTiles'
import { AppText } from '@/ui/controls/AppText'
import { IconButton } from '@/ui/controls/Touch'
import { saveExcel } from '@/ui/files/saveExcel'
import { savePdf } from '@/ui/files/savePdf'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { BATCH, CLASS, lookups } from '@/ui/selection/levels'
import { idsOf, optionsFrom } from '@/ui/selection/useOptions'
import { fileButtons } from '../reportFiles'
import { GENDER_COUNTS } from './genderCounts'

const TITLE = 'teacher_menu.student_gender_report'
const FILE_NAME = 'Student Gender Report'
const DOWNLOADING = 'Downloading...'

const classes = optionsFrom(
  lookups.getClassList,
  ({ place: { branch_id, academic_year_id } }) => ({
    branch_id,
    branch: [branch_id],
    academic_year_id: [academic_year_id],
    isSilent: true,
  }),
  (reply) => reply.data,
)
const batches = optionsFrom(
  lookups.filterBatchList,
  ({ place, userId, id }) => ({ ...place, user_id: userId, class_id: id('class'), isSilent: true }),
  (reply) => reply.data,
)
const CHIPS = [
  { ...CLASS, name: 'select_class', atOpening: 'load', clears: ['batch'], load: classes },
  {
    ...BATCH,
    name: 'select_batch',
    atOpening: 'load',
    needs: undefined,
    many: true,
    load: batches,
    countText: (count: number) => ({ text: `${count} Selected` }),
  },
] as const satisfies FilterRule[]

export default function StudentGenderReport() {
  const style = useStudentGenderReportStyle()
  const say = useSay()
  const place = usePlace()
  const filters = useFilters(CHIPS)
  const [resets, setResets] = useState(0)
  const chosen = filters.values
  const body = { ...place, batch: chosen.batch && idsOf(chosen.batch), class: chosen.class && idsOf(chosen.class) }
  const list = usePagedList({
    call: useGetStudentGenderReportListMutation(),
    body: { ...body, columns: STUDENT_GENDER_REPORT_DATATABLE, isSilent: true },
    search: { wait: 1000, dropOn: resets },
  })
  const [askReport] = useDownloadStudentGenderReportMutation()

  async function askPage() {
    const { data, error } = await askReport(body)
    return {
      error,
      data: data && typeof data === 'object' ? { ...data, message: capitalised(textOf(data.message)) } : data,
    }
  }

  async function downloadReport(kind: 'pdf' | 'excel') {
    if (kind === 'excel') {
      const path = `api/student/get-batchwise-student-gender-summary/${place.branch_id}/pdf` as const
      const rules = {
        loaderText: DOWNLOADING,
        emptyFileMessage: 'data_not_available',
        readNotFoundMessage: true,
      } as const
      await saveExcel({ path, body, fileName: FILE_NAME, ...rules })
    } else if (await withLoader(DOWNLOADING, () => savePdf(askPage(), `${FILE_NAME}.pdf`)))
      showToaster('Downloaded Successfully...', 'S')
  }

  return (
    <ListScreen
      title={TITLE}
      filters={
        // "Reset" also ends a search, so it is offered without a chosen filter too.
        <FilterPanel filters={{ ...filters, count: 1 }} onReset={() => setResets(resets + 1)}>
          <View style={style.files}>
            <AppText size={13} color={COLORS.label} style={style.question}>
              {say('download-gender-report')}
            </AppText>
            <IconRow actions={fileButtons(downloadReport)} />
          </View>
        </FilterPanel>
      }
      list={list}
      card={BatchCard}
      empty={TITLE}
    />
  )
}

function BatchCard({ row }: CardProps<GenderReportRow>) {
  const style = useStudentGenderReportStyle()
  const say = useSay()
  const chart = (
    <IconButton
      icon="lessonSolidIcon"
      label={`${say('view')} ${row.batch ?? ''}`}
      size={18}
      color={COLORS.white}
      style={style.chart}
      onPress={() => openModal(MODALS.studentGenderReportChart, { data: row })}
    />
  )
  return (
    <InfoCard lead={chart} title={row.batch} subtitle={`${say('class')} : ${row.class ?? ''}`}>
      <StatTiles
        tiles={GENDER_COUNTS.map(({ field, emoji, tint }) => ({
          label: field,
          value: `${emoji} ${row[field] ?? ''}`,
          tint,
        }))}
      />
    </InfoCard>
  )
}

const useStudentGenderReportStyle = makeStyle(({ colors }) => ({
  files: { width: '100%', flexDirection: 'row', alignItems: 'center', marginBottom: -8 },
  question: { flex: 1 },
  chart: {
    width: 42,
    height: 42,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
}))
