/*
 * Defines two filter chips, class and batch, with the loaders that fetch their options. The class
 * names the batch as what it clears, and the batch loader sends the chosen class along, so the two
 * belong together.
 */
import type { FilterRule } from '@/ui/filters/useFilters'
import { BATCH, CLASS, lookups } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'

/**
 * Branch 3 goes out twice, as `branch_id: 3` and as `branch: [3]`, while the year goes only as a
 * list.
 */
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
/**
 * The keys after each spread override the shared level, so `needs: undefined` lifts whatever
 * requirement `BATCH` brings.
 */
export const GENDER_CHIPS = [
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
