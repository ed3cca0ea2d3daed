import { useSyncExternalStore } from 'react'
import type { englishStrings } from './english'
import { i18n } from './i18n'

type KeysOf<T> = { [K in keyof T & string]: T[K] extends string ? K : `${K}.${KeysOf<T[K]>}` }[keyof T & string]
export type TextKey = KeysOf<typeof englishStrings>

/** A block's text is a translation key, a key with its values, or a text that is shown as it is. */
export type Words = TextKey | [key: TextKey, values: Record<string, unknown>] | { text: string }

/** A text that is the same in every language begins with a capital, so that a mistyped key isn't taken for one. */
export type KeyOrText = TextKey | Capitalize<string>

/** Translates into the current language. A component uses `useSay` instead, so that it follows a change of language. */
export function say(words: Words): string {
  if (typeof words === 'string') return i18n.t(words)
  return Array.isArray(words) ? i18n.t(...words) : words.text
}

/** Puts a verb before its object or after it, as the language does: "Delete a.pdf", but "a.pdf हटाएँ". */
export const actOn = (action: TextKey, name?: string | null): Words => ['act_on', { action: say(action), name }]

function watchLanguage(onChange: () => void) {
  i18n.on('languageChanged', onChange)
  return () => i18n.off('languageChanged', onChange)
}

/** This is cheaper than `useTranslation`, which copies `i18n` at each mount and subscribes again at each render. */
export function useSay() {
  useSyncExternalStore(watchLanguage, () => i18n.resolvedLanguage)
  return say
}
