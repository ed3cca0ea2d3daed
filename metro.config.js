const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// Cached modules contain the build settings, and the notice editor's contains its absolute path.
// All clones on a machine share one cache, so both go into its key.
config.cacheVersion = JSON.stringify([__dirname, require('./settings').settings])

// Inline requires run a module when it is first used, which keeps the start quick.
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = async (...given) => {
  const options = await getTransformOptions(...given)
  return { ...options, transform: { ...options.transform, inlineRequires: true } }
}

// The kit and the bench's empty app are each built from an entry file of their own.
const ENTRY = process.env.ENTRY
// Metro takes a re-export for a `require`, and would bundle and run a second, CommonJS copy of these packages.
const STORE_PACKAGES = ['@reduxjs/toolkit', 'react-redux', 'redux', 'redux-thunk', 'reselect', 'immer']
config.resolver.resolveRequest = (context, name, platform) => {
  const isESMImport = context.isESMImport || STORE_PACKAGES.includes(name)
  const found = context.resolveRequest({ ...context, isESMImport }, name, platform)
  // Only the parser is needed, and the package's index would bundle a whole document model with it.
  if (name === 'htmlparser2') return { ...found, filePath: path.join(found.filePath, '../Parser.js') }
  const isEntry = ENTRY && found.filePath === path.join(__dirname, 'index.ts')
  return isEntry ? { type: 'sourceFile', filePath: path.resolve(ENTRY) } : found
}
module.exports = config
