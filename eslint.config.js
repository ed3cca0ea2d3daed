const fs = require('node:fs')
const expo = require('eslint-config-expo/flat')

const areas = fs.readdirSync(`${__dirname}/src/features`)

module.exports = [
  { ignores: ['dist/**', 'android/**', 'ios/**', '.expo/**'] },
  ...expo,
  { rules: { 'import/no-named-as-default-member': 'off' } },
  {
    files: ['*.js', 'scripts/*.js', 'jest/*.js'],
    languageOptions: { globals: { __dirname: 'readonly', jest: 'readonly', afterAll: 'readonly' } },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: {
      'import/no-restricted-paths': [
        'error',
        {
          // what two areas need belongs to ui/ or app/
          zones: areas.map((area) => ({
            target: `./src/features/${area}`,
            from: './src/features',
            except: [`./${area}`],
          })),
        },
      ],
      'no-restricted-syntax': [
        'error',
        { selector: 'ExportAllDeclaration', message: 'Import from the file that defines it.' },
      ],
    },
  },
  {
    // Node and the browser have these, a phone doesn't: no test would miss them
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.web.*', '**/*.test.*'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...['window', 'document', 'location', 'history', 'localStorage', 'sessionStorage', 'crypto', 'DOMParser', 'Buffer'],
      ],
      'no-restricted-properties': [
        'error',
        ...['toSorted', 'toArray', 'groupBy', 'fromAsync'].map((property) => ({ property })),
        { object: 'Intl', allowProperties: ['NumberFormat', 'DateTimeFormat', 'Collator'] },
      ],
    },
  },
]
