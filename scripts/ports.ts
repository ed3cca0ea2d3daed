import net from 'node:net'

export const APP_PORT = Number(process.env.APP_PORT ?? 8080)
export const SCHOOL_PORT = Number(process.env.SCHOOL_PORT ?? 8082)

/** Exits with a clear message when another process is using the port. */
export async function needPort(port: number, setting: string) {
  const free = await new Promise((resolve) => {
    const probe = net.createServer()
    probe.once('error', () => resolve(false))
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)))
  })
  if (free) return
  console.error(`Port ${port} is in use: stop what runs there, or choose another with ${setting}.`)
  process.exit(1)
}
