import { useState } from 'react'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { AppText } from '@/ui/controls/AppText'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { req, ruleSet, some } from '@/ui/forms/rules'
import type { PickerOption } from '@/ui/pickers/options'
import { BATCH, batchesOfClasses, CLASS, ROLE, SECTION, STAFF, STUDENTS, SUBJECT } from '@/ui/selection/levels'
import { useAudience } from '@/ui/selection/useAudience'
import { idsOf } from '@/ui/selection/useOptions'

type Values = Record<'section' | 'class' | 'batch' | 'subject', Id> &
  Record<'students' | 'role' | 'faculty', PickerOption[]>

const STORED = { section: '1', class: '1', batch: '1', subject: '3', students: [], role: [], faculty: [] }
const RULES = ruleSet({
  batch: req('validations.pls_select_batch'),
  students: some('validations.pls_select_atleast_one_stud'),
})

const CHIP_LEVELS = [SECTION, { ...CLASS, many: true }, { ...BATCH, many: true, load: batchesOfClasses }]
const DAY_CHIP = { id: 'day', name: 'date', date: 'day', fixed: true } as const satisfies FilterRule
const LONG_CHIP = {
  id: 'kind',
  name: { text: 'A filter whose name is far too long for the width of any telephone' },
  items: [],
} as const satisfies FilterRule

/** Shows the cascades twice: as chips that start with everything chosen, and as the pickers of an edit form. */
export function Audience() {
  const [sent, setSent] = useState('')
  const { chips } = useAudience(CHIP_LEVELS, { all: true })
  const filters = useFilters([...chips, DAY_CHIP, LONG_CHIP], { day: '2026-03-05' })
  const form = useAppForm<Values>(RULES, STORED)
  const pupils = useAudience([SECTION, CLASS, BATCH, STUDENTS, SUBJECT], { form, all: true })
  const staff = useAudience([ROLE, STAFF], { form, all: 'afterPick' })

  function send({ subject, students, faculty }: Values) {
    const name = pupils.options.subject.find(({ value }) => sameId(value, subject))?.name
    const batches = idsOf(filters.values.batch)
    setSent(`${name ?? 'No subject'}: ${students.length} students, ${faculty.length} staff, ${batches.length} batches`)
  }

  return (
    <>
      <FilterPanel filters={filters} texts={['filters', 'filters']} showCount startsOpen />
      <FormPage>
        <FormRows form={form} rows={[...pupils.rows, ...staff.rows]} />
        <SubmitButton form={form} label="save" send={send} disabled={pupils.isLoading || staff.isLoading} />
        <AppText>{sent}</AppText>
      </FormPage>
    </>
  )
}
