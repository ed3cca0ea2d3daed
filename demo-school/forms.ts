export class Upload {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly bytes: Buffer,
  ) {}

  /** The list of requests shows a file without its content. */
  toJSON() {
    return { name: this.name, type: this.type, size: this.bytes.length }
  }
}

/** The fields of a multipart body are kept in the order in which they arrived. */
export type Parts = [name: string, value: string | Upload][]

type Tree = Map<string, Tree | string | Upload>

/** A record whose keys are 0, 1, 2 and so on is a list; one keyed by ids stays a record. */
function plain(node: Tree | string | Upload): unknown {
  if (!(node instanceof Map)) return node
  const entries = [...node].map(([key, value]) => [key, plain(value)] as const)
  return entries.every(([key], at) => key === String(at))
    ? entries.map(([, value]) => value)
    : Object.fromEntries(entries)
}

/** Reads `list[]`, `list[0][field]` and `group[key]` back into a record. Of two equal names the last filled one counts. */
export function readForm(parts: Parts): Record<string, unknown> {
  const root: Tree = new Map()
  for (const [name, value] of parts) {
    const keys = name.replaceAll(']', '').split('[')
    const last = keys.pop()!
    let node = root
    for (const written of keys) {
      const key = written || String(node.size)
      if (!(node.get(key) instanceof Map)) node.set(key, new Map())
      node = node.get(key) as Tree
    }
    if (value || !node.has(last)) node.set(last || String(node.size), value)
  }
  return { ...(plain(root) as object) }
}

/** Keys the fields by the names as they were sent. A name that was sent more than once gets a list. */
export function asSent<Value>(pairs: [string, Value][]) {
  const names = new Map<string, Value[]>()
  for (const [name, value] of pairs) names.set(name, [...(names.get(name) ?? []), value])
  return Object.fromEntries([...names].map(([name, values]) => [name, values.length > 1 ? values : values[0]]))
}
