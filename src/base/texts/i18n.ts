import i18n from 'i18next'
import { initReactI18next } from 'react-i18next'
import { englishStrings } from './english'

void i18n
  .use(initReactI18next)
  // The other languages are loaded only when they are chosen.
  .use({
    type: 'backend',
    read(language: string, _namespace: string, done: (error: unknown, texts?: object) => void) {
      if (language === 'gujarati') import('./gujarati').then((code) => done(null, code.gujaratiStrings), done)
      else if (language === 'hindi') import('./hindi').then((code) => done(null, code.hindiStrings), done)
      else done(null, {})
    },
  })
  .init({
    lng: 'english',
    fallbackLng: 'english',
    resources: { english: { translation: englishStrings } },
    partialBundledLanguages: true,
    // Server texts pass through the lookup too, so "10:30" or "exam" must come back unchanged.
    nsSeparator: false,
    returnedObjectHandler: (key) => key,
    showSupportNotice: false,
    interpolation: { escapeValue: false },
    react: { useSuspense: false },
  })

export { i18n }
