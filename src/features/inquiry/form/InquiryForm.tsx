/*
 * Creates or edits an inquiry in a form whose fields depend on the school's settings. Two loads
 * bring the custom field definitions and the visibility rules; both feed the schema, the sections
 * on the screen and the body that is sent. A stored row is turned into form values on the way in,
 * and the values are turned into a request body on the way out, so the server's format stays out
 * of the inputs.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import {
  useAddInquiryNewMutation,
  useInquiryFieldsVisibleMutation,
  useUpdateInquiryNewMutation,
  type InquiryRecord,
} from '@/api/endpoints/inquiry'
import { useLazyGetOldSchoolDataQuery } from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { FoldingForm } from '@/ui/forms/FoldingForm'
import { SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { usePreviousSchools } from '@/ui/forms/PreviousSchoolField'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryFailed } from '@/ui/lists/TryAgain'
import { ACADEMIC_YEAR, CLASS, lookups } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import {
  answerValues,
  emptyValues,
  readAnswers,
  schemaOf,
  toBody,
  toValues,
  type FieldName,
  type Values,
} from './inquiryValues'
import { sectionsOf } from './sections'

/**
 * The parameters may be missing altogether, which opens an empty form for a new inquiry.
 */
type Props = StaticScreenProps<{ mode?: 'create' | 'edit'; item?: InquiryRecord; updatePage?: () => void } | undefined>

/**
 * A level's id doubles as the name of the form field it fills, so it is narrowed to the names the
 * sections know.
 */
type FieldLevel = Level & { id: FieldName }

const YEAR: FieldLevel = { ...ACADEMIC_YEAR, id: 'academic_year_id' }

/**
 * The class list is requested for the chosen academic year, which is why this level names the year
 * in `after` and reads its id in the request.
 */
const CLASS_OF_YEAR: FieldLevel = {
  ...CLASS,
  id: 'class_id',
  name: 'class_name',
  after: ['academic_year_id', 'academic_year'],
  load: optionsFrom(
    lookups.getClassList,
    ({ place, userId, id }) => ({ ...place, academic_year_id: id('academic_year_id'), user_id: userId }),
    (reply) => reply.data,
  ),
}

const STAFF_MEMBER: FieldLevel = {
  id: 'discussion_with',
  name: 'select_discuss_with',
  title: 'discuss_with',
  search: 'search',
  load: optionsFrom(
    lookups.getEmployeeListForWeb,
    ({ place }) => place,
    (reply) => reply.data?.map(({ id, full_name }) => ({ value: id, label: full_name })),
  ),
}

export default function InquiryForm({ route }: Props) {
  const { mode, item, updatePage } = route.params ?? {}
  // An item passed without the 'edit' mode is ignored, and 'edit' without an item falls back to
  // creating.
  const row = mode === 'edit' ? item : undefined
  const say = useSay()
  const place = usePlace()
  const { can, hasInsModuleAccess } = useAccess()
  useHeader('inquiry_form')

  const schools = usePreviousSchools()
  const options = useLoad(useLazyGetOldSchoolDataQuery(), place)
  const settings = useLoad(useInquiryFieldsVisibleMutation(), place)
  // Until the loads answer, definitions and rules are empty, so the form first shows the fixed
  // fields that need no setting.
  const definitions = options.data?.data?.custom_fields_inquiry ?? []
  const rules = settings.data?.data?.format_data_details ?? {}
  // A new inquiry or an empty stored text gives an empty map. Undefined means that stored text
  // exists but can't be read, and send relies on this difference.
  const answers = readAnswers(row?.custom_field_data)

  const first = row ? toValues(row) : emptyValues(place.academic_year_id)
  const form = useAppForm<Values>(schemaOf(rules, definitions), first, answerValues(answers, definitions))
  // Id and name go together, so the picker has a label for the stored choice as well as its value.
  const storedClass = [row?.class_id, row?.class] as const
  const storedMember = [row?.discussion_with, row?.discussion_with_name] as const
  // Year and class share one call because the class depends on the year; the staff member depends
  // on neither.
  const seat = useAudience([YEAR, { ...CLASS_OF_YEAR, picker: { stored: storedClass } }], { form }).rows
  const staff = useAudience([{ ...STAFF_MEMBER, picker: { stored: storedMember } }], { form }).rows

  const after = { onDone: () => updatePage?.(), back: true }
  const [add] = useAction(useAddInquiryNewMutation(), { ok: 'inquiry_add_success', ...after })
  const [update] = useAction(useUpdateInquiryNewMutation(), { ok: 'inquiry_edit_success', ...after })

  function send(values: Values) {
    // The birth date starts as null in a new form, and without one nothing is sent.
    if (!values.date_of_birth) return showToaster(say('validations.birthdate_req'), 'E')
    // When the stored answers are unreadable, keepsAnswers makes toBody leave out
    // custom_field_data unless an answer was typed, so the save doesn't overwrite them with
    // blanks.
    const body = toBody(values, { branch_id: place.branch_id, rules, definitions, keepsAnswers: !answers })
    return row ? update({ ...body, id: row.id }) : add(body)
  }

  // A new inquiry gets the button without a check here, while an existing one needs the update
  // right. The button waits for both loads, since a body built without the definitions would lack
  // the custom answers.
  return (
    <FormPage
      footer={
        (!row || can('inquiryDetails', 'has_update')) && (
          <SubmitButton
            form={form}
            label={row ? 'update' : 'save'}
            send={send}
            disabled={options.isLoading || settings.isLoading}
            onInvalid={() => showToaster(say('validations.fill-all-req'), 'E')}
          />
        )
      }
    >
      <TryFailed loads={[options, settings]} />
      <FoldingForm
        form={form}
        sections={sectionsOf({
          form,
          rules,
          definitions,
          schools,
          seat,
          staff,
          hasTransport: hasInsModuleAccess('Transport'),
        })}
      />
    </FormPage>
  )
}
