import { showToaster } from '@/base/toaster'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { noEmoji, req, ruleSet } from '@/ui/forms/rules'

const NAMES = Array.from({ length: 40 }, (_, i) => `Field ${i + 1}`)
const RULES = ruleSet(Object.fromEntries(NAMES.map((name) => [name, [req(), noEmoji]])))
const ROWS = NAMES.map((name) => field(name, AppTextInput, { label: { text: name } }))

/** The bench times typing in this long form. */
export function Forty() {
  const form = useAppForm<Record<string, string>>(RULES, {})
  return (
    <FormPage>
      <FormRows form={form} rows={ROWS} />
      <SubmitButton form={form} send={() => showToaster('All forty are filled')} label="save" />
    </FormPage>
  )
}
