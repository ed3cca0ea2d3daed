/*
 * Pins the written forms of a date that `readDate` accepts, by passing each through `showDate`
 * with a pattern that keeps the seconds, and then checks the two shapes `wire` gives a request.
 */
import { DATE_FORMAT, showDate, wire } from './dates'

// A text with an offset is shown in the zone of the machine, so those rows compute their
// expectation from UTC: 14:30 at +05:30 is 09:00 UTC. A text of ten digits isn't taken for a date,
// because `UNDIVIDED` refuses a ninth digit.
test.each([
  ['2024-03-05', '2024-03-05 00:00:00'],
  ['05-03-2024', '2024-03-05 00:00:00'],
  ['05/03/2024', '2024-03-05 00:00:00'],
  ['2024/03/05', '2024-03-05 00:00:00'],
  ['2024.3.5', '2024-03-05 00:00:00'],
  ['20240305', '2024-03-05 00:00:00'],
  ['2024/3/5 9:05 pm', '2024-03-05 21:05:00'],
  ['20240305T143000', '2024-03-05 14:30:00'],
  ['2024-03-05 00:00:00.000000', '2024-03-05 00:00:00'],
  ['05-03-2024 09:05:07 PM', '2024-03-05 21:05:07'],
  ['2024-03-05 12:30 am', '2024-03-05 00:30:00'],
  ['2024-03-05T14:30:00', '2024-03-05 14:30:00'],
  ['2024-03-05T18:30:00.000000Z', showDate(Date.UTC(2024, 2, 5, 18, 30), DATE_FORMAT.YYYY_MM_DD_HH_MM_SS)],
  ['2024-03-05T14:30:00+05:30', showDate(Date.UTC(2024, 2, 5, 9), DATE_FORMAT.YYYY_MM_DD_HH_MM_SS)],
  ['2024-03-05T10:00:00+0530', showDate(Date.UTC(2024, 2, 5, 4, 30), DATE_FORMAT.YYYY_MM_DD_HH_MM_SS)],
  [new Date(2024, 2, 5, 14, 30), '2024-03-05 14:30:00'],
  ['0000-00-00', ''],
  ['next week', ''],
  ['1709625600', ''],
  ['', ''],
  [null, ''],
])('%s is read as %s', (value, moment) => {
  expect(showDate(value, DATE_FORMAT.YYYY_MM_DD_HH_MM_SS)).toBe(moment)
})

test('a request carries the day in its usual form or the one asked for', () => {
  expect([wire('05-03-2024'), wire('2024-03-05', DATE_FORMAT.DD_MM_YYYY), wire(undefined)]).toEqual([
    '2024-03-05',
    '05-03-2024',
    '',
  ])
})
