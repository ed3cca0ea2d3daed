import { useState } from 'react'
import type { UseFormReturn } from 'react-hook-form'
import type { NoticeRecord } from '@/api/endpoints/notices'
import { BATCH, CLASS, lookups, ROLE, SECTION, STAFF, STUDENTS } from '@/ui/selection/levels'
import { useAudience } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import { KIND, kindOf } from '../kinds'
import type { Values } from './noticeValues'

const rowsOf = <Row>(reply: { data?: Row[] }) => reply.data

/**
 * Gives the pickers of the chosen kind. In a new notice, the options of both kinds load and tick themselves from the
 * start. In a stored one, those for classes wait until it is of that kind.
 */
export function useNoticeAudience(form: UseFormReturn<Values>, kind: number | undefined, stored?: NoticeRecord) {
  const isSilent = !!stored
  const hasClasses = () => !stored || kind === KIND.classes
  // A notice that becomes one of another kind starts with everybody of that kind, like a new one.
  const ticksAll = (own: number) => !stored || (!!stored.payload && kindOf(stored) !== own)
  // So it starts with the classes of all sections, which the server gives for an empty list.
  const [isNarrowed, setNarrowed] = useState(!ticksAll(KIND.classes))

  const employees = useAudience(
    [
      {
        ...ROLE,
        name: 'select_role',
        search: 'search_here',
        load: optionsFrom(lookups.roleListDropdown, ({ place }) => ({ ...place, isSilent: true }), rowsOf),
      },
      {
        ...STAFF,
        name: 'notices.select-employees',
        title: 'notices.select-employees',
        search: 'notices.search-employees',
        after: undefined,
        load: optionsFrom(
          lookups.userList,
          ({ place, ids }) =>
            ids('role').length ? { branchId: place.branch_id, role_id: ids('role'), isSilent } : undefined,
          (rows) => rows.map(({ id, name }) => ({ value: id, label: name })),
        ),
      },
    ],
    { form, all: ticksAll(KIND.employees) || 'afterPick' },
  )

  const classes = useAudience(
    [
      {
        ...SECTION,
        placeholder: 'select_section',
        many: true,
        when: hasClasses,
        onPick: () => setNarrowed(true),
        load: optionsFrom(lookups.getSectionListByUser, ({ place }) => ({ ...place, isSilent: true }), rowsOf),
      },
      {
        ...CLASS,
        placeholder: 'select_class',
        many: true,
        when: hasClasses,
        load: optionsFrom(
          lookups.getClassListByMultiSection,
          ({ place, userId, ids }) => ({
            ...place,
            user_id: userId,
            section_id: isNarrowed ? ids('section') : [],
            isSilent,
          }),
          rowsOf,
        ),
      },
      {
        ...BATCH,
        placeholder: 'select_batch',
        search: 'search_batch_here',
        many: true,
        load: optionsFrom(
          lookups.getBatchListByClasses,
          ({ place, ids }) => ({ ...place, branchId: place.branch_id, classes: ids('class'), isSilent: true }),
          rowsOf,
        ),
      },
      {
        ...STUDENTS,
        placeholder: 'select_students',
        when: ({ batch }: Values) => batch.length === 1,
        load: optionsFrom(
          lookups.getStudentsByMultiBatch,
          ({ place, ids }) => ({ ...place, batches: ids('batch'), isSilent }),
          rowsOf,
        ),
      },
    ],
    { form, all: ticksAll(KIND.classes) || 'afterPick' },
  )

  if (kind === KIND.employees) return employees
  return kind === KIND.classes ? classes : { rows: [], isLoading: false }
}
