/*
 * Numbers the kinds of notice, reads a record's kind, and narrows the kinds on offer to those the
 * person has a right to.
 */
import { NOTICE_TYPES } from '@/base/tables'
import type { Access } from '@/session/rights/access'

export const KIND = { school: 1, employees: 2, classes: 3 } as const

/** A notice without a known kind is one for classes. */
export const kindOf = ({ notice_type }: { notice_type?: unknown }) =>
  Object.values(KIND).find((kind) => kind === Number(notice_type)) ?? KIND.classes

/**
 * The keys are the numbers in `KIND`, so both must change together.
 */
const RIGHTS = { 1: 'schoolNotice', 2: 'employeeNotice', 3: 'classNotice' } as const

export const permittedKinds = (can: Access['can']) => NOTICE_TYPES.filter(({ value }) => can(RIGHTS[value]))
