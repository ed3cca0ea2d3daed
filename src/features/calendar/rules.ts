import { link, onOrAfter, req, ruleSet, some, when } from '@/ui/forms/rules'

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
