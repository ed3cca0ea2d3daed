/*
 * Turns raw exam, mark and fee fields into values for display, allowing for missing ones.
 */
import type { DashboardUpcomingExam } from '@/api/endpoints/dashboards'
import type { FeeCategoryTotal } from '@/api/endpoints/fees'
import type { Figure } from '@/api/replies'
import { showDate } from '@/base/dates'
import { num } from '@/base/format'
import { bracketed, joined, type Text } from '../lines'

/**
 * Drops blank parts, so 'Maths,,Science,' gives two names; null gives an empty list.
 */
export const subjectsOf = (subjects: Text) => subjects?.split(',').filter((name) => name.trim()) ?? []

/** An exam in several subjects runs from day to day, one in a single subject from time to time. */
export function examDays(exam: Omit<DashboardUpcomingExam, 'exam_name'>, pattern: string, to: string) {
  const start = showDate(exam.start_date, pattern)
  if (exam.subjects?.includes(',')) return joined([start, showDate(exam.end_date, pattern)], ` ${to} `)
  const times = joined([exam.start_time, exam.end_time], ' - ')
  return joined([start, bracketed(times)], ' ')
}

/**
 * Cuts decimals off without rounding: '33.50' gives 33. Null gives a dash.
 */
export function wholeMarks(marks: Figure | null | undefined) {
  const whole = parseInt(String(marks), 10)
  return Number.isNaN(whole) ? '-' : whole
}

/**
 * What is neither open nor discounted: 1000 - 150 - 50 = 800. Rounding to two decimals removes
 * floating-point residue.
 */
export function paidOf(fees: FeeCategoryTotal) {
  const paid = num(fees.amount) - num(fees.category_wise_remaining_fees) - num(fees.category_wise_discount_amount)
  return Math.round(paid * 100) / 100
}
