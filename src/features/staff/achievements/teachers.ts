import { options } from '@/api/replies'
import { lookups } from '@/ui/selection/levels'
import type { Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'

/** This level chooses one teacher, as a chip or as a form's picker. */
export const TEACHER = {
  id: 'teacher',
  name: 'select_teacher',
  title: 'teacher',
  search: 'search',
  load: optionsFrom(
    lookups.getEmployeeListForWeb,
    ({ place }) => ({ ...place, role: 'ROLE_FACULTY' as const }),
    (reply) => options(reply.data, 'full_name'),
  ),
} as const satisfies Level
