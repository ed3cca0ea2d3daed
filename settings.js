const { version } = require('./package.json')

/** Every build setting, with its value where the environment names none. */
const DEFAULTS = {
  API_SLUG: '',
  API_DOMAIN: 'localhost:8082',
  APP_NAME: 'Talvera School',
  APP_VERSION: version,
  PRIMARY_COLOR: '#2D5FD3',
  LIGHT_PRIMARY_COLOR: '#DDE7FC',
  ONESIGNAL_APP_ID: '',
  ENV_NAME: 'development',
}

const settings = Object.fromEntries(Object.entries(DEFAULTS).map(([key, value]) => [key, process.env[key] ?? value]))

module.exports = { settings }
