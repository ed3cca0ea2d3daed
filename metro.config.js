const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// Cached modules hold the settings, and that of the notice editor holds its absolute path, while all clones on a
// machine share one cache.
config.cacheVersion = JSON.stringify([__dirname, require('./settings').settings])

// a module runs when something of it is first used, not at the start
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = async (...given) => {
  const options = await getTransformOptions(...given)
  return { ...options, transform: { ...options.transform, inlineRequires: true } }
}

// the pages that only tests and measurements open are built from an entry of their own
const ENTRY = process.env.ENTRY
// Metro takes a re-export for a `require`, and would bundle and run a second, CommonJS copy of these packages.
const STORE_PACKAGES = ['@reduxjs/toolkit', 'react-redux', 'redux', 'redux-thunk', 'reselect', 'immer']
config.resolver.resolveRequest = (context, name, platform) => {
  const isESMImport = context.isESMImport || STORE_PACKAGES.includes(name)
  const found = context.resolveRequest({ ...context, isESMImport }, name, platform)
  // its index would bring a whole document model along
  if (name === 'htmlparser2') return { ...found, filePath: path.join(found.filePath, '../Parser.js') }
  const isEntry = ENTRY && found.filePath === path.join(__dirname, 'index.ts')
  return isEntry ? { type: 'sourceFile', filePath: path.resolve(ENTRY) } : found
}
module.exports = config
