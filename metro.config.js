const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// the settings are baked into cached modules: other settings need another cache
config.cacheVersion = JSON.stringify(require('./settings').settings)
module.exports = config
