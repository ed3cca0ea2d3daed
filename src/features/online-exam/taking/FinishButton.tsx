import { useEffect, useState, type ComponentProps } from 'react'
import { AppButton } from '@/ui/controls/AppButton'

const DOUBLE_TAP_TIME = 600

/** "Finish" appears where "Next" or "Start" was just pressed, so it waits out the second half of a double tap. */
export function FinishButton(props: Omit<ComponentProps<typeof AppButton>, 'label' | 'disabled'>) {
  const [isReady, setReady] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), DOUBLE_TAP_TIME)
    return () => clearTimeout(timer)
  }, [])
  return <AppButton {...props} label={{ text: 'Finish' }} disabled={!isReady} />
}
