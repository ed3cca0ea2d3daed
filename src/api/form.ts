/** Only a browser sets `file`; a phone reads the content from `uri`. */
export type FilePart = { uri: string; name: string; type: string; file?: Blob }

const isFile = (value: object): value is FilePart => 'uri' in value && 'name' in value && 'type' in value

// A phone's `FormData` takes these three fields where the types ask for a `Blob`. The others are left out, so that
// its networking isn't also handed the file's base64 text.
const partOf = ({ file, uri, name, type }: FilePart) => file ?? ({ uri, name, type } as unknown as Blob)

type PhonePart = { fieldName: string; name?: string; headers: Record<string, string> }

/** A phone's form percent-encodes the names of files, and no server decodes them. A browser never asks for the parts. */
class Form extends (FormData as unknown as new () => FormData & { getParts(): PhonePart[] }) {
  getParts() {
    return super.getParts().map((part) => {
      if (part.name === undefined) return part
      const filename = part.name.replace(/["/\\\r\n]/g, '_')
      const disposition = `form-data; name="${part.fieldName}"; filename="${filename}"`
      return { ...part, headers: { ...part.headers, 'content-disposition': disposition } }
    })
  }
}

/** Unlike an object, pairs keep their order and may repeat a field name. */
export type FormPairs = (readonly [name: string, value: unknown])[]

/** Nested values are named `list[]`, `list[0][field]` or `group[key]`. Null and undefined are left out. */
export function toForm(record: object | FormPairs, form: FormData = new Form(), inside = ''): FormData {
  if (record instanceof FormData) return record
  const pairs: FormPairs = !inside && Array.isArray(record) ? record : Object.entries(record)
  for (const [key, value] of pairs) {
    const name = inside ? `${inside}[${key}]` : key
    if (value === null || value === undefined) continue
    if (typeof value !== 'object') form.append(name, String(value))
    else if (value instanceof Blob) form.append(name, value)
    else if (isFile(value)) form.append(name, partOf(value), value.name)
    else if (Array.isArray(value) && value.every((item) => !item || typeof item !== 'object' || isFile(item)))
      value.forEach((item) => toForm({ '': item }, form, name))
    else toForm(value, form, name)
  }
  return form
}
