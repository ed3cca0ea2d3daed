/*
 * A sheet offers the languages, with the one in the session store marked, and a choice is applied
 * to both the store and i18n. Closing the sheet without a choice changes nothing.
 */
import { i18n } from '@/base/texts/i18n'
import { setLanguage } from '@/session/slice'
import { store } from '@/session/store'
import { pickOne } from '../dialogs/questions'

/**
 * Each `value` goes unchanged to i18n, so it must be a language name that i18n has texts for.
 */
export const CHOOSE_LANGUAGE = [
  { value: 'english', label: 'English' },
  { value: 'gujarati', label: 'ગુજરાતી' },
  { value: 'hindi', label: 'हिन्दी' },
]

/** Switches all texts at once, and stores the language for the next start. */
export function switchLanguage(name: string) {
  store.dispatch(setLanguage(name))
  void i18n.changeLanguage(name)
}

export async function openLanguageSheet() {
  const selected = store.getState().auth.language
  const chosen = await pickOne({ title: 'select_language', items: CHOOSE_LANGUAGE, selected })
  if (chosen) switchLanguage(chosen.value)
}
