/*
 * Defines the gallery's filter chips, the loaders behind their choices and the query built from
 * them. The audience chosen in `eventFor` decides which chips apply: employees for one, and
 * sections, classes and batches for the other. Those three form a chain in which each loader reads
 * the ids picked in the level above. `galleryQuery` applies the same audience test again when it
 * builds the query.
 */
import { options, type Named, type Option, type ServerReply } from '@/api/replies'
import type { DateRange } from '@/base/dates'
import { EVENT_FOR } from '@/base/tables'
import { PERIOD } from '@/ui/filters/commonChips'
import type { FilterRule } from '@/ui/filters/useFilters'
import { lookups } from '@/ui/selection/levels'
import { idsOf, optionsFrom } from '@/ui/selection/useOptions'

/**
 * These numbers are sent as `eventFor`, and the form's rules compare against the same 2 and 3.
 */
export const SHOWN_TO = { all: 1, batches: 2, employees: 3 }

// The gallery's chips and the form's pickers use the same ids, so that they can share these loads.
export const loadSections = optionsFrom(
  lookups.getRolewiseSectionList,
  ({ place }) => ({ ...place, branches: place.branch_id, activity_log: 1 as const }),
  (rows) => rows,
)

/**
 * `ids('section')` reads the picked sections by chip id, so renaming that chip or the form's field
 * would break this load.
 */
export const loadClasses = optionsFrom(
  lookups.getRolewiseClassList,
  ({ place, ids }) => ({ ...place, section: ids('section'), activity_log: 1 as const }),
  (rows) => rows,
)

/**
 * Here the rows sit under `data`, whereas the section and class replies are the rows themselves.
 */
export const loadBatches = optionsFrom(
  lookups.getBatchListByClasses,
  ({ place, ids }) => ({ ...place, classes: ids('class'), activity_log: 1 as const }),
  (reply) => reply.data,
)

const readEmployees = (reply: ServerReply<Named[]>) => options<Named>(reply.data)

/** The form sends the academic year with this request, whereas the gallery's chip doesn't. */
export const loadEmployees = optionsFrom(lookups.getFacultyLeaveList, ({ place }) => place, readEmployees)
/**
 * Sends the branch alone, unlike `loadEmployees`, which passes the whole place.
 */
const loadBranchEmployees = optionsFrom(
  lookups.getFacultyLeaveList,
  ({ place }) => ({ branch_id: place.branch_id }),
  readEmployees,
)

type Chosen = { date?: DateRange; eventFor?: Option } & { [Id in 'faculty' | 'section' | 'class' | 'batch']?: Option[] }

/**
 * With no audience chosen, both tests are false, so neither group of chips applies and all four id
 * lists go out empty.
 */
const forBatches = ({ eventFor }: Chosen) => eventFor?.value === SHOWN_TO.batches
const forEmployees = ({ eventFor }: Chosen) => eventFor?.value === SHOWN_TO.employees

/**
 * The class list depends on the picked sections and the batch list on the picked classes. A new
 * choice higher up must therefore clear what is below it, or the query could hold a class of a
 * section no longer picked. `as const satisfies` checks the rules yet keeps the ids as literal
 * types.
 */
export const GALLERY_CHIPS = [
  PERIOD,
  { id: 'eventFor', name: 'event_for', items: EVENT_FOR },
  {
    id: 'faculty',
    name: 'employee',
    search: 'gate_manage.search_employee',
    many: true,
    when: forEmployees,
    load: loadBranchEmployees,
  },
  {
    id: 'section',
    name: 'sections',
    search: 'search_section',
    many: true,
    when: forBatches,
    clears: ['class', 'batch'],
    load: loadSections,
  },
  {
    id: 'class',
    name: 'classes',
    search: 'search_class',
    many: true,
    when: forBatches,
    needs: ['section', 'validations.pls_select_section'],
    clears: ['batch'],
    load: loadClasses,
  },
  {
    id: 'batch',
    name: 'batches',
    search: 'search_batch',
    many: true,
    when: forBatches,
    needs: ['class', 'validations.pls_select_class'],
    load: loadBatches,
  },
] as const satisfies FilterRule[]

/** The choices of the other audience stay in their hidden chips, and aren't sent. */
export const galleryQuery = (chosen: Chosen) => ({
  eventFor: chosen.eventFor?.value,
  date: chosen.date ? [chosen.date.startDate, chosen.date.endDate] : [],
  sections: forBatches(chosen) ? idsOf(chosen.section) : [],
  classes: forBatches(chosen) ? idsOf(chosen.class) : [],
  batch_id: forBatches(chosen) ? idsOf(chosen.batch) : [],
  users_id: forEmployees(chosen) ? idsOf(chosen.faculty) : [],
})
