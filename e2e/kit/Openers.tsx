import { useState } from 'react'
import { COLORS } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { FormPage } from '@/ui/forms/FormPage'

/** Gives the answers received so far, and the callback that records a new one. */
export function useAnswers() {
  const [answers, setAnswers] = useState<unknown[]>([])
  return [answers, (answer: unknown) => setAnswers((former) => [...former, answer])] as const
}

/** Shows a button for each thing to open, and below them a line for each answer. */
export const Openers = ({ openers, answers }: { openers: Record<string, () => unknown>; answers: unknown[] }) => (
  <FormPage>
    {Object.entries(openers).map(([label, open]) => (
      <AppButton key={label} label={{ text: label }} labelColor={COLORS.white} style={BUTTON} onPress={open} />
    ))}
    {answers.map((answer, at) => (
      <AppText key={at} testID="answer">
        {JSON.stringify(answer === undefined ? 'dismissed' : answer)}
      </AppText>
    ))}
  </FormPage>
)

const BUTTON = { height: 40, marginVertical: 4 }
