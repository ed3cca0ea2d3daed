/*
 * Builds the list of concerns that can be narrowed by section, class, batch and student as well as
 * by priority, status and period. The choices made in the chips become the request body,
 * usePagedList fetches rows with that body, and ComplainList draws them. The screen also works out
 * whether a thread named in the route parameters may open, and leaves the opening itself to
 * ComplainList.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetAdminComplainListMutation } from '@/api/endpoints/messages'
import { options, type Named } from '@/api/replies'
import { useRightsState } from '@/session/rights/load'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { PERIOD } from '@/ui/filters/commonChips'
import { useFilters } from '@/ui/filters/useFilters'
import { usePagedList } from '@/ui/lists/usePagedList'
import { BATCH, batchesOfClasses, CLASS, lookups, SECTION, STUDENTS } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { idsOf, optionsFrom } from '@/ui/selection/useOptions'
import { ComplainList, type ComplainListParams } from './ComplainList'
import { complainQuery, PRIORITY_CHIP, STATUS_CHIP } from './complaints'

/**
 * Each chosen batch goes out wrapped in an object, so batches 4 and 7 become batch_id: [{ id: 4 },
 * { id: 7 }].
 */
const studentsOfBatches = optionsFrom(
  lookups.getStudListByMultiBatch,
  ({ place, ids }) => ({ batch_id: ids('batch').map((id) => ({ id })), ...place }),
  (reply) => options<Named>(reply.data),
)

const LEVELS = [
  { ...SECTION, search: undefined },
  { ...CLASS, many: true },
  { ...BATCH, many: true, load: batchesOfClasses },
  { ...STUDENTS, id: 'student', name: 'student', load: studentsOfBatches },
] as const satisfies Level[]

export default function Complain({ route }: StaticScreenProps<ComplainListParams>) {
  const place = usePlace()
  const { can } = useAccess()
  const areRightsKnown = useRightsState() === 'known'
  const filters = useFilters([...useAudience(LEVELS).chips, PRIORITY_CHIP, STATUS_CHIP, PERIOD])
  const { values } = filters
  const body = {
    ...place,
    ...complainQuery(values),
    section_id: idsOf(values.section),
    classIds: idsOf(values.class),
    batchIds: idsOf(values.batch),
    studentIds: idsOf(values.student),
  }
  const list = usePagedList({ call: useGetAdminComplainListMutation(), body, search: { wait: 500 } })
  // A granted right gives true at once. Without it the value stays undefined until the rights are
  // known and only then turns false, so that ComplainList doesn't drop a link while they are still
  // loading.
  const opensThread = can('complainReply') || (areRightsKnown ? false : undefined)

  return <ComplainList list={list} filters={filters} params={route.params} opensThread={opensThread} />
}
