/*
 * Shows pending fees as a table of students and what remains to be paid. `UnpaidFees` hands the
 * request to `useSectionList`, which pages it and reloads on a new `refreshCount`, and gives the
 * result with `TABLE` to `StaffSection`. A pressed row opens that student's fees, while view-all
 * opens the history.
 */
import { useGetPendingFeesListMutation, type PendingFees } from '@/api/endpoints/dashboards'
import { navigation } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import type { SectionProps } from '../HomePage'
import { Line } from '../pieces'
import { StaffSection, type Table } from './StaffSection'
import { nested, useSectionList } from './useSectionList'

const gotoFeesHistory = () => navigation.navigate(ROUTES.studentFeesHistory)
const gotoFeesDetails = ({ student }: PendingFees) =>
  navigation.navigate(ROUTES.studentFeesDetails, { studentId: student?.id })

const TABLE: Table<PendingFees> = {
  zebra: 0.3,
  columns: [
    {
      title: 'name',
      width: 60,
      Cell: ({ row }) => (
        <Line fontWeight="semiBold" numberOfLines={2}>
          {row.student?.name}
        </Line>
      ),
    },
    {
      title: 'remaining',
      width: 38,
      align: 'flex-end',
      Cell: ({ row }) => <Line>{row.fees_data?.total_remaining_fees}</Line>,
    },
  ],
}

export function UnpaidFees({ refreshCount }: SectionProps) {
  const call = useGetPendingFeesListMutation()
  // The rows sit under `data.original` in this reply, hence `nested`; a missing `recordsTotal`
  // counts as 0, which ends the paging.
  const list = useSectionList({ call, read: (reply) => nested(reply, 'recordsTotal'), refreshCount })
  return (
    <StaffSection
      icon="moneyBill"
      title="dashboard.unpaid-fees"
      emptyWord="fees"
      height={400}
      onViewAll={gotoFeesHistory}
      list={list}
      table={TABLE}
      onRowPress={gotoFeesDetails}
    />
  )
}
