import dayjs, { type Dayjs } from 'dayjs'
import { useEffect, useEffectEvent } from 'react'
import { AppState } from 'react-native'
import { readDate, type DateValue } from '@/base/dates'
import { useStateFor } from './useStateFor'

/** An app may stay open overnight. This calls back when it comes to the front on another day than it was last seen. */
export function useNewDay(onNewDay: (former: Dayjs) => void) {
  const changed = useEffectEvent(onNewDay)
  useEffect(() => {
    let today = dayjs()
    const heard = AppState.addEventListener('change', () => {
      const former = today
      today = dayjs()
      if (!today.isSame(former, 'day')) changed(former)
    })
    return () => heard.remove()
  }, [])
}

/** Holds the day that a screen shows, which is `asked` or else today. Where it shows today, it moves on with the clock. */
export function useDay(asked?: DateValue) {
  const [day, setDay] = useStateFor([asked], () => readDate(asked) ?? dayjs())
  useNewDay((former) => setDay((shown) => (shown.isSame(former, 'day') ? dayjs() : shown)))
  return [day, (picked: DateValue) => setDay(readDate(picked) ?? dayjs())] as const
}
