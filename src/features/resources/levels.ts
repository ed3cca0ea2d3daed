/*
 * Turns the subjects of the chosen batches into select options, with the subject's id as value and
 * its name as label.
 */
import { lookups } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'

export const subjectsOfBatches = optionsFrom(
  lookups.getSubjectsByBatchesList,
  ({ place, ids }) => ({ branchId: place.branch_id, academicYear: place.academic_year_id, batchId: ids('batch') }),
  (reply) => reply.data?.map(({ subject_id, subject_name }) => ({ value: subject_id, label: subject_name })),
)
