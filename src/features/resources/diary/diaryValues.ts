/*
 * Builds the starting values of a form from a diary entry, or from none, in which case the ids and
 * texts are empty strings.
 */
import type { DiaryEntry } from '@/api/endpoints/resources'
import { convertDate, type DateValue } from '@/base/dates'
import type { Id } from '@/base/people'

/** `lessonTopic` and `description` show the plan that was found; the entry's own description is `details`. */
export type Values = Record<'section' | 'class' | 'batch' | 'subject', Id> &
  Record<'lessonTopic' | 'topic' | 'description' | 'details', string> & { date: DateValue }

export function toValues(entry?: DiaryEntry): Values {
  // Optional chaining lets an entry without a lesson through: its ids become '' while its own
  // `topic` and `details` are kept.
  const lesson = entry?.lesson
  return {
    date: convertDate(entry?.date),
    section: lesson?.section_id ?? '',
    class: lesson?.class_id ?? lesson?.class?.id ?? '',
    batch: lesson?.batch?.id ?? '',
    subject: lesson?.subject?.id ?? '',
    lessonTopic: '',
    topic: entry?.topic ?? '',
    description: '',
    details: entry?.description ?? '',
  }
}
