/*
 * Holds the list that the homework and assignment screens share. Chips for class, batch and
 * subject narrow it, and their values go straight into the request body together with the branch,
 * the year and the type. The whole list comes in one reply, without pages, and ViewResoucesCard
 * shows each row.
 */
import type { ClassOption } from '@/api/endpoints/lookups'
import { useLazyListAssignmentQuery } from '@/api/endpoints/resources'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { FilterRow } from '@/ui/filters/FilterPanel'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { BATCH, CLASS, lookups, SUBJECT } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'
import { ViewResoucesCard } from './ViewResoucesCard'

/** The subjects come from the chosen class. The request only checks that the batch has a class at all. */
const subjectsOfClass = optionsFrom(
  lookups.getClassList,
  ({ place, userId, id }) => (id('batch') ? { ...place, user_id: userId, batch_id: id('batch') } : undefined),
  (reply, { rows }) => (reply.data?.length ? (rows('class')[0] as ClassOption | undefined)?.subject_list : []),
)

/**
 * Another class makes the chosen batch and subject meaningless, so it clears both. The subject has
 * the same needs as the batch, since its options are read from the class. The batch chip clears
 * nothing by itself, which is what lets a subject outlive a change of batch.
 */
const CHIPS = [
  { ...CLASS, name: 'select_class', atOpening: 'load', clears: ['batch', 'subject'] },
  { ...BATCH, name: 'select_batch' },
  { ...SUBJECT, name: 'select_subject', needs: BATCH.needs, load: subjectsOfClass },
] as const satisfies FilterRule[]

/** Lists the branch's homework or assignments, each leading to what the students handed in. */
export function ViewResources({ title, type }: { title: Words; type: 'homework' | 'assignment' }) {
  const { branch_id, academic_year_id } = usePlace()
  const filters = useFilters(CHIPS)
  const { values } = filters
  // Choosing another batch keeps the subject, whereas removing the batch clears it.
  const remove = (rule: FilterRule) => filters.remove(rule.id === 'batch' ? { ...rule, clears: ['subject'] } : rule)

  // The body is built from the chip values on each render. A chip that isn't chosen gives
  // undefined, so the list isn't narrowed by it.
  const list = useWholeList({
    call: useLazyListAssignmentQuery(),
    body: {
      academic_year: academic_year_id,
      attachment_type: type,
      branch_id,
      subject_id: values.subject?.value.toString(),
      class_id: values.class?.value.toString(),
      batch_id: values.batch?.value,
    },
    read: (reply) => reply.data,
  })

  // The clear button exists only while at least one chip is chosen. The changed remove must come
  // after the spread, or the original would win.
  return (
    <ListScreen
      title={title}
      buttons={[
        filters.count > 0 && { icon: 'xmark', label: 'clear', color: COLORS.toastError, onPress: filters.reset },
      ]}
      filters={<FilterRow filters={{ ...filters, remove }} />}
      list={list}
      card={ViewResoucesCard}
      empty="attach_data"
    />
  )
}
