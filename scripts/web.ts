import { spawn } from 'node:child_process'
import fs from 'node:fs'
import path from 'node:path'
import Fastify from 'fastify'

const ROOT = path.resolve(__dirname, '..')

/** Three sites can be built for a browser: the app, the kit that shows its controls, and an empty app for the bench. */
const ENTRIES = { app: '', kit: 'e2e/kit/index.tsx', empty: 'e2e/bench/empty.tsx' }
export type Site = keyof typeof ENTRIES

/** The page that sends the demo's notifications is served with the app, and is no part of a phone's build. */
export const DEMO_PAGES = { EXPO_PUBLIC_FOLDER: 'demo-school/public' }

const distFor = (site: Site, schoolPort: number) => path.join(ROOT, 'dist', `${site}-${schoolPort}`)

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
}

/** Runs a command of this project, and keeps its output to explain a failure. */
export function run(command: string, settings: Record<string, string> = {}) {
  return new Promise<{ ok: boolean; output: string }>((resolve) => {
    const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings }
    const child = spawn(command, { cwd: ROOT, env, shell: true, stdio: ['ignore', 'pipe', 'pipe'] })
    let output = ''
    child.stdout.on('data', (text) => (output += text))
    child.stderr.on('data', (text) => (output += text))
    child.on('error', (error) => resolve({ ok: false, output: String(error) }))
    child.on('close', (code) => resolve({ ok: code === 0, output }))
  })
}

/** Builds for the browser, to talk to the demo school on the given port. */
export const buildWeb = (site: Site, schoolPort: number) =>
  run(`npx expo export --platform web --output-dir "${distFor(site, schoolPort)}"`, {
    ...DEMO_PAGES,
    API_DOMAIN: `localhost:${schoolPort}`,
    ENTRY: ENTRIES[site],
  })

export async function serveWeb(site: Site, port: number, schoolPort: number) {
  const dist = distFor(site, schoolPort)
  const server = Fastify()
  server.get('/*', (request, reply) => {
    const asked = path.join(dist, decodeURIComponent(request.url.split('?')[0]!))
    const isFile = asked.startsWith(dist + path.sep) && fs.statSync(asked, { throwIfNoEntry: false })?.isFile()
    // Any path that isn't a file is a screen of the app.
    const file = isFile ? asked : path.join(dist, 'index.html')
    // A file whose name is the hash of its content never changes.
    if (/[\da-f]{32}/.test(path.basename(file))) reply.header('cache-control', 'max-age=31536000, immutable')
    return reply.type(TYPES[path.extname(file)] ?? 'application/octet-stream').send(fs.createReadStream(file))
  })
  await server.listen({ port, host: '127.0.0.1' })
  return server
}
