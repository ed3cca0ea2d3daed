import { useEffect, useState, type ComponentProps } from 'react'
import { AppButton } from '@/ui/controls/AppButton'

const DOUBLE_TAP_TIME = 600

type Props = Omit<ComponentProps<typeof AppButton>, 'label' | 'disabled' | 'onPress'> & { onPress: () => void }

/**
 * "Finish" appears where "Next" was just pressed, and a second "Finish" gives up the answers that the school refused at
 * the first. So it waits out the second half of a double tap.
 */
export function FinishButton({ onPress, ...props }: Props) {
  const [isReady, setReady] = useState(false)
  useEffect(() => {
    if (isReady) return
    const timer = setTimeout(() => setReady(true), DOUBLE_TAP_TIME)
    return () => clearTimeout(timer)
  }, [isReady])

  function press() {
    setReady(false)
    onPress()
  }

  return <AppButton {...props} label={{ text: 'Finish' }} disabled={!isReady} onPress={press} />
}
