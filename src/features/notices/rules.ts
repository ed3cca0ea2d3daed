/*
 * Builds the checks of the notice form. Faculty and role are demanded just for type 2. The files'
 * total must stay below 8,000,000 bytes; both arguments are captured, so a change needs a new
 * schema.
 */
import { bytes, type Files, must, req, ruleSet, some, when } from '@/ui/forms/rules'

const EMPLOYEES = 2

export const noticeFormSchema = (files: Files = [], noticeType?: number) =>
  ruleSet({
    faculty: when(noticeType === EMPLOYEES, some('validations.pls-select-employees')),
    role: when(noticeType === EMPLOYEES, some('validations.pls-select-role')),
    title: req('validations.title_is_req'),
    description: req('validations.desc_req'),
    files: must(() => bytes(files) < 8_000_000, 'validations.file_must_less_eight_mb'),
  })
