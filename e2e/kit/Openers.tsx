import { useState } from 'react'
import { COLORS } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { FormPage } from '@/ui/forms/FormPage'

/** What has come back so far, and the function that hears it. */
export function useAnswers() {
  const [answers, setAnswers] = useState<unknown[]>([])
  return [answers, (answer: unknown) => setAnswers((former) => [...former, answer])] as const
}

/** A button for each thing to open, and under them a line for each answer. */
export const Openers = ({ openers, answers }: { openers: Record<string, () => unknown>; answers: unknown[] }) => (
  <FormPage>
    {Object.entries(openers).map(([label, open]) => (
      <AppButton key={label} label={label} labelColor={COLORS.white} style={BUTTON} onPress={open} />
    ))}
    {answers.map((answer, at) => (
      <AppText key={at} testID="answer">
        {JSON.stringify(answer === undefined ? 'dismissed' : answer)}
      </AppText>
    ))}
  </FormPage>
)

const BUTTON = { height: 40, marginVertical: 4 }
