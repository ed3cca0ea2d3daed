import { lookups } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'

/** The batches with students, of the chosen class or else of all. */
export const batchesWithStudents = optionsFrom(
  lookups.getBatchListByClasses,
  ({ place, ids }) => ({
    ...place,
    branchId: place.branch_id,
    classes: ids('class'),
    hasStudents: true as const,
    isSilent: true,
  }),
  (reply) => reply.data,
)
