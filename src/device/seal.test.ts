/*
 * Sends a student list through storage and back while the native AES module is made to behave like
 * Android's. The raw stored text must not show the token, and the list read back must equal the
 * one written.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import Aes from 'expo-crypto/build/aes/ExpoCryptoAES'
import { ASYNC_STORE_VAR, getData, storeData } from './storage'

test("a token is kept sealed, and comes back with Android's ways of opening it", async () => {
  const { decryptAsync, SealedData } = Aes
  const fromCombined = SealedData.fromCombined.bind(SealedData)
  jest.spyOn(SealedData, 'fromCombined').mockImplementation((combined) => {
    if (typeof combined === 'string') throw new Error('Bytes only')
    return fromCombined(combined)
  })
  // Sixteen zero bytes follow the real text here. If `open` didn't cut them off, `JSON.parse`
  // would fail on them and `getData` would give undefined.
  jest
    .spyOn(Aes, 'decryptAsync')
    .mockImplementation(async (...words) =>
      Uint8Array.of(...((await decryptAsync.apply(Aes, words)) as Uint8Array), ...new Uint8Array(16)),
    )

  const students = [{ firstName: 'ઇરા', jwt_token: 'secret' }]
  await storeData(ASYNC_STORE_VAR.students, students)
  expect(await AsyncStorage.getItem(ASYNC_STORE_VAR.students)).not.toContain('secret')
  expect(await getData(ASYNC_STORE_VAR.students)).toEqual(students)
})
