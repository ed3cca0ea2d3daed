import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto'
import * as SecureStore from 'expo-secure-store'
import { Platform } from 'react-native'

const KEY_NAME = 'store-key'
const MARK = 'sealed:'
// iOS may start the app for a notification while the phone is locked. Without the key it would look signed out.
const KEPT = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }

// An Android phone may lose hold of a key for good. It then refuses a new one under the same name, but not another.
const PLACES = [{}, { keychainService: 'second' }]

let key: Promise<AESEncryptionKey> | undefined

async function loadKey() {
  for (const place of PLACES) {
    const kept = await SecureStore.getItemAsync(KEY_NAME, place).catch((error) => {
      // An iPhone refuses only until it has been unlocked.
      if (Platform.OS === 'ios') throw error
      return SecureStore.deleteItemAsync(KEY_NAME, place)
    })
    if (kept) return AESEncryptionKey.import(kept, 'base64')
  }
  const made = await AESEncryptionKey.generate()
  const text = await made.encoded('base64')
  const keep = (place: object) => SecureStore.setItemAsync(KEY_NAME, text, { ...KEPT, ...place })
  // Should neither place take the key, it lasts until the app ends, and so does the session.
  await keep(PLACES[0]!)
    .catch(() => keep(PLACES[1]!))
    .catch(() => undefined)
  return made
}

function theKey() {
  key ??= loadKey().catch((error) => {
    key = undefined
    throw error
  })
  return key
}

export async function seal(text: string) {
  const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await theKey())
  return MARK + (await sealed.combined('base64'))
}

/** A text that was never encrypted is returned unchanged. */
export async function open(kept: string) {
  if (!kept.startsWith(MARK)) return kept
  // Android accepts only bytes here, whatever the types say.
  const sealed = Uint8Array.from(atob(kept.slice(MARK.length)), (byte) => byte.charCodeAt(0))
  const data = AESSealedData.fromCombined(sealed)
  const plain = await aesDecryptAsync(data, await theKey(), { output: 'bytes' })
  // Android returns its whole buffer, which may be longer than the text.
  return new TextDecoder().decode(plain.subarray(0, sealed.length - data.ivSize - data.tagSize))
}
