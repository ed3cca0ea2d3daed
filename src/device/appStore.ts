import Constants from 'expo-constants'
import { Platform } from 'react-native'

type Listing = { version: string; storeUrl: string }

async function askApple(id: string): Promise<Partial<Listing>> {
  const { results } = await (await fetch(`https://itunes.apple.com/lookup?bundleId=${id}&country=in`)).json()
  return { version: results[0]?.version, storeUrl: results[0]?.trackViewUrl }
}

// The Play Store gives the version only inside the data of the app's web page.
async function askGoogle(id: string): Promise<Partial<Listing>> {
  const storeUrl = `https://play.google.com/store/apps/details?id=${id}`
  const page = await (await fetch(`${storeUrl}&hl=en`)).text()
  return { version: /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(page)?.[1], storeUrl }
}

/** Looks up the app's newest version and its page in the phone's store. It gives undefined when the lookup fails. */
export async function askAppStore(): Promise<Listing | undefined> {
  const { ios, android } = Constants.expoConfig ?? {}
  const id = Platform.select({ ios: ios?.bundleIdentifier, android: android?.package })
  if (!id) return undefined
  try {
    const { version, storeUrl } = await (Platform.OS === 'ios' ? askApple(id) : askGoogle(id))
    return version && storeUrl ? { version, storeUrl } : undefined
  } catch {
    return undefined
  }
}
