/*
 * Declares three filter chips as data: user type, batch and subject, each with a loader that
 * builds a request and takes the options from the reply. The subject request carries the chosen
 * batch ids, so that rule names `batch` in `needs`, and the batch rule lists `subject` in
 * `clears`.
 */
import { options } from '@/api/replies'
import type { FilterRule } from '@/ui/filters/useFilters'
import { lookups } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'

/**
 * `as const` keeps the ids as literal types, while `satisfies` still checks each rule's shape.
 */
export const USER_CHIPS = [
  {
    id: 'user',
    name: 'users.all_user',
    title: 'users.select_user_type',
    search: 'users.search_user_type',
    atOpening: 'load',
    load: optionsFrom(
      lookups.roleListDropdown,
      ({ place }) => ({ ...place, branch: place.branch_id }),
      (reply) => reply.data,
    ),
  },
  {
    id: 'batch',
    name: 'batch',
    title: 'select_batch',
    search: 'search_batch',
    atOpening: 'load',
    clears: ['subject'],
    load: optionsFrom(
      lookups.getAllBatchList,
      ({ place }) => place,
      (reply) => options(reply.data),
    ),
  },
  {
    id: 'subject',
    name: 'subject',
    title: 'select_subject',
    needs: ['batch', 'validations.pls_select_batch'],
    load: optionsFrom(
      lookups.getSubjectListbyBatch,
      ({ place, ids }) => ({ ...place, batch: ids('batch') }),
      (reply) => options(reply.data),
    ),
  },
] as const satisfies FilterRule[]
