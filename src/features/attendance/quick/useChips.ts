/*
 * Sets up the section, class and batch filters for quick attendance, with a given batch as the
 * first choice if there is one. A change higher up clears the choices below it, and the next
 * chip's options are then fetched ahead.
 */
import { useEffect, useEffectEvent } from 'react'
import type { Id } from '@/base/people'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { BATCH, batchesOfClasses, CLASS, SECTION } from '@/ui/selection/levels'

export function useChips(batchId?: Id) {
  const atOpening = batchId ? 'load' : 'all'
  // The order matters, because the preload below picks a rule by its position.
  const rules = [
    { ...SECTION, atOpening: 'load', clears: ['class', 'batch'] },
    { ...CLASS, many: true, atOpening, clears: ['batch'] },
    { ...BATCH, many: true, atOpening: batchId ? undefined : 'all', load: batchesOfClasses },
  ] as const satisfies FilterRule[]
  // Only the id of the given batch is known here, so it also serves as the option's value, and no
  // class is chosen with it.
  const only = batchId ? { class: [], batch: [{ id: batchId, name: '', value: batchId, label: '' }] } : undefined
  const filters = useFilters(rules, only)

  // A choice fetches the options of the chip below it, so that its sheet opens without a wait.
  const { section, class: classes } = filters.values
  // An effect event reads the latest filters and rules without making them dependencies. Both are
  // rebuilt during renders, so listing them would rerun the effect far too often.
  const preload = useEffectEvent(() => {
    // With a class chosen the batches at index 2 are fetched, and without one the classes at index
    // 1.
    if (!filters.isOpening) filters.preload(rules[classes?.length ? 2 : 1])
  })
  useEffect(() => preload(), [section, classes])
  return filters
}
