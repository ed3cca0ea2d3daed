/*
 * Defines what the resource, lesson planning and diary forms require before they can be sent, each
 * failed rule naming its message. The two resource schemas are functions because they depend on
 * things outside the form values: the picked files and the kind. The other two are fixed and can
 * be shared.
 */
import { bytes, type Files, link, must, onOrAfter, req, ruleSet, some, when } from '@/ui/forms/rules'

/**
 * The dates are compared only if both are set, so an empty one gets no message from this rule. The
 * same day for both is accepted.
 */
const submissionDate = when(
  ({ submissionDate, workDate }) => !!submissionDate && !!workDate,
  onOrAfter('workDate', 'validations.submission_date_greater_equal_than_work_date'),
)

/**
 * The limit is exclusive: 7,680,999 bytes pass and 7,681,000 don't. The files are those given when
 * the schema was built, so a new selection needs a new schema.
 */
export const sendAttachmentsFormSchema = (files: Files = []) =>
  ruleSet({
    batch: req('validations.pls_select_batch'),
    students: some('validations.pls_select_atleast_one_stud'),
    type: req('validations.type_is_req'),
    title: req('validations.title_is_req'),
    description: req('validations.desc_req'),
    submissionDate,
    files: must(() => bytes(files) < 7_681_000, 'validations.file_must_less_eight_mb'),
  })

/**
 * A link is checked for every kind but required only for a video link. Without a kind it is
 * therefore optional. Unlike in the older form, the batch is a list here and needs at least one
 * entry.
 */
export const resourceFormSchema = (files: Files = [], kind?: string) =>
  ruleSet({
    class: req('validations.pls_select_class'),
    batch: some('validations.pls_select_batch'),
    title: req('validations.title_is_req'),
    description: req('validations.desc_req'),
    students: some('validations.pls_select_atleast_one_stud'),
    subject: req('validations.subject_required'),
    link: [link, when(kind === 'videolink', req('validations.pls-enter-link'))],
    submissionDate,
    files: must(() => bytes(files) < 8_000_000, 'validations.file_must_less_eight_mb'),
  })

export const lessonPlanningFormSchema = ruleSet({
  batch: req('validations.pls_select_batch'),
  class: req('validations.pls_select_class'),
  description: req('validations.pls_enter_lesson_desc'),
  date: req('validations.pls_select_lesson_date'),
  topic: req('validations.pls_enter_lesson_topic'),
  subject: req('validations.pls_select_lesson_sub'),
})

/**
 * A diary entry asks for all that a lesson plan does, and also for its own topic and details.
 */
export const teachersDiaryFormSchema = ruleSet({
  date: req('validations.pls_select_diary_date'),
  batch: req('validations.pls_select_batch'),
  class: req('validations.pls_select_class'),
  description: req('validations.pls_enter_lesson_desc'),
  topic: req('validations.pls_enter_diary_topic'),
  subject: req('validations.pls_select_lesson_subject'),
  lessonTopic: req('validations.pls_enter_lesson_topic'),
  details: req('validations.pls_enter_diary_details'),
})
