/*
 * Checks that delays count from the first row of a batch, stop at the cap, and restart once
 * pending timers have run.
 */
import { stagger } from './stagger'

test('a row waits for those mounted with it, and never for long', () => {
  jest.useFakeTimers()
  const waits = (...indexes: number[]) => indexes.map((index) => stagger(index, 100))
  expect(waits(0, 1, 2, 59)).toEqual([0, 100, 200, 1000])
  jest.runAllTimers()
  expect(waits(60, 61)).toEqual([0, 100])
  jest.useRealTimers()
})
