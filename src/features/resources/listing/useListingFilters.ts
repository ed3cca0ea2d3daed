/*
 * Builds the filters of the resource list and returns them along with the chosen values, which
 * listingQuery turns into the request. Staff get a chain from section down to subject, where each
 * choice clears those below it, and the period comes last. Students have the period alone.
 */
import { useTranslation } from 'react-i18next'
import { wire, type DateRange } from '@/base/dates'
import type { Words } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { useNewDay } from '@/ui/hooks/useDay'
import { BATCH, CLASS, lookups, SECTION, STAFF, SUBJECT } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'
import { subjectsOfBatches } from '../levels'
import type { ResourceListFilters } from './listingRules'

const ownSections = optionsFrom(
  lookups.getSectionsUserwise,
  ({ place }) => place,
  (reply) => reply.data,
)

/**
 * Start and end are the same day, so the range covers today only.
 */
const today = (): DateRange => ({ startDate: wire(new Date()), endDate: wire(new Date()) })

/** A student has only the period, which starts as today, and moves on with the clock while it shows that. */
export function useListingFilters(isStudent: boolean, onPeriod: () => void) {
  const { t } = useTranslation()
  const { hasFacultyRole } = useAccess()
  const all = (filter: string): Words => ['resources.all_filter', { filter: t(filter) }]

  const period = { id: 'date', name: 'select_date', date: 'period', onPick: onPeriod } as const satisfies FilterRule
  // A user with the faculty role has no filter by staff member. That entry is then false instead
  // of a rule, which is why the type allows it.
  const ofStaff = [
    {
      ...SECTION,
      name: all('section'),
      search: 'select_section',
      load: ownSections,
      atOpening: 'load',
      clears: ['class', 'batch', 'subject'],
    },
    { ...CLASS, name: all('class'), atOpening: 'load', clears: ['batch', 'subject'] },
    {
      ...BATCH,
      name: all('batch'),
      many: true,
      needs: ['class', ['pls_select_prefield_first', { preField: t('class') }]],
      countText: (count) => ({ text: `${count} ${t('batch_selected')}` }),
      clears: ['subject'],
    },
    { ...SUBJECT, name: all('subject'), load: subjectsOfBatches },
    !hasFacultyRole && ({ ...STAFF, id: 'user', name: all('faculty'), many: false, atOpening: 'load' } as const),
  ] as const satisfies (FilterRule | false)[]
  // Only students start with a date. For staff the period is empty until they pick one.
  const filters = useFilters(isStudent ? [period] : [...ofStaff, period], isStudent ? { date: today() } : undefined)
  // Both ends must equal the former day. When the 5th turns into the 6th, a range of 5 to 5 moves
  // to 6 to 6, while one of 3 to 5 stays as picked.
  useNewDay((former) => {
    const shown = filters.values.date
    if (isStudent && [shown?.startDate, shown?.endDate].every((day) => day === wire(former)))
      filters.set('date', today())
  })
  const chosen: ResourceListFilters = filters.values
  return { filters, chosen }
}
