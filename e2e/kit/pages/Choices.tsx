import { useState } from 'react'
import { GENDER, PAYMENT_MODES_NEW, SAME_ADDRESS } from '@/base/tables'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { FormPage } from '@/ui/forms/FormPage'

const LONG = [
  { value: 1, label: 'The pupil comes by the school bus in the morning and is fetched by a parent in the afternoon' },
  { value: 2, label: 'On foot', isDisable: true },
  { value: 3, label: 'By bicycle' },
]

function Samples({ look }: { look: 'buttons' | 'radio' }) {
  const [value, onChangeText] = useState<string | number>(1)
  const choice = { look, value, onChangeText }
  return (
    <>
      <ChoiceButtons
        {...choice}
        label={{ text: 'Nothing chosen' }}
        items={GENDER}
        showAsterisk
        error="validations.gender_is_req"
      />
      <ChoiceButtons {...choice} label={{ text: 'Switched off' }} items={SAME_ADDRESS} isDisabled />
      <ChoiceButtons {...choice} label={{ text: 'Many' }} items={PAYMENT_MODES_NEW} />
      <ChoiceButtons
        {...choice}
        label={{ text: 'How does the pupil get to school and home again on most days?' }}
        items={LONG}
      />
      <ChoiceButtons {...choice} label={{ text: 'No options' }} items={[]} />
    </>
  )
}

export function Choices() {
  return (
    <FormPage>
      <Samples look="buttons" />
      <Samples look="radio" />
    </FormPage>
  )
}
