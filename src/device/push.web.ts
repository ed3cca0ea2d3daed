import type { PushHandlers, PushNotification } from './push'

// A browser has no push service: a page of the same origin sends on this channel, as demo-school/public/push.html does.
const CHANNEL = 'push'
// These keys are in the tab's own storage, which a sign-out doesn't clear.
const DEVICE_ID = 'push-device-id'
const PAUSED = 'push-paused'

const SHOWN_FOR = 8000
const BANNER = `position: fixed; top: 8px; left: 50%; transform: translateX(-50%); width: min(100% - 16px, 400px);
  padding: 12px 16px; border: 0; border-radius: 14px; background: #2b3038; color: #fff; cursor: pointer;
  font: 14px/1.4 system-ui, sans-serif; text-align: left; box-shadow: 0 6px 20px #0005`

/** The banner imitates a phone's notification. In a hidden tab it stays until it can be seen. */
function showBanner({ title = '', body = '' }: PushNotification, onTap: () => void) {
  const banner = document.createElement('button')
  banner.style.cssText = BANNER
  banner.ariaLabel = `Notification: ${title}`
  const part = (tag: string, textContent: string) => Object.assign(document.createElement(tag), { textContent })
  banner.append(part('b', title), part('div', body))
  banner.onclick = () => {
    banner.remove()
    onTap()
  }
  document.body.append(banner)
  requestAnimationFrame(() => setTimeout(() => banner.remove(), SHOWN_FOR))
}

export function startPush({ onArrive, onTap }: PushHandlers) {
  const channel = new BroadcastChannel(CHANNEL)
  channel.onmessage = ({ data }: MessageEvent<PushNotification>) => {
    if (sessionStorage.getItem(PAUSED)) return
    onArrive(data)
    showBanner(data, () => onTap(data))
  }
  return () => channel.close()
}

export async function getDeviceId() {
  const id = sessionStorage.getItem(DEVICE_ID) ?? `browser-${Math.random().toString(36).slice(2)}`
  sessionStorage.setItem(DEVICE_ID, id)
  return id
}

export const pausePush = () => sessionStorage.setItem(PAUSED, 'yes')
export const resumePush = () => sessionStorage.removeItem(PAUSED)
