/*
 * Builds the checks for creating an exam and for entering marks. The factories take what their
 * rules depend on, so another marking type or total needs a new schema. A rule that compares two
 * fields stands on both of them, each time with its own message.
 */
import { type DateValue, readDate, showDate } from '@/base/dates'
import { i18n } from '@/base/texts/i18n'
import type { KeyOrText } from '@/base/texts/words'
import { each, filled, isNumber, must, number, req, ruleSet } from '@/ui/forms/rules'

/**
 * The hours and minutes are padded with zeros, so comparing the texts compares the times: '09:30'
 * comes before '14:05'. The date part doesn't count.
 */
const timeOfDay = (time: DateValue) => showDate(time, 'HH:mm')

/**
 * An undefined time passes, which leaves it to the required rule.
 */
const isTime = must((time) => time === undefined || !!readDate(time), 'validations.enter_valid_time_slot')

const GRADE = 3

/**
 * For `GRADE` the spread value is false and adds nothing, so the marks have no rules.
 */
export const createExamFormSchema = (markingType: number) =>
  ruleSet({
    class: req('validations.class_required'),
    batch: req('validations.batch_required'),
    subject: req('validations.subject_required'),
    topic: req('validations.pls_enter_topic'),
    date: req('validations.date_required'),
    starttime: [
      isTime,
      req('validations.start_time_required'),
      must((start, { endtime }) => timeOfDay(start) <= timeOfDay(endtime), 'validations.start_time_less_than_end_time'),
    ],
    endtime: [
      isTime,
      req('validations.end_time_required'),
      must((end, { starttime }) => timeOfDay(end) >= timeOfDay(starttime), 'validations.end_time_more_than_start_time'),
    ],
    ...(markingType !== GRADE && {
      passingmarks: number(
        isNumber('validations.pls_enter_valid_passing_marks'),
        req('validations.passing_marks_req'),
        must((marks, { totalmarks }) => marks < totalmarks, 'validations.passing_marks_less_total_marks'),
      ),
      totalmarks: number(
        isNumber('validations.pls_enter_valid_total_marks'),
        req('validations.total_marks_required'),
        must((marks, { passingmarks }) => marks > passingmarks, 'validations.total_marks_more_than_passing_marks'),
      ),
    }),
  })

/**
 * A mark equal to the total is allowed. The message is translated when the schema is built.
 */
export const takeExamMarksFormSchema = (total = 0) =>
  ruleSet({
    mark: each([
      filled('validations.pls_fill_mark_detail'),
      must(
        (mark) => Number(mark) <= total,
        i18n.t('validations.not_allow_enter_greater_than_marks', { marks: total }) as KeyOrText,
      ),
    ]).required('validations.this_field_req'),
  })
