/*
 * Runs sealing and opening against a fake keystore in which chosen key places throw. `start`
 * returns a fresh copy of the seal module over a shared `kept` record, so calling it twice
 * imitates two runs of the app on one phone. What the first run stored is what the second can
 * find.
 */
import * as SecureStore from 'expo-secure-store'

jest.mock('expo-secure-store')

/** Loads the modules anew, as a start of the app does, over a keystore that has lost hold of these names. */
async function start(lost: (string | undefined)[], kept: Record<string, string>) {
  type Place = SecureStore.SecureStoreOptions
  const reach = ({ keychainService: name }: Place = {}) => {
    if (lost.includes(name)) throw new Error('The key blob is invalid')
    // The place without a `keychainService` is filed under the text 'undefined', which is why
    // `kept` below starts with that name.
    return String(name)
  }
  // The module holds its key in a variable, so without this reset the second start would reuse
  // that key and never read the store.
  jest.resetModules()
  const store = jest.requireMock<jest.Mocked<typeof SecureStore>>('expo-secure-store')
  store.getItemAsync.mockImplementation(async (_key, place) => kept[reach(place)] ?? null)
  store.setItemAsync.mockImplementation(async (_key, text, place) => void (kept[reach(place)] = text))
  store.deleteItemAsync.mockResolvedValue()
  return jest.requireActual<typeof import('./seal')>('./seal')
}

test.each([
  ['the first name', [undefined], true],
  ['every name', [undefined, 'second'], false],
])(
  'a phone that has lost the key under %s still seals, and opens it at the next start: %s',
  async (_case, lost, opens) => {
    const kept = { undefined: 'old' }
    const { seal, open } = await start(lost, kept)
    const sealed = await seal('secret')
    expect(sealed).not.toContain('secret')
    expect(await open(sealed)).toBe('secret')

    // With only the first name lost, the key was stored under 'second' and is found again. With
    // both lost it lived in memory alone, so this start makes a different key and opening rejects.
    const next = await start(lost, kept)
    expect(await next.open(sealed).catch(() => undefined)).toBe(opens ? 'secret' : undefined)
  },
)
