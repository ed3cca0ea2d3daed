import i18n from 'i18next'
import { initReactI18next } from 'react-i18next'
import { englishStrings } from './english'

void i18n.use(initReactI18next).init({
  fallbackLng: 'english',
  resources: { english: { translation: englishStrings } },
  // server texts pass through the lookup too: "10:30" or "exam" must come back as they are
  nsSeparator: false,
  returnedObjectHandler: (key) => key,
  interpolation: { escapeValue: false },
})

export { i18n }
