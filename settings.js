const { version } = require('./package.json')

/** These are all the build settings, with the values that apply when the environment doesn't set them. */
const DEFAULTS = {
  API_SLUG: '',
  API_DOMAIN: 'localhost:8082',
  APP_NAME: 'Talvera School',
  /** The phones and their stores identify this build by this id. */
  APP_ID: 'school.app',
  APP_VERSION: version,
  /** The stores take an upload only with a higher whole number than the last one's. */
  BUILD_NUMBER: '1',
  /** Apple knows the school's developer account by this id. Only a build for an iPhone needs it. */
  APPLE_TEAM_ID: '',
  PRIMARY_COLOR: '#2D5FD3',
  LIGHT_PRIMARY_COLOR: '#8FAEF0',
  ONESIGNAL_APP_ID: '',
  /** This is the crash reporter's key (DSN). Without one nothing is reported. */
  CRASH_REPORT_KEY: '',
  ENV_NAME: 'development',
  /** This is the latitude and longitude of the school's town. */
  MAP_CENTER: '23.0225,72.5714',
  /** These are the Google Maps keys. A phone build without its key draws routes on a plain background. */
  MAPS_KEY_ANDROID: '',
  MAPS_KEY_IOS: '',
  /** The ids of the school's SMS templates for notices are separated by commas. */
  NOTICE_SMS_TEMPLATE_IDS: '',
  /** This student and this staff user, both in lower case, always sign in to the school of `TEST_ACCOUNT_SLUG`. */
  TEST_ACCOUNT_USERNAME: '',
  TEST_ACCOUNT_EMAIL: '',
  TEST_ACCOUNT_SLUG: '',
}

const settings = Object.fromEntries(Object.entries(DEFAULTS).map(([key, value]) => [key, process.env[key] ?? value]))

module.exports = { settings }
