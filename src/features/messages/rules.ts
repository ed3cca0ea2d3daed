/*
 * Holds the checks for the number, template, poll and complaint forms, where each rule names the
 * translation key of the message for its failure.
 */
import { digits, each, filled, onOrAfter, req, ruleSet, some, when } from '@/ui/forms/rules'

export const addNumberFormSchema = ruleSet({
  telephone: [req('validations.pls_enter_proper_number'), digits(10, 'validations.pls_enter_10_digits')],
})

export const addTemplateFormSchema = ruleSet({
  name: req('validations.pls_enter_temp_title'),
  content: req('validations.pls_enter_temp_content'),
})

const CUSTOM_ANSWERS = 1

/**
 * Both `when` conditions are settled while the schema is built, so it has to be built again when
 * an argument changes. With `optionType` 2 and no `batches` both conditions hold, and with 1 and
 * one batch neither does.
 */
export const createPollSchema = (optionType: number, batches: unknown[] = []) =>
  ruleSet({
    title: req('validations.pls_enter_poll_title'),
    topic: req('validations.pls_enter_poll_desc'),
    status: req('validations.pls_select_status'),
    type: req('validations.pls_select_poll_option_type'),
    options: each(ruleSet({ ans: when(optionType !== CUSTOM_ANSWERS, filled('validations.pls_enter_option')) })),
    startdate: req('validations.start_date_req'),
    enddate: [
      req('validations.end_date_req'),
      onOrAfter('startdate', 'validations.enddate_must_greater_than_startdate'),
    ],
    resultShow: req('validations.you_want_show_result_or_not'),
    pollFor: req('validations.require_to_specify_poll_users'),
    batch: when(batches.length === 0, some('validations.pls_select_batch')),
  })

export const complainFormSchema = ruleSet({
  title: req('validations.pls_enter_title'),
  description: req('validations.pls_add_description'),
  user: req('validations.pls_select_employee'),
  priority_level: req('validations.pls_select_priority'),
})
