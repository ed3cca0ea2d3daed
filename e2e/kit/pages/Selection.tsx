/*
 * Buttons that open the app's ways of choosing a day, period, batch, student or branch, with a
 * calendar strip above them. Sheets answer through a promise and screens through a callback in
 * their route parameters, yet both end in the same hear function, so the answers gather in one
 * list below the buttons. The strip is apart from this: it reads and sets its own day. A second
 * component shows a searchable single choice over a fixed list.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { pickBranches, pickDay, pickPeriod } from '@/ui/dialogs/questions'
import { SelectionPage } from '@/ui/selection/SelectionPage'
import { StripCalendar } from '@/ui/selection/StripCalendar'
import { branches } from '../../../demo-school/people'
import { Openers, useAnswers } from '../Openers'

/**
 * The limits lie in two different months around the chosen day, so a calendar has to handle an end
 * at each side. The keys are spread straight into the day screen's parameters, so they must keep
 * the names that the route expects.
 */
const MARCH = { date: '2025-03-12', minDate: '2025-03-05', maxDate: '2025-04-20' }

/** Opens each screen and sheet that chooses days, batches, students or branches. */
export function Selection() {
  const { navigate } = useNavigation()
  const [answers, hear] = useAnswers()
  // Changed by a press on the strip and by the New Year button, which moves the strip to a day far
  // from March without a press on it.
  const [day, setDay] = useState(MARCH.date)
  const batch = { onBatchSelect: hear }

  // Each key is the name of an opener and each value runs only when called, so nothing opens on
  // render. The two batch openers share their callback through the spread.
  const openers = {
    'Day sheet': () => pickDay({ selected: MARCH.date, min: MARCH.minDate, max: MARCH.maxDate }).then(hear),
    'Period sheet': () => pickPeriod({ selected: { startDate: '2025-03-12', endDate: '2025-03-18' } }).then(hear),
    'Period from today': () => pickPeriod().then(hear),
    'Branch sheet': () => pickBranches({ items: branches, selected: branches.slice(0, 1) }).then(hear),
    'Day screen': () => navigate(ROUTES.customCalendar, { ...MARCH, onDateSelect: hear }),
    'One batch': () => navigate(ROUTES.selectBatch, { ...batch, selectedItems: null }),
    'Batches of a class': () =>
      navigate(ROUTES.selectBatch, { ...batch, mode: 1, classId: 2, type: 'multi', selectedItems: [{ id: 4 }] }),
    Students: () => navigate(ROUTES.selectStudent, { batchId: 1, onStudentSelect: hear }),
    'Strip to New Year': () => setDay('2026-01-01'),
  }

  return (
    <>
      <StripCalendar selectedDate={day} onDatePress={(date) => setDay(date.format('YYYY-MM-DD'))} />
      <Openers openers={openers} answers={answers} />
    </>
  )
}

/**
 * The ids are the array positions 0, 1 and 2, so zero is a real id here. The last name is long
 * enough to strain the layout of a row.
 */
const EMPLOYEES = ['Asha Patel', 'Ravi Shah', 'Venkatanarasimha Rajuvaripeta Subrahmanyam Krishnamurthy Iyer'].map(
  (name, id) => ({ id: id as Id, name }),
)

/**
 * The selected id is the string '1' while the rows carry numbers, so the second row counts as
 * chosen only if ids are compared without regard to their type.
 */
export const SearchedSelection = () => (
  <SelectionPage
    title="gate_manage.select_employee"
    search="gate_manage.search_employee"
    selectionType="single"
    items={EMPLOYEES}
    selected={{ id: '1' }}
  />
)
