/*
 * Checks the ledger's sums and rules without any screen. `run` opens a ledger from small fee
 * details and plays a list of actions through `step`, and the tests then compare totals, refusals,
 * held-back dues, cards or request parts. The details of each case are laid over `PLAIN`, so a
 * case names only what differs.
 */
import type { FeeDetails, FeeDueRow } from '@/api/endpoints/fees'
import { say } from '@/base/texts/words'
import { cardsOf, dues, excessDiscount, open, parts, step, totals, type Action, type Ledger } from './ledger'

/**
 * The id serves as the category's id too, so it shows up again in the names of the request parts.
 */
const due = (id: number, amount: number | string, more?: Partial<FeeDueRow>): FeeDueRow => ({
  id,
  category: { id, type_name: 'Tuition' },
  remaining_amount: amount,
  ...more,
})
/**
 * The months stand in reverse so that the order must come from `monthIndex`. In May, April and May
 * are selected: 1000.3 + 200.10 = 1200.4.
 */
const PLAIN: FeeDetails = {
  monthIndex: { April: 0, May: 1, June: 2 },
  remaining_fees: { June: [due(3, 500)], May: [due(2, '200.10')], April: [due(1, 1000.3)] },
  discount_type: 0,
}
/**
 * Both heads have the same name and differ by position, as `once 0` and `once 1`.
 */
const ONCE = { onetime: [due(8, 300), due(9, 100)] }
/**
 * This replaces all the months of `PLAIN` with one April due, which nets 1000 - 100 = 900.
 */
const AUTO = {
  discount_type: 1,
  zero_fee_receipt: 0,
  remaining_fees: { April: [due(1, 1000, { remaining_discount: 100 })] },
}
/**
 * May's quarter ends in June, so June's 500 is selected as well. April lies in no quarter.
 */
const QUARTERS = {
  collect_fees_settings: { is_quarter_wise_fees: 1 as const },
  quarters: [{ id: 1, name: 'Q1', months: ['May', 'June'] }],
}

const amount = (key: string, text: string): Action => ({ type: 'amount', key, text })
const adjust = (text: string): Action => ({ type: 'adjust', text })
/**
 * The entry has to be added first, because a `discount` action only changes an entry that exists.
 */
const discount = (key: string, text: string): Action[] => [
  { type: 'addDiscount', key },
  { type: 'discount', key, text },
]

function run(details: Partial<FeeDetails>, actions: Action[]) {
  // Months count from 0 here, so this is 10 May 2025.
  let ledger: Ledger = open({ ...PLAIN, ...details }, new Date(2025, 4, 10))
  let refusal = ''
  for (const action of actions) {
    const next = step(ledger, action)
    // A refused action leaves the ledger alone and the run goes on; the last refusal is kept.
    if ('refusal' in next) refusal = say(next.refusal)
    else ledger = next
  }
  return { ledger, refusal }
}

// Adjusting to 850.5 first takes 400 for the one-time heads. The remaining 450.5 goes to April,
// which then pays 550.5, as its discount of 100 comes off again.
test.each<[string, Partial<FeeDetails>, Action[], number, string?]>([
  ['the months up to now add up to the paisa', {}, [], 1200.4],
  ['a quarter reaches to its last month', QUARTERS, [], 1700.4],
  ['typing that is no amount changes nothing', {}, [amount('April 1', '-500'), amount('May 2', '12a')], 1200.4],
  ['30 paise can be typed key by key', {}, ['.', '.3', '.30'].map((text) => amount('May 2', text)), 1000.6],
  ['too much is refused', {}, [amount('April 1', '1600')], 1200.4, 'Amount can not be higher than 1000.3.'],
  [
    'two heads of one name keep their discounts',
    ONCE,
    [...discount('once 0', '30'), ...discount('once 1', '10')],
    1560.4,
  ],
  ['a changed month drops the discounts', ONCE, [...discount('once 0', '30'), amount('May 2', '200')], 1600.3],
  ['a head set to 0 loses its automatic discount', { ...AUTO, ...ONCE }, [amount('April 1', '0')], 400],
  ['no automatic discount without the setting', { ...AUTO, zero_fee_receipt: undefined }, [], 1000],
  ['adjusting to the total changes nothing', AUTO, [adjust('900')], 900],
  ['adjusting spreads over net amounts', { ...AUTO, ...ONCE }, [adjust('850.5')], 850.5],
  ['adjusting to no amount', {}, [adjust('1x')], 1200.4, 'Invalid Adjust Amount'],
  [
    'adjusting under the one-time heads',
    ONCE,
    [...discount('once 0', '50'), adjust('360')],
    1550.4,
    'Adjustment amount should be higher than onetime fees',
  ],
])('%s', (_case, details, actions, total, refusal = '') => {
  const outcome = run(details, actions)
  expect([totals(outcome.ledger).totalAmount, outcome.refusal]).toEqual([total, refusal])
})

// April set to 0 is still selected and so isn't skipped, whereas a removed April is.
test.each<[Partial<FeeDetails>, Action[], string | false]>([
  [{ previous_year_fees: [] as never }, [], false],
  [{}, [{ type: 'remove', key: 'April 1' }], 'Previous Month'],
  [{}, [amount('April 1', '0')], false],
  [ONCE, [amount('once 0', '1')], 'Onetime'],
  [{ previous_year_fees: { 2023: 5 } }, [], 'Previous Year'],
  [{ previous_year_fees: { 2023: 5 }, collect_fees_settings: { allow_collect_fees_on_previous_fees: 1 } }, [], false],
])('with the fee details %j and the actions %j, the receipt is held back for: %s', (details, actions, text) => {
  // `messageText` names a reason even when nothing is owed, so it counts only together with
  // `holdsBack`.
  const { holdsBack, messageText } = dues(run(details, actions).ledger, false)
  expect(holdsBack && messageText).toBe(text)
})

test('a discount above its lowered head is found at Save', () => {
  // The discount of 200 is accepted while the head pays 300, and it survives the lowering because
  // only monthly changes drop discounts.
  const { ledger } = run(ONCE, [...discount('once 0', '200'), amount('once 0', '50')])
  expect(say(excessDiscount(ledger)!.refusal)).toBe('Discount can not be higher than 50.')
})

test('a month outside every quarter has a card of its own', () => {
  expect(cardsOf(run(QUARTERS, []).ledger).map(({ title }) => title)).toEqual(['April', 'Q1'])
})

test('every row is a part, even beside another of the same name', () => {
  // The two dues without a category both fall back to the month's name, so two parts share one
  // name and neither may be lost.
  const remaining_fees = {
    April: [due(7, 10), due(1, 5, { is_late_fees: 1 }), due(2, 20, { category: null }), due(3, 30, { category: null })],
  }
  expect(parts(run({ ...ONCE, remaining_fees }, [amount('once 1', ''), ...discount('once 0', '12.')]).ledger)).toEqual([
    ['fees[April][7]', 10],
    ['fees[April][late_fees]', 5],
    ['fees[April][April]', 20],
    ['fees[April][April]', 30],
    ['onetime_discount[8]', 12],
    ['onetime_fees[8]', 300],
    ['onetime_fees[9]', 0],
  ])
})
