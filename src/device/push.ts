import { OneSignal, type NotificationClickEvent, type NotificationWillDisplayEvent } from 'react-native-onesignal'
import { getEnvConfig } from '@/base/settings'
import { ASYNC_STORE_VAR, getData, storeData } from './storage'

export type PushNotification = { title?: string; body?: string; additionalData?: object }
export type PushHandlers = {
  /** This is called when a notification arrives while the app is open. The notification still shows as usual. */
  onArrive(notification: PushNotification): void
  /** This is also called for the tap that started the app. */
  onTap(notification: PushNotification): void
  /** The push service may have given the phone its id, or another one. */
  onChange(): void
}

/** The service can't be asked anything before it has an app id; a build without one has no notifications. */
let isStarted = false

/** Asks for the notification permission and starts listening. It returns a function that stops listening. */
export function startPush({ onArrive, onTap, onChange }: PushHandlers) {
  const appId = getEnvConfig('ONESIGNAL_APP_ID')
  if (!appId) return () => {}
  const { Notifications, User } = OneSignal
  const arrive = ({ notification }: NotificationWillDisplayEvent) => onArrive(notification)
  const tap = ({ notification }: NotificationClickEvent) => onTap(notification)

  OneSignal.initialize(appId)
  isStarted = true
  Notifications.requestPermission(false).catch(() => undefined)
  Notifications.addEventListener('foregroundWillDisplay', arrive)
  Notifications.addEventListener('click', tap)
  User.pushSubscription.addEventListener('change', onChange)
  return () => {
    Notifications.removeEventListener('foregroundWillDisplay', arrive)
    Notifications.removeEventListener('click', tap)
    User.pushSubscription.removeEventListener('change', onChange)
  }
}

/** The server addresses notifications to this id. It is undefined until the push service has assigned one. */
export async function getDeviceId(): Promise<string | undefined> {
  if (!isStarted) return undefined
  return (await OneSignal.User.pushSubscription.getIdAsync().catch(() => null)) ?? undefined
}

/** The phone shows no notifications until `resumePush` is called, even if the school still sends them. */
export function pausePush() {
  if (!isStarted) return
  OneSignal.User.pushSubscription.optOut()
  void storeData(ASYNC_STORE_VAR.isPushPaused, true)
}

/** Opting in also asks for the permission, even after a refusal, so it is done only to end a pause. */
export async function resumePush() {
  if (!isStarted || !(await getData(ASYNC_STORE_VAR.isPushPaused))) return
  OneSignal.User.pushSubscription.optIn()
  void storeData(ASYNC_STORE_VAR.isPushPaused, undefined)
}
