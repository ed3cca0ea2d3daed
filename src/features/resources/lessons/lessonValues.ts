/*
 * Holds the empty values of the lesson plan form and converts a stored plan to form values and
 * those back to a request body.
 */
import type { LessonFields, LessonSave } from '@/api/endpoints/resources'
import { DATE_FORMAT, readDate, wire } from '@/base/dates'
import type { Id } from '@/base/people'
import type { Scope } from '@/session/scope'

export type Values = Record<'section' | 'class' | 'batch' | 'subject', Id> & {
  topic: string
  description: string
  date: Date | null
}

export const EMPTY: Values = { section: '', class: '', batch: '', subject: '', topic: '', description: '', date: null }

/**
 * A plan may lack a section, which becomes ''. A date that can't be read becomes null.
 */
export const toValues = (plan: LessonFields): Values => ({
  section: plan.section_id ?? '',
  class: plan.class_id,
  batch: plan.batch_id,
  subject: plan.subject_id,
  topic: plan.topic,
  description: plan.description,
  date: readDate(plan.date)?.toDate() ?? null,
})

/**
 * Ids may be numbers or texts in the form, so a batch of 1 is sent as '1'. The section goes out as
 * it is.
 */
export const toBody = (values: Values, { branch_id, academic_year_id, user_id }: Scope): LessonSave => ({
  date: wire(values.date, DATE_FORMAT.DD_MM_YYYY),
  section_id: values.section,
  class_id: String(values.class),
  batch_id: String(values.batch),
  subject_id: String(values.subject),
  topic: values.topic,
  description: values.description,
  created_by: user_id,
  branch_id,
  academic_year_id,
})
