import { ACADEMIC_YEAR, BATCH, CLASS, lookups } from '@/ui/selection/levels'
import type { Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import type { FieldName } from './studentRecord'

/** A student's seat is the year, a class of that year, and a batch of that class. */
export const seatLevels = (isClassFixed: boolean): (Level & { id: FieldName })[] => [
  { ...ACADEMIC_YEAR, showAsterisk: true },
  {
    ...CLASS,
    placeholder: 'class_name',
    showAsterisk: true,
    picker: { isDisabled: isClassFixed, disableMessage: 'You_can_not_change_class' },
    load: optionsFrom(
      lookups.getClassList,
      ({ place, userId, id }) => ({ ...place, academic_year_id: id('academicYear'), user_id: userId }),
      (reply) => reply.data,
    ),
  },
  {
    ...BATCH,
    placeholder: 'batch_name',
    search: undefined,
    showAsterisk: true,
    load: optionsFrom(
      lookups.filterBatchList,
      ({ place, userId, id }) => ({
        branch_id: place.branch_id,
        academic_id: place.academic_year_id,
        user_id: userId,
        class_id: id('class'),
      }),
      (reply) => reply.data,
    ),
  },
]
