/*
 * Runs the cascade of dependent choices through real pickers, once as form rows and once as filter
 * chips, against the demo school's replies. `show` signs in, queues planned replies and renders.
 * The `Form` or `Panel` under test then points `read` at its values and reports each render to
 * `drawn`. The tests act through `press`, `pick` and `toggle`, and compare the ids from `held`,
 * the last `drawn` call or the requests that were sent.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect, type ReactElement } from 'react'
import type { FieldValues } from 'react-hook-form'
import { Provider } from 'react-redux'
import { AppProvider } from '@/app/AppProvider'
import { adminSession } from '@/app/testing'
import { dialogs } from '@/base/dialogStack'
import { setBranchData } from '@/session/slice'
import type { Planned } from '../../../demo-school/school'
import { AppTextInput } from '../controls/AppTextInput'
import { FilterPanel } from '../filters/FilterPanel'
import { useFilters, type FilterRule } from '../filters/useFilters'
import { field } from '../forms/field'
import { FormRows, useAppForm } from '../forms/form'
import { NO_RULES } from '../forms/rules'
import { BATCH, batchesOfClasses, CLASS, ROLE, SECTION, STAFF, STUDENTS, SUBJECT } from './levels'
import { useAudience, type Level } from './useAudience'
import { idsOf } from './useOptions'

// Unsealing the token takes real time, which fake timers don't wait for.
jest.mock('@/device/seal', () => ({ seal: async (text: string) => text, open: async (text: string) => text }))

const LESSON = [SECTION, CLASS, BATCH, SUBJECT]
const CLASSES = { ...CLASS, many: true }
/**
 * `BATCH` sends a single `class_id`, so a list of classes needs the other load, which sends them
 * all.
 */
const BATCHES = { ...BATCH, many: true, load: batchesOfClasses }
const rows = (...ids: number[]) => ids.map((value) => ({ value, label: '' }))

/**
 * It is called after each render of the block, so a test that counts calls must clear it first.
 */
const drawn = jest.fn()
/**
 * The mounted block sets this in an effect, so it can be used only after `show`.
 */
let read: () => object
/** Gives the ids that each field or filter holds, leaving out the empty ones. */
const held = () =>
  Object.fromEntries(
    Object.entries(read()).flatMap(([name, value]) => (idsOf(value).length ? [[name, idsOf(value)]] : [])),
  )

/**
 * Time passes in five steps, each in its own `act`, so that work started by one step's render can
 * finish in a later one.
 */
async function wait(ms = 100) {
  for (let step = 0; step < 5; step++) await act(() => jest.advanceTimersByTimeAsync(ms / 5))
}

async function press(name: string | RegExp, role = 'button') {
  fireEvent.press(screen.getByRole(role, { name }))
  await wait()
}

/**
 * A single choice is taken at the press of its row, without "Apply".
 */
async function pick(opener: RegExp, row: string) {
  await press(opener)
  await press(row, 'radio')
}

/**
 * A name that is already ticked gets unticked. Without names, the sheet is applied unchanged.
 */
async function toggle(opener: RegExp, ...names: string[]) {
  await press(opener)
  for (const name of names) await press(name, 'checkbox')
  await press('Apply')
}

/**
 * The order matters: the session needs real timers, so the fake ones start after it, and the plans
 * must be queued before the first render sends its requests.
 */
async function show(block: ReactElement, ...planned: Planned[]) {
  const { school, store } = await adminSession()
  store.dispatch(setBranchData({ branchId: 1, attendanceType: 1, branchName: '', totalBranch: 1 }))
  planned.forEach((plan) => school.next(plan))
  jest.useFakeTimers()
  dialogs.set([])
  const wrapper = ({ children }: { children: ReactElement }) => (
    <AppProvider>
      <Provider store={store}>{children}</Provider>
    </AppProvider>
  )
  render(block, { wrapper })
  await wait()
  const asked = (path: string) => school.requests.filter((request) => request.path.includes(path))
  return { school, asked }
}

// The next test's session would otherwise start under fake timers.
afterEach(() => jest.useRealTimers())

describe('in a form', () => {
  type Props = { levels: Level[]; all?: Level['all']; stored?: FieldValues }

  function Form({ levels, all, stored }: Props) {
    const form = useAppForm<FieldValues>(NO_RULES, {}, stored)
    const audience = useAudience(levels, { form, all })
    // Without a dependency list this runs after every render, which makes `drawn` a render counter
    // too.
    useEffect(() => {
      read = form.getValues
      drawn(audience)
    })
    return <FormRows form={form} rows={[...audience.rows, field('topic', AppTextInput, { label: 'title' })]} />
  }

  // Stored ids are strings and the offered ones are numbers, so these tests also need the two to
  // match.
  const STORED = { section: '1', class: '2', batch: '4', subject: '3' }

  test('stored ids show by their names, and typing elsewhere draws nothing again', async () => {
    await show(<Form levels={LESSON} stored={STORED} />)
    for (const name of ['Primary', 'Class 2', '2-B', 'Hindi']) expect(screen.getByText(name)).toBeOnTheScreen()
    drawn.mockClear()
    fireEvent.changeText(screen.getByLabelText('Title'), 'Fractions')
    await wait()
    // The hook watches only its levels' ids and request keys, and the topic is in neither.
    expect(drawn).not.toHaveBeenCalled()
  })

  test('a choice empties the levels below, which offer only the reply to the newest choice', async () => {
    const { school } = await show(<Form levels={LESSON} stored={STORED} />)
    // The reply for Class 3 is held back, so that it arrives after Class 1 has been chosen.
    school.next({ path: 'batch-list', delay: 5000 })
    await pick(/Select Class/, 'Class 3')
    expect(drawn.mock.lastCall[0]).toMatchObject({ isLoading: true, options: { batch: [], subject: [] } })
    await pick(/Select Class/, 'Class 1')
    // A stored record that comes now must not refill the subject, because the choice of a class
    // has marked the levels below as typed.
    screen.rerender(<Form levels={LESSON} stored={{ ...STORED, subject: '2' }} />)
    // This outlasts the delay of 5000, so the late reply for Class 3 has had its chance to replace
    // the batches of Class 1.
    await wait(6000)
    expect(held()).toEqual({ section: ['1'], class: [1] })
    expect(drawn.mock.lastCall[0]).toMatchObject({
      isLoading: false,
      options: { batch: [{ name: '1-A' }, { name: '1-B' }] },
    })
    await press(/Select Subject/)
    expect(screen.getByText('Please Select Batch First')).toBeOnTheScreen()
  })

  test('options that failed are asked for again at a press, and only then', async () => {
    const { asked } = await show(<Form levels={LESSON} />, { path: 'section/list', status: 500 })
    await pick(/Select Class/, 'Class 1')
    // Picking a class changes the form's state, yet the failed list isn't requested again. Only
    // the press on its own picker below does that.
    expect(asked('section/list')).toHaveLength(1)
    await pick(/Select Section/, 'Secondary')
    // The class is gone because a new section clears everything below it.
    expect(held()).toEqual({ section: [2] })
  })

  const some = expect.arrayContaining([expect.anything()])
  // Ticking all batches gives more than one, so this level stays hidden and must get no ticks.
  const hidden = { ...STUDENTS, when: ({ batch }: FieldValues) => batch?.length === 1 }
  // In the third case the stored class cancels its own ticking and that of the batches below. In
  // the last one nothing is picked, so "afterPick" never starts.
  test.each<[string, Props, object]>([
    ['every level', { levels: [ROLE, STAFF], all: true }, { role: some, faculty: some }],
    ['no hidden level', { levels: [CLASSES, BATCHES, hidden], all: true }, { class: some, batch: some }],
    [
      'nothing at or below a stored choice',
      { levels: [CLASSES, BATCHES], all: true, stored: { class: rows(2) } },
      { class: [2] },
    ],
    ['nothing in an edit', { levels: [CLASSES, BATCHES], all: 'afterPick' }, {}],
  ])('`all` ticks %s', async (_case, props, expected) => {
    await show(<Form {...props} />)
    expect(held()).toEqual(expected)
    expect(drawn.mock.lastCall[0].isLoading).toBe(false)
  })

  // Automatic ticks, unlike a user's choice, don't mark a field as typed, so the record may still
  // overwrite them.
  test('a record that comes after the ticks replaces them', async () => {
    await show(<Form levels={[CLASSES, BATCHES]} all />)
    screen.rerender(<Form levels={[CLASSES, BATCHES]} all stored={{ class: rows(2), batch: rows(4) }} />)
    await wait()
    expect(held()).toEqual({ class: [2], batch: [4] })
  })

  // Class 99 is not on offer, but it must survive. Had the unchanged choice counted as a new one,
  // "afterPick" would have ticked every batch instead of leaving 4.
  test('several choices that are applied unchanged stay as they are, also those no longer offered', async () => {
    const stored = { class: rows(99, 2), batch: rows(4) }
    await show(<Form levels={[CLASSES, { ...BATCHES, all: 'afterPick' }]} stored={stored} />)
    await toggle(/Select Class/)
    expect(held()).toEqual({ class: [99, 2], batch: [4] })
  })

  // The classes go from 1 and 2 to 1 and 3. Batches 1 and 2 belong to Class 1, and 5 and 6 to
  // Class 3. With `keeps`, batch 2 therefore stays, while batch 4 goes with Class 2.
  test.each<[string, Partial<Level>, Planned[], unknown]>([
    ['nothing', {}, [], undefined],
    ['all', { all: 'afterPick' }, [], [1, 2, 5, 6]],
    ['nothing when its load fails', { all: 'afterPick' }, [{ path: 'batches-by-classes', status: 500 }], undefined],
    ['what it still offers', { keeps: true }, [], [2]],
  ])('after a choice above, a level holds %s', async (_case, rule, planned, batch) => {
    const levels = [CLASSES, { ...BATCHES, ...rule }]
    const { school } = await show(<Form levels={levels} stored={{ class: rows(1, 2), batch: rows(2, 4) }} />)
    // Queued after `show`, the failure meets the request that follows the new choice, not the one
    // at opening.
    planned.forEach((plan) => school.next(plan))
    await toggle(/Select Class/, 'Class 2', 'Class 3')
    expect(held()).toEqual({ class: [1, 3], batch })
    // A failed load must end the wait too, or a form that disables saving meanwhile would stay
    // locked.
    expect(drawn.mock.lastCall[0].isLoading).toBe(false)
  })
})

describe('as chips', () => {
  function Panel({ levels, more = [], initial }: { levels: Level[]; more?: FilterRule[]; initial?: object }) {
    const filters = useFilters([...useAudience(levels).chips, ...more], { ...initial })
    useEffect(() => {
      read = () => filters.values
      drawn(filters.values)
    })
    return <FilterPanel filters={filters} startsOpen showCount />
  }

  const CHOSEN = { class: { value: 1, label: 'Class 1' }, batch: rows(1) }

  test('the class comes first; another class empties the batches and offers its own', async () => {
    const { asked } = await show(<Panel levels={[CLASS, BATCHES]} />)
    await press('Batch')
    expect(screen.getByText('Please select class')).toBeOnTheScreen()
    await pick(/^Class/, 'Class 1')
    await toggle(/^Batch/, '1-A')
    await toggle(/^Batch, \(1\) batch Selected/, '1-B')
    expect(held()).toEqual({ class: [1], batch: [1, 2] })
    await pick(/^Class/, 'Class 2')
    await toggle(/^Batch/, '2-A')
    expect(held()).toEqual({ class: [2], batch: [3] })
    // The class list doesn't depend on any choice and is fetched once. The batches are fetched
    // once for each class, and opening them again for the same class sends nothing.
    expect([asked('class-list').length, asked('batches-by-classes').length]).toEqual([1, 2])
  })

  test('several choices that are applied unchanged clear nothing', async () => {
    await show(<Panel levels={[CLASSES, BATCHES]} initial={{ class: rows(1), batch: rows(1) }} />)
    await toggle(/^Class/)
    expect(held()).toEqual({ class: [1], batch: [1] })
  })

  test('an empty choice is no filter', async () => {
    await show(<Panel levels={[CLASS, BATCHES]} initial={CHOSEN} />)
    await toggle(/^Batch/, '1-A')
    // `held` leaves out empty lists, so the raw values are compared, strictly, to show that the
    // `batch` key itself is gone.
    expect(read()).toStrictEqual({ class: CHOSEN.class })
  })

  test.each<[string, Partial<Level>, object]>([
    ['with those below', {}, {}],
    ['alone', { removesAlone: true }, { batch: [1] }],
  ])('a cross removes its filter %s', async (_case, rule, expected) => {
    await show(<Panel levels={[{ ...CLASS, ...rule }, BATCHES]} initial={CHOSEN} />)
    await press('Clear Class')
    expect(held()).toEqual(expected)
  })

  test('options follow a filter that does not clear them', async () => {
    await show(<Panel levels={[{ ...CLASS, clears: [] }, BATCHES]} initial={CHOSEN} />)
    await toggle(/^Batch/, '1-B')
    await pick(/^Class/, 'Class 2')
    // With `clears` empty, batches 1 and 2 of the former class stay chosen, although the sheet now
    // offers those of Class 2.
    expect(held()).toEqual({ class: [2], batch: [1, 2] })
    await press(/^Batch/)
    expect(screen.getByRole('checkbox', { name: '2-A' })).toBeOnTheScreen()
  })

  // The second request is still under way at the reset, so its reply must not open the sheet that
  // the press had asked for.
  test('options that failed are asked for again, and open nothing when they come after a reset', async () => {
    const path = 'batches-by-classes'
    const { school, asked } = await show(<Panel levels={[CLASS, BATCHES]} />, { path, status: 500 })
    await pick(/^Class/, 'Class 1')
    await press('Batch')
    school.next({ path, delay: 1000 })
    await press('Batch')
    await press('Reset')
    await wait(2000)
    expect(asked(path)).toHaveLength(2)
    expect(screen.queryByText('Apply')).not.toBeOnTheScreen()
  })

  test('chips that open with everything chosen are filled at once; a reset empties them and leaves a fixed day', async () => {
    const levels = [
      { ...CLASSES, all: true },
      { ...BATCHES, all: true },
    ]
    const day = { id: 'day', name: 'date', date: 'day', fixed: true } as const
    // Calls left from earlier tests would add their own keys to the set below.
    drawn.mockClear()
    await show(<Panel levels={levels} more={[day]} initial={{ day: '2026-03-05' }} />)
    // Only two states may ever be drawn: the day alone, and everything filled. A render with
    // classes but no batches would add a third.
    expect(new Set(drawn.mock.calls.map(([values]) => Object.keys(values).join()))).toEqual(
      new Set(['day', 'day,class,batch']),
    )
    await press('Date, 05-03-2026')
    await press('9 March 2026')
    await wait(500)
    await press('Reset')
    // The reset keeps the day as last chosen, not the initial 5 March, and doesn't tick the
    // classes and batches again.
    expect(read()).toStrictEqual({ day: '2026-03-09' })
  })
})
