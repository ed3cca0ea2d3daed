/*
 * Builds the validation rules of three forms: a calendar entry, an event gallery and a gate
 * visitor. Each builder takes the state that decides which fields are needed, and returns a rule
 * set keyed by field name. Picked images and photos come in as arguments and are read by closures,
 * so a schema built earlier keeps checking the array it was given. The codes of `eventFor` differ
 * between the first two builders: 2 stands for employees in one and for batches in the other.
 */
import {
  areAll,
  digits,
  type Files,
  isNumber,
  link,
  must,
  noEmoji,
  number,
  onOrAfter,
  req,
  ruleSet,
  some,
  when,
} from '../rules'

/** `eventFor` is 1 for students, 2 for employees and 3 for both. */
export const calendarEventFormSchema = (eventFor: number, kind = 'event') =>
  ruleSet({
    batch: when(eventFor === 1, some('validations.pls_select_batch')),
    users: when(eventFor === 2, some('validations.pls_select_employee')),
    eventTitle: req(kind === 'event' ? 'validations.pls_add_event_name' : 'new_calendar.pls_enter_holiday_title'),
    startDate: req('validations.pls_select_start_date'),
    endDate: [
      req('validations.pls_select_end_date'),
      onOrAfter('startDate', 'validations.enddate_must_greater_than_startdate'),
    ],
    eventType: when(kind === 'event', req('validations.pls_select_event_type')),
    color: req('validations.pls_select_color'),
    // A holiday's form hides the link field.
    referenceLink: when(kind === 'event', link),
  })

/** `eventFor` is 1 for everyone, 2 for batches and 3 for employees. */
export const addEventGallerySchema = (eventFor?: number, images: Files = []) =>
  ruleSet({
    name: [noEmoji, req('validations.pls_add_event_name')],
    files: [
      must(() => images.length > 0, 'validations.pls_select_image'),
      must(() => images.length <= 20, 'validations.max_img_limit_20'),
      must(() => areAll(images, 'jpg', 'png', 'jpeg'), 'validations.pls_select_only'),
    ],
    eventFor: req('validations.pls_select_event_for'),
    section: when(eventFor === 2, some('validations.pls_select_section')),
    faculty: when(eventFor === 3, some('validations.pls-select-faculty')),
    eventDesc: noEmoji,
  })

/**
 * A photo is demanded only in the mode `create`. With no photos, `create` makes both halves of the
 * attachment test false, while `edit` or an omitted mode passes.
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
