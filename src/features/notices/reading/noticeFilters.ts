/*
 * Describes the filters of the notice list and turns what was chosen into request fields. The
 * option loaders come first, the rules refer to them, and `noticeQuery` reads the values by rule
 * id. The type of those values is derived from the rules themselves, so renaming a rule's id shows
 * up as a type error in `noticeQuery`.
 */
import { say, type TextKey, type Words } from '@/base/texts/words'
import type { FilterRule, ValuesOf } from '@/ui/filters/useFilters'
import type { PickerOption } from '@/ui/pickers/options'
import { lookups } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'

const isSilent = true
/**
 * The filter's name is translated first and then set into the surrounding phrase. `staffChips`
 * calls this when it runs, so the words are looked up then and not when the module loads.
 */
const all = (filter: TextKey): Words => ['resources.all_filter', { filter: say(filter) }]
/**
 * Returns the function that words a count: for 3 it gives "3" followed by the translated text of
 * the key.
 */
const counted = (key: TextKey) => (count: number) => ({ text: `${count} ${say(key)}` })

/**
 * Pairs a lookup with the function that builds its arguments and the one that takes the options
 * out of its reply.
 */
const sections = optionsFrom(
  lookups.getSectionListByUser,
  ({ place }) => ({ ...place, isSilent }),
  (reply) => reply.data,
)
/**
 * Classes are asked for by the chosen sections. The name given to `ids` must match the id of the
 * section rule in `staffChips`.
 */
const classes = optionsFrom(
  lookups.getClassListByMultiSection,
  ({ place, userId, ids }) => ({ ...place, user_id: userId, section_id: ids('section'), isSilent }),
  (reply) => reply.data,
)
/**
 * This lookup yields the rows directly, without a `data` wrapper, and they need turning into the
 * value and label of an option.
 */
const authors = optionsFrom(
  lookups.userList,
  ({ place }) => ({ branchId: place.branch_id, isSilent }),
  (rows) => rows.map(({ id, name }) => ({ value: id, label: name })),
)

/**
 * `as const` keeps the literal id and `satisfies` checks the shape without widening it; the type
 * of the chosen values depends on both.
 */
export const dateRule = (clearSearch: () => void) =>
  ({ id: 'date', name: 'select_date', date: 'period', onPick: clearSearch }) as const satisfies FilterRule

/**
 * Choosing sections clears the classes, since the class options depend on them. Choosing an author
 * clears the other filters and the search. Its `clears` list names `date`, which comes from
 * `dateRule`, so the two are meant to be used together.
 */
export const staffChips = (kinds: PickerOption[], clearSearch: () => void) =>
  [
    {
      id: 'section',
      name: all('section'),
      title: 'select_section',
      search: 'select_section',
      many: true,
      countText: counted('section_selected'),
      load: sections,
      atOpening: 'load',
      clears: ['class'],
    },
    {
      id: 'class',
      name: all('class'),
      title: 'select_class',
      search: 'search_class',
      many: true,
      countText: counted('class-selected'),
      load: classes,
      atOpening: 'load',
    },
    { id: 'noticeType', name: 'notices.all', title: 'notices.type', items: kinds },
    {
      id: 'user',
      name: all('faculty'),
      title: 'form_labels.select-faculty',
      search: 'search_faculty',
      load: authors,
      atOpening: 'load',
      clears: ['section', 'class', 'noticeType', 'date'],
      removesAlone: true,
      onPick: clearSearch,
    },
  ] as const satisfies FilterRule[]

/**
 * A union over the single rules, so `noticeQuery` can read the date beside the chips although they
 * are built by separate functions.
 */
type Chosen = ValuesOf<ReturnType<typeof staffChips>[number] | ReturnType<typeof dateRule>>

/** A filter that isn't chosen is undefined, which leaves it out of the request. */
export const noticeQuery = (chosen: Chosen) => ({
  workDate: chosen.date?.startDate,
  submissionDate: chosen.date?.endDate,
  classId: chosen.class?.map(({ id }) => id),
  createdBy: chosen.user?.value,
  sectionId: chosen.section?.map(({ value }) => value),
  noticeType: chosen.noticeType?.value,
})
