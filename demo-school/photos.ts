import { randomUUID } from 'node:crypto'
import { Refusal, Served, type Call, type Routes, type School } from './routes'

/** Keeps a photo that came as a data address, and tells where it is served; nothing for what isn't one. */
export function keepPhoto(school: School, { headers }: Call, sent: unknown) {
  const [, type, base64] = /^data:(image\/(?:jpeg|png|gif|webp));base64,(.+)/.exec(String(sent)) ?? []
  if (!type || !base64) return undefined
  const name = randomUUID()
  school.photos.set(name, new Served(type, Buffer.from(base64, 'base64')))
  return `http://${headers.host ?? 'demo.localhost'}/photos/${name}`
}

export const photos = (school: School): Routes => ({
  'GET photos/:name': ({ params }) => school.photos.get(params.name!) ?? new Refusal(404, { errors: 'Not Found' }),
})
