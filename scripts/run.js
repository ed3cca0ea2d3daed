// This file starts one of the TypeScript scripts beside it, after checking that Node is new enough to run them.
const { engines } = require('../package.json')

const wanted = engines.node.replace('>=', '').split('.').map(Number)
const [major, minor] = process.versions.node.split('.').map(Number)
if (major < wanted[0] || (major === wanted[0] && minor < wanted[1])) {
  console.error(`Node ${wanted.join('.')} or newer is needed; this is ${process.versions.node}.`)
  process.exit(1)
}

require('tsx/cjs')
require(`./${process.argv[2]}.ts`).default()
