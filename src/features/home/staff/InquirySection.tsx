/*
 * Lists inquiries in a card with the name, the class and a parent's phone number that can be
 * pressed to call. The rows have no press action of their own, so the way to the inquiry screen is
 * the card's "view all" button.
 */
import { useGetInquiriesMutation, type InquiryRecord } from '@/api/endpoints/inquiry'
import { getFullName } from '@/base/format'
import { navigation } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import { COLORS } from '@/base/theme'
import { openPhone } from '@/device/links'
import { Touch } from '@/ui/controls/Touch'
import type { SectionProps } from '../HomePage'
import { Line, NameLines } from '../pieces'
import { StaffSection, type Table } from './StaffSection'
import { atTop, useSectionList } from './useSectionList'

const gotoInquiry = () => navigation.navigate(ROUTES.inquiryDetails)

/**
 * The double negation turns a missing or empty number into false, which React draws as nothing.
 * The +91 is only part of the shown text, and `openPhone` gets the number as it is stored.
 */
const Contact = ({ row: { parent_mobile } }: { row: InquiryRecord }) =>
  !!parent_mobile && (
    <Touch hitSlop={12} onPress={() => openPhone(parent_mobile)}>
      <Line size={12} fontWeight="semiBold" color={COLORS.toastSuccess} numberOfLines={2}>
        +91 {parent_mobile}
      </Line>
    </Touch>
  )

const TABLE: Table<InquiryRecord> = {
  zebra: 0.3,
  columns: [
    {
      title: 'name',
      width: 61,
      Cell: ({ row }) => (
        <NameLines name={getFullName(row.first_name, row.middle_name, row.last_name)} under={`(${row.class ?? ''})`} />
      ),
    },
    { title: 'contact', width: 37, align: 'flex-end', Cell: Contact },
  ],
}

export function InquirySection({ refreshCount }: SectionProps) {
  // There is no filter here, so `refreshCount` is passed on without a count of choices.
  const list = useSectionList({ call: useGetInquiriesMutation(), read: (reply) => atTop(reply), refreshCount })
  return (
    <StaffSection
      icon="circleInfoSolidIcon"
      title="dashboard.inquiry"
      emptyWord="dashboard.inquiry"
      height={400}
      tint={0.3}
      onViewAll={gotoInquiry}
      list={list}
      table={TABLE}
    />
  )
}
