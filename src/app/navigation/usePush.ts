import { useEffect, useState } from 'react'
import { USER_TYPES } from '@/base/people'
import { startPush, type PushNotification } from '@/device/push'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { settlePush } from '@/session/push'
import { useAppSelector, useAppStore } from '@/session/store'
import { useNotificationCounts } from '@/session/unread'
import { pendingTarget } from './pending'
import { pushTarget } from './pushTargets'

// The user type is read from storage, because a tap may start the app before the session is restored.
async function onTap(notification: PushNotification) {
  const target = pushTarget(notification, (await getData(ASYNC_STORE_VAR.userType)) === USER_TYPES.student)
  if (target) pendingTarget.set(target)
}

/** Handles taps on notifications and counts those that arrive. It returns whether a birthday greeting has arrived. */
export function usePush() {
  const store = useAppStore()
  const { refresh } = useNotificationCounts()
  const user = useAppSelector(({ auth }) => auth.isValidUser && auth.user)
  const [notificationCount, setNotificationCount] = useState(0)
  const [birthdayNotification, setBirthdayNotification] = useState(false)

  useEffect(() => {
    function onArrive({ title }: PushNotification) {
      setNotificationCount((count) => count + 1)
      if (title === 'Wishing Happy Birthday') setBirthdayNotification(true)
    }
    return startPush({ onArrive, onTap, onChange: () => void settlePush(store) })
  }, [store])

  useEffect(() => {
    if (notificationCount && user) void refresh()
  }, [notificationCount, user, refresh])

  return birthdayNotification
}
