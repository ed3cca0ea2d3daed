/*
 * Builds the validation rules for the online exam form and for the exam paper upload. The upload
 * rules are fixed, while the exam rules depend on values from the form itself, so OnlineExamForm
 * builds them again when one of those inputs changes. The question mode decides which number
 * fields are checked at all.
 */
import { i18n } from '@/base/texts/i18n'
import type { KeyOrText } from '@/base/texts/words'
import { isNumber, must, number, req, ruleSet, when } from '@/ui/forms/rules'

export const addOnlineExamFormSchema = (
  questionMode: string,
  resultType: number | string,
  minutes: number,
  hasNegativeMarks: number | string,
  questions: number,
) => {
  // The same test guards both time fields, so a wrong order is reported at each of them with its
  // own message. It reads the minutes given when the rules were built, not the field's value.
  const inOrder = (key: KeyOrText) => must(() => minutes >= 0, key)
  // With 12 questions available, 12 passes and 13 is refused with 12 in the message. With none
  // available no count can pass: 1 is above the limit and 0 is below the minimum, so a separate
  // message points to the chapters. The text is translated while the rules are built, because the
  // number has to be filled in.
  const tooMany = questions === 0 ? 'select_chapter_has_max_que' : 'you_can_add_max'
  return ruleSet({
    class: req('validations.class_required'),
    batch: req('validations.batch_required'),
    subject: req('validations.subject_required'),
    chapter: req('validations.chapter_required'),
    title: req('validations.pls_enter_title'),
    topic: req('validations.pls_enter_topic'),
    date: req('validations.date_required'),
    starttime: [inOrder('validations.start_time_less_than_end_time'), req('validations.start_time_required')],
    endtime: [inOrder('validations.end_time_more_than_start_time'), req('validations.end_time_required')],
    selectedQuestions: req('validations.pls_select_que_type'),
    ...(questionMode === 'manual' && {
      question: req('validations.pls_select_que'),
      totalMarks: number(isNumber('validations.pls_select_que'), req('validations.pls_select_que')),
      passingmarks: number(
        isNumber('validations.passing_marks_req'),
        req('validations.passing_marks_req'),
        must((marks, { totalMarks }) => marks <= totalMarks, 'validations.passing_marks_less_total_marks'),
      ),
    }),
    ...(questionMode === 'random' && {
      random: number(
        isNumber('validations.random_number_req'),
        req('validations.random_number_req'),
        must((count) => count <= questions, i18n.t(`validations.${tooMany}`, { maxQ: questions }) as KeyOrText),
        must((count) => count >= 1, 'validations.random_number_req'),
      ),
    }),
    resultType: req('validations.result_type_req'),
    resultdate: when(Number(resultType) === 1, req('validations.result_date_req')),
    negativemark: when(
      Number(hasNegativeMarks) === 1,
      must((mark) => /^(0(\.\d+)?|1(\.0+)?)$/.test(mark), 'validations.pls_enter_number_between'),
    ),
    hasNegativeMarks: req('validations.nagative_marks_req'),
  })
}

/**
 * `files` is the text that counts the picked files, so this proves that something was picked but
 * not that it may be sent.
 */
export const createExamPaperFormSchema = () =>
  ruleSet({
    class: req('validations.class_required'),
    batch: req('validations.batch_required'),
    exam: req('validations.exam_required'),
    type: req('validations.exam_type_required'),
    files: req('validations.pls_upload_file'),
  })
