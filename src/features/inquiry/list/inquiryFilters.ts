/*
 * Defines the filters of the inquiry list and turns the chosen values into request fields.
 * Sections and classes load their options from lookups, while the statuses come from a fixed
 * table. The query reads the choices by the chips' ids, so an id has to change in both places.
 */
import { columnsOf } from '@/api/paged'
import { INQUIRY_STATUS } from '@/base/tables'
import { say, type TextKey } from '@/base/texts/words'
import type { FilterRule, ValuesOf } from '@/ui/filters/useFilters'
import { CLASS, lookups, SECTION } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'

/**
 * For two sections this gives "(2)", the translated name and the translated word for "selected",
 * all in lower case.
 */
const counted = (name: TextKey) => (count: number) => ({
  text: `(${count}) ${say(name)} ${say('selected')}`.toLowerCase(),
})

/**
 * The class lookup sends the chosen sections, so its options depend on them, and the section chip
 * therefore clears the class. With no section chosen, that field is undefined instead of an empty
 * list.
 */
export const INQUIRY_CHIPS = [
  {
    ...SECTION,
    many: true,
    countText: counted('section'),
    clears: ['class'],
    load: optionsFrom(
      lookups.getSectionList,
      ({ place }) => ({ ...place, branch: place.branch_id }),
      (reply) => reply.data,
    ),
  },
  {
    ...CLASS,
    many: true,
    countText: counted('class'),
    withinAll: 'section',
    load: optionsFrom(
      lookups.getRolewiseClassList,
      ({ place: { branch_id, academic_year_id }, ids }) => ({
        branch_id,
        branch: [branch_id],
        academic_year_id: [academic_year_id],
        section: ids('section').length ? ids('section') : undefined,
      }),
      (rows) => rows,
    ),
  },
  {
    id: 'status',
    name: 'status',
    title: 'form_labels.select-status',
    many: true,
    countText: counted('status'),
    items: INQUIRY_STATUS,
  },
  { id: 'date', name: 'date', date: 'period' },
] as const satisfies (FilterRule & { placeholder?: TextKey })[]

const COLUMNS = columnsOf([
  'id',
  'create_at',
  'class.name',
  'class.section.name',
  'first_name',
  'student_mobile',
  'discussion_with',
  'status',
  'follow_up',
])

/**
 * A missing date is sent as an empty string, but a missing list as null.
 */
export const inquiryQuery = (chosen: ValuesOf<(typeof INQUIRY_CHIPS)[number]>) => ({
  start_date: chosen.date?.startDate ?? '',
  end_date: chosen.date?.endDate ?? '',
  section_id: chosen.section?.map(({ value }) => value) ?? null,
  class_id: chosen.class?.map(({ value }) => value) ?? null,
  status: chosen.status?.map(({ value }) => value) ?? null,
  order: [{ column: 1, dir: 'desc' as const }],
  columns: COLUMNS,
})
