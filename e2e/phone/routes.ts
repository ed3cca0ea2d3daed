/*
 * Runs the bundled screens in Node, without a phone or a browser, and returns the routes that went
 * wrong. openRoutes compiles the kit once; open then gives each route a new context, starts the
 * native side there, runs the kit, makes the sample's presses and waits for what it should show.
 * Requests go through ask to one school that the routes share. Faults gather in one list too, so
 * the routes have to run in turn.
 */
import fs from 'node:fs'
import { mock } from 'node:test'
import vm from 'node:vm'
import ts from 'typescript'
import { asSent } from '../../demo-school/forms'
import { makeSchool } from '../../demo-school/school'
import { settings } from '../../settings'
import type { Sample } from '../kit/sample'
import type { startNative } from './native'

type Body = { string?: string; formData?: { fieldName: string; string: string }[] }
type Request = { method: string; url: string; headers: object; data?: Body }

const school = makeSchool()
async function ask({ method, url, headers, data }: Request) {
  const { pathname, searchParams } = new URL(url)
  const { status, body } = await school.answer({
    method,
    path: pathname.slice(1),
    query: asSent([...searchParams]),
    headers: Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value])),
    body: data?.string && JSON.parse(data.string),
    parts: data?.formData?.map(({ fieldName, string }) => [fieldName, string]),
  })
  return { status, text: typeof body === 'string' ? body : JSON.stringify(body) }
}

const faults: string[] = []
function tell(fault: any) {
  const text = String(fault?.stack ?? fault)
  // A library asks for this at its start, and does without it.
  if (!text.includes('getViewManagerConfig')) faults.push(text.slice(0, 400))
}
process.on('uncaughtException', tell)

const read = (file: string) => fs.readFileSync(file, 'utf8')
const module = ts.ModuleKind.CommonJS
/**
 * Transpiling only strips the types, and the script is compiled once but run again in each phone's
 * context.
 */
const native = new vm.Script(ts.transpile(read(require.resolve('./native')), { target: 99, module }))

/** Opens a route's sample in the kit, on a phone of its own, where waiting takes no time. */
async function open(route: string, kit: vm.Script) {
  mock.timers.reset()
  mock.timers.enable({ apis: ['setTimeout', 'setInterval', 'Date'], now: Date.now() })
  // These are read after the mock is enabled, so the phone gets the mocked timers and Date. Read
  // earlier, they would be the real ones, and tick would not move them.
  const timers = { setTimeout, clearTimeout, setInterval, clearInterval, queueMicrotask, Date }
  const location = { search: `?route=${route}` }
  const phone: any = vm.createContext({ exports: {}, atob, btoa, TextEncoder, ...timers, location })
  // The native side has to be in place first, because the kit looks for its globals as it starts.
  native.runInContext(phone)
  const { readOut, press }: ReturnType<typeof startNative> = phone.exports.startNative(settings, ask, tell)
  kit.runInContext(phone)
  phone.RN$AppRegistry.runApplication('main', { rootTag: 11, initialProps: {}, fabric: true })

  async function wait(what: unknown, isDone: () => boolean) {
    for (let time = 0; time < 10_000; time += 10) {
      // Every promise that can settle does so before this one.
      await new Promise(setImmediate)
      // The mocked clock moves 10 ms a step, and isDone is asked at 490, 990 and so on up to 9990,
      // which makes 20 tries at most. setImmediate is not mocked, so the line above really yields.
      mock.timers.tick(10)
      if (time % 500 === 490 && isDone()) return
    }
    throw `It never shows ${what}, but: ${readOut().replace(/\s+/g, ' ').slice(0, 300)}`
  }
  await wait('the kit', () => phone.SAMPLES)
  const { presses = [], shows }: Sample = phone.SAMPLES[route]
  // Here the check is also the act: press returns false until the button exists, then presses it
  // once and ends the wait.
  for (const name of presses) await wait(name, () => press(name))
  await wait(shows, () => {
    const text = readOut().toLowerCase()
    return typeof shows === 'string' ? text.includes(shows.toLowerCase()) : new RegExp(shows, 'i').test(text)
  })
}

/** Opens the routes one after the other, and tells what went wrong with each. */
export async function openRoutes(kitFile: string, routes: string[]) {
  const kit = new vm.Script(read(kitFile), { filename: 'kit.js' })
  const failed: string[] = []
  for (const route of routes) {
    await open(route, kit).catch(tell)
    // splice empties the shared list while reading it, so the next route starts without these
    // faults.
    if (faults.length) failed.push([route, ...faults.splice(0)].join('\n  '))
  }
  return failed
}
