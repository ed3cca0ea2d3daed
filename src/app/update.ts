import { Alert, BackHandler, Linking } from 'react-native'
import { getEnvConfig } from '@/base/settings'
import { i18n } from '@/base/texts/i18n'
import { askAppStore } from '@/device/appStore'

/** Compares number by number: 1.10 is newer than 1.9, and 1.2 is 1.2.0. */
function isNewer(version: string, than: string) {
  const [theirs = [], ours = []] = [version, than].map((text) =>
    text
      .match(/\d+(\.\d+)*/)?.[0]
      .split('.')
      .map(Number),
  )
  const step = theirs.map((number, at) => number - (ours[at] ?? 0)).find(Boolean) ?? 0
  return ours.length > 0 && step > 0
}

function demandUpdate(storeUrl: string) {
  async function onPress() {
    const address = storeUrl.replace(/^itms-apps:\/\//, 'https://')
    if (await Linking.canOpenURL(address).catch(() => false)) Linking.openURL(address).catch(() => undefined)
    setTimeout(() => {
      BackHandler.exitApp()
      // The system may keep the app alive, so a user who returns without updating is asked again.
      demandUpdate(storeUrl)
    }, 100)
  }
  const message = i18n.t('you_have_to_update_app_to_continue_using')
  Alert.alert(i18n.t('new_update_available'), message, [{ text: 'Update', onPress }], { cancelable: false })
}

/** A production build demands an update once the store has a newer version. */
export async function checkUpdateNeeded() {
  if (getEnvConfig('ENV_NAME') !== 'production') return
  const latest = await askAppStore()
  if (latest && isNewer(latest.version, getEnvConfig('APP_VERSION') ?? '')) demandUpdate(latest.storeUrl)
}
