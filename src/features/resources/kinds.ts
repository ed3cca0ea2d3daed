import type { Feature } from '@/base/accessKeys'

/** Only a task has a due date, drafts, and a status and remark for each student. A kind's name is its own text key. */
export const RESOURCE_KINDS = {
  homework: { right: 'administrator_homework', isTask: true, hasLink: true },
  assignment: { right: 'administrator_assignment', isTask: true, hasLink: true },
  classwork: { right: 'administrator_classwork', isTask: true, hasLink: false },
  syllabus: { right: 'administrator_syllabus', isTask: false, hasLink: false },
  notes: { right: 'administrator_notes', isTask: false, hasLink: false },
  videolink: { right: 'administrator_videolink', isTask: false, hasLink: true },
} as const satisfies Record<string, { right: Feature; isTask: boolean; hasLink: boolean }>

export type Kind = keyof typeof RESOURCE_KINDS
export type TaskKind = 'homework' | 'assignment' | 'classwork'

export const isKind = (word: unknown): word is Kind => Object.keys(RESOURCE_KINDS).includes(word as string)

export const isTaskKind = (word: unknown): word is TaskKind => isKind(word) && RESOURCE_KINDS[word].isTask

/** Students hand in files for these two kinds only. */
export const takesFiles = (word: unknown) => word === 'homework' || word === 'assignment'
