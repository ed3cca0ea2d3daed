import { randomUUID } from 'node:crypto'
import { Upload } from './forms'
import { NOT_FOUND, Served, type Routes, type School } from './routes'
import { slide } from './slides'

/** The files are keyed by the random part of their URL. A sample file is only made when it is fetched. */
const makeFiles = () => new Map<string, () => Served | undefined>()

function serve(school: School, name: string, content: () => Served | undefined) {
  const key = randomUUID()
  school.book(makeFiles).set(key, content)
  return `${school.origin}/files/${key}/${encodeURIComponent(name)}`
}

/** Stores an upload or a picture sent as a data URL, and returns its URL. Anything else isn't stored. */
export function keepFile(school: School, sent: unknown) {
  if (sent instanceof Upload) return serve(school, sent.name, () => new Served(sent.type, sent.bytes))
  const [, kind, base64] = /^data:image\/(jpeg|png|gif|webp);base64,(.+)/.exec(String(sent)) ?? []
  if (!base64) return undefined
  return serve(school, `photo.${kind}`, () => new Served(`image/${kind}`, Buffer.from(base64, 'base64')))
}

/** Keeps a file that came as base64 text. It is served as a picture or a PDF by its name, else as a plain download. */
export function keepBase64(school: School, name: string, base64: string) {
  const types: Record<string, string> = {
    pdf: 'application/pdf',
    png: 'image/png',
    jpg: 'image/jpeg',
    jpeg: 'image/jpeg',
  }
  const type = types[name.split('.').pop()!.toLowerCase()] ?? 'application/octet-stream'
  return serve(school, name, () => new Served(type, Buffer.from(base64, 'base64')))
}

/** After this, the file's URL answers 404. */
export function dropFile(school: School, address: string | null | undefined) {
  school.book(makeFiles).delete(address?.split('/').at(-2) ?? '')
}

/** Builds a one-page PDF that shows its own name. */
function pdf(name: string) {
  const text = `BT /F 24 Tf 72 760 Td (${name.replace(/[^\w .-]/g, '?')}) Tj ET`
  const font = '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>'
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F ${font}>>>>>>`,
    `<</Length ${text.length}>>\nstream\n${text}\nendstream`,
  ]
  let [file, index] = ['%PDF-1.4\n', 'xref\n0 5\n0000000000 65535 f \n']
  objects.forEach((object, at) => {
    index += `${String(file.length).padStart(10, '0')} 00000 n \n`
    file += `${at + 1} 0 obj\n${object}\nendobj\n`
  })
  const end = `trailer\n<</Size 5/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF\n`
  return new Served('application/pdf', Buffer.from(file + index + end))
}

/** Gives the URL of a sample file: a picture for a name that ends in ".png" or ".jpg", and a PDF otherwise. */
export const sampleFile = (school: School, name: string, picture = 0) =>
  serve(school, name, () => (/\.(png|jpe?g)$/i.test(name) ? slide(picture) : pdf(name)))

/** Signs a file's URL, and writes its "&" as in HTML. The file is served only when the URL comes back whole. */
export const signed = (address: string) => `${address}?expires=4102444800&amp;signature=school`

export const files = (school: School): Routes => ({
  'GET files/:key/:name': ({ params, query }) =>
    query.expires && !query.signature ? NOT_FOUND : (school.book(makeFiles).get(params.key!)?.() ?? NOT_FOUND),
})
