import { GENDER, SAME_ADDRESS } from '@/base/tables'
import { showToaster } from '@/base/toaster'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { field } from '@/ui/forms/field'
import { FoldingForm } from '@/ui/forms/FoldingForm'
import { SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { req, ruleSet } from '@/ui/forms/rules'

const EMPTY = { firstName: '', lastName: '', gender: '', address: '', isSame: 0, permanent: '', remark: '' }
const RULES = ruleSet({ remark: req(), address: req() })

const PERSONAL = [
  field('firstName', AppTextInput, { label: 'first_name' }),
  field('lastName', AppTextInput, { label: 'last_name' }),
  field('gender', ChoiceButtons, { label: 'gender', items: GENDER }),
]
const ADDRESS = [
  field('address', AppTextInput, { label: 'stud.curr_address', multiline: true, showAsterisk: true }),
  field('isSame', ChoiceButtons, { label: 'stud.both_address_same', items: SAME_ADDRESS }),
  field('permanent', AppTextInput, {
    label: 'stud.permanent_address',
    multiline: true,
    when: ({ isSame }: { isSame?: boolean }) => !isSame,
  }),
]
const REMARKS = [field('remark', AppTextInput, { label: 'remarks', showAsterisk: true })]

/** The required fields of this long form lie in closed sections. */
export function Folding() {
  const form = useAppForm(RULES, EMPTY)
  const send = () => showToaster('All sections are filled')
  return (
    <FormPage footer={<SubmitButton form={form} label="save" send={send} onInvalid={(why) => showToaster(why, 'E')} />}>
      <FoldingForm
        form={form}
        sections={[
          { title: 'personal_details', rows: PERSONAL },
          { title: { text: 'A section without fields' }, rows: [] },
          { title: 'address_details', rows: ADDRESS },
          {
            title: { text: 'What the family would like the class teacher to know before the first day' },
            rows: REMARKS,
          },
        ]}
      />
    </FormPage>
  )
}
