const { version } = require('./package.json')

/** Every build setting, with its value where the environment names none. */
const DEFAULTS = {
  API_SLUG: '',
  API_DOMAIN: 'localhost:8082',
  APP_NAME: 'Talvera School',
  /** what the phones and their stores know this build by */
  APP_ID: 'school.app',
  APP_VERSION: version,
  /** The stores take an upload only with a higher whole number than the last one's. */
  BUILD_NUMBER: '1',
  PRIMARY_COLOR: '#2D5FD3',
  LIGHT_PRIMARY_COLOR: '#8FAEF0',
  ONESIGNAL_APP_ID: '',
  /** the crash reporter's key (DSN); without one nothing is reported */
  CRASH_REPORT_KEY: '',
  ENV_NAME: 'development',
  /** latitude and longitude of the school's town */
  MAP_CENTER: '23.0225,72.5714',
  /** Google Maps keys. A phone build without its key draws routes on a plain ground. */
  MAPS_KEY_ANDROID: '',
  MAPS_KEY_IOS: '',
  /** the school's SMS templates for notices, separated by commas */
  NOTICE_SMS_TEMPLATE_IDS: '',
  /** a student and a staff user, in lower case, whose sign-in always goes to the school of this slug */
  TEST_ACCOUNT_USERNAME: '',
  TEST_ACCOUNT_EMAIL: '',
  TEST_ACCOUNT_SLUG: '',
}

const settings = Object.fromEntries(Object.entries(DEFAULTS).map(([key, value]) => [key, process.env[key] ?? value]))

module.exports = { settings }
