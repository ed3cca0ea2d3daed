import { OneSignal, type NotificationClickEvent, type NotificationWillDisplayEvent } from 'react-native-onesignal'
import { getEnvConfig } from '@/base/settings'

export type PushNotification = { title?: string; body?: string; additionalData?: object }
export type PushHandlers = {
  /** This is called when a notification arrives while the app is open. The notification still shows as usual. */
  onArrive(notification: PushNotification): void
  /** This is also called for the tap that started the app. */
  onTap(notification: PushNotification): void
}

/** The service can't be asked anything before it has an app id; a build without one has no notifications. */
let isStarted = false

/** Asks for the notification permission and starts listening. It returns a function that stops listening. */
export function startPush({ onArrive, onTap }: PushHandlers) {
  const appId = getEnvConfig('ONESIGNAL_APP_ID')
  if (!appId) return () => {}
  const { Notifications } = OneSignal
  const arrive = ({ notification }: NotificationWillDisplayEvent) => onArrive(notification)
  const tap = ({ notification }: NotificationClickEvent) => onTap(notification)

  OneSignal.initialize(appId)
  isStarted = true
  Notifications.requestPermission(false).catch(() => undefined)
  Notifications.addEventListener('foregroundWillDisplay', arrive)
  Notifications.addEventListener('click', tap)
  return () => {
    Notifications.removeEventListener('foregroundWillDisplay', arrive)
    Notifications.removeEventListener('click', tap)
  }
}

/** The server addresses notifications to this id. It is undefined until the push service has assigned one. */
export async function getDeviceId(): Promise<string | undefined> {
  if (!isStarted) return undefined
  return (await OneSignal.User.pushSubscription.getIdAsync().catch(() => null)) ?? undefined
}

/** The phone shows no notifications until `resumePush` is called, even if the school still sends them. */
export function pausePush() {
  if (isStarted) OneSignal.User.pushSubscription.optOut()
}

export function resumePush() {
  if (isStarted) OneSignal.User.pushSubscription.optIn()
}
