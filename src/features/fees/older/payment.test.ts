/*
 * Checks the payment arithmetic without any screen: building lines, summing them, writing the
 * request's maps, and reacting to typed text and excess discounts.
 */
import type { LegacyFeeItem } from '@/api/endpoints/fees'
import { amountOf, lineOf, mapsOf, NO_PAYMENT, typed, withoutExcess } from './payment'

const MONTH: LegacyFeeItem = { id: 1, type: 'monthly_fees', month_name: 'June', amount: 500 }
/**
 * The double space is deliberate input: a run of whitespace becomes one underscore, giving the key
 * `late_fine`.
 */
const HEAD: LegacyFeeItem = { id: 2, type: 'category_fees', month_name: 'June', typeName: 'Late  Fine', amount: 300 }

// The amount is 12.5 + 300 + 20 - 2 = 330.5, while the map cuts 12.5 to 12.
test('the maps hold whole numbers and add up equal keys, while the amount keeps its paise', () => {
  const rows = [lineOf(MONTH, '12.5'), lineOf(HEAD), lineOf({ ...HEAD, id: 3 }, '20')]
  const payment = { ...NO_PAYMENT, rows, discounts: [lineOf(MONTH, '2')] }
  expect(amountOf(payment)).toBe(330.5)
  expect(mapsOf(payment)).toEqual({
    monthlyfees: '{"June":12}',
    category: '{"June":{"late_fine":320}}',
    discountCategory: '{"June":{"June":2}}',
  })
})

test.each([
  ['', '', 'validations.this_field_req'],
  ['501', '501', 'fee.amt_not_more_than_total_amt'],
  ['-500', '500', undefined],
])('typing "%s" into a month', (keys, text, message) => {
  const [line] = typed([lineOf(MONTH)], '1', keys, true)
  expect([line!.text, line!.message]).toEqual([text, message])
})

// The limit is the amount typed into the row with the same key, not the item's own 500.
test.each([
  ['100', '100'],
  ['99', '0'],
])('a discount of 100 on a row paid with %s becomes %s', (paid, text) => {
  const payment = { ...NO_PAYMENT, rows: [lineOf(MONTH, paid)], discounts: [lineOf(MONTH, '100')] }
  expect(withoutExcess(payment).discounts[0]!.text).toBe(text)
})
