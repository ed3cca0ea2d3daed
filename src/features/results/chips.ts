import { lookups } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'

/** Loads the batches that have students, from the chosen class or else from all classes. */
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
