/*
 * Builds the validation rules for the visitor form, with the photos passed in from outside because
 * the form's own `attachment` value stays an empty string.
 */
import { digits, isNumber, must, number, req, ruleSet } from '@/ui/forms/rules'

/**
 * A photo is required only for a new entry: an empty list fails with `create`, but passes with
 * `edit` or no mode.
 */
export const gateVisitorFormSchema = (photos: unknown[] = [], mode?: string) =>
  ruleSet({
    name: req('validations.pls_enter_visitor_name'),
    date: req('validations.pls_select_visit_date'),
    contact: number(
      isNumber('validations.pls_enter_valid_number'),
      req('validations.visitor_number_req'),
      digits(10, 'validations.number_must_10_digit'),
    ),
    whomToMeet: req('validations.select_whom_to_meet'),
    purpose: req('validations.purpose_req'),
    category: req('validations.category_req'),
    attachment: must(() => photos.length > 0 || mode !== 'create', 'validations.attachment_req'),
  })
