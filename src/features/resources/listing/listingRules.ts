import type { ResourceDays, ResourceRecord } from '@/api/endpoints/resources'
import type { Option } from '@/api/replies'
import type { DateRange } from '@/base/dates'
import { num } from '@/base/format'
import type { Id } from '@/base/people'

export type ResourceListFilters = Partial<
  Record<'section' | 'class' | 'subject' | 'user', Option> & { batch: Option[]; date: DateRange }
>

/** A filter that isn't chosen is undefined, which leaves it out of the request. A student's own batch always counts. */
export const listingQuery = (chosen: ResourceListFilters, ownBatch?: Id[]) => ({
  workDate: chosen.date?.startDate,
  submissionDate: chosen.date?.endDate,
  subjectId: chosen.subject?.value.toString(),
  classId: chosen.class?.value.toString(),
  sectionId: chosen.section?.value.toString(),
  batchId: ownBatch ?? chosen.batch?.map(({ value }) => value),
  createdBy: chosen.user?.value,
})

/** The first record of each day of a page carries that day as its heading. */
export type ListingRow = { id: Id; item: ResourceRecord; heading?: string }

/** A reply without a total is the last page. */
export const readDays = ({ data }: ResourceDays) => ({
  rows: Object.entries(data?.data ?? {}).flatMap(([day, items]) =>
    items.map((item, at): ListingRow => ({ id: item.id, item, heading: at ? undefined : day })),
  ),
  total: num(data?.total),
})
