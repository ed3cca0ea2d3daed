/**
 * Builds the lint rules for the project on top of Expo's flat configuration. Besides style, they
 * enforce the layering of src: a floor may import only from floors below it, and the feature areas
 * may not import from one another. Further rules keep browser and Node features that a phone lacks
 * out of the shared code.
 */
const fs = require('node:fs')
const expo = require('eslint-config-expo/flat')

/**
 * Ordered from the lowest floor to the highest, and the order is the rule. "session", for example,
 * may not import from "ui", "features" or "app". The last floor has nothing above it and so gets
 * no zone.
 */
const FLOORS = ['base', 'device', 'api', 'session', 'ui', 'features', 'app']
/**
 * Read from the disk whenever the linter starts, so a new folder under features is covered without
 * a change here.
 */
const areas = fs.readdirSync(`${__dirname}/src/features`)

// Entries apply in order, and a later one replaces an earlier setting of the same rule for the
// files it matches. The entries for src use different rule names, so they add up instead of
// replacing one another.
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
      'no-restricted-syntax': [
        'error',
        { selector: 'ExportAllDeclaration', message: 'Import from the file that defines it.' },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    rules: {
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            ...FLOORS.slice(0, -1).map((floor, i) => ({
              target: `./src/${floor}`,
              from: FLOORS.slice(i + 1).map((above) => `./src/${above}`),
              message: 'A floor imports only from the floors below it.',
            })),
            ...areas.map((area) => ({
              target: `./src/features/${area}`,
              from: './src/features',
              except: [`./${area}`],
              message: 'What two areas need belongs in ui/ or base/.',
            })),
          ],
        },
      ],
    },
  },
  {
    // Node and the browser have these, but a phone doesn't, so no test would notice their use.
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.web.*', '**/*.test.*'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...[
          'window',
          'document',
          'location',
          'history',
          'localStorage',
          'sessionStorage',
          'crypto',
          'DOMParser',
          'Buffer',
        ],
      ],
      'no-restricted-properties': [
        'error',
        ...['toSorted', 'toArray', 'groupBy', 'fromAsync'].map((property) => ({ property })),
        { object: 'Intl', allowProperties: ['NumberFormat', 'DateTimeFormat', 'Collator'] },
      ],
    },
  },
]
