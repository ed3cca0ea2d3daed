import { decodeHTML } from 'entities/decode'
import { Parser } from 'htmlparser2'

export type Look = {
  bold?: true
  italic?: true
  underline?: true
  struck?: true
  shift?: 'up' | 'down'
  /** of the size of the text around */
  scale?: number
  color?: string
  link?: string
}
export type Run = Look & { text: string }
export type Line = {
  runs: Run[]
  align?: (typeof ALIGNS)[number]
  /** how many lists it stands in */
  depth: number
  /** the bullet or number of a list item's first line */
  marker?: string
  opensParagraph: boolean
}
type Place = Pick<Line, 'align' | 'depth'> & {
  look: Look
  isHidden?: boolean
  list?: { isNumbered: boolean; count: number }
}

const ALIGNS = ['left', 'center', 'right', 'justify'] as const
const HEADINGS = [1.7, 1.45, 1.25, 1.1, 1, 0.85].map((scale, i): [string, Look] => [`h${i + 1}`, { bold: true, scale }])
const LOOKS = new Map<string, Look>([
  ['b', { bold: true }],
  ['strong', { bold: true }],
  ['i', { italic: true }],
  ['em', { italic: true }],
  ['u', { underline: true }],
  ['s', { struck: true }],
  ['strike', { struck: true }],
  ['sup', { shift: 'up' }],
  ['sub', { shift: 'down' }],
  ...HEADINGS,
])
const PARAGRAPH = /^(p|h[1-6]|ul|ol)$/
const OWN_LINE = /^(div|li|tr|blockquote|pre|hr)$/
const CELL = /^t[dh]$/
/** what these hold is no text for people */
const HIDDEN = /^(script|style|iframe|template|title)$/
const COLOR = /^(#[\da-f]{3,8}|rgba?\([\d\s.,]+\)|[a-z]+)$/
const WEB_ADDRESS = /^https?:\/\/[^\s/]/i

function ruleOf(style: string | undefined, property: string) {
  const rules = style?.toLowerCase().split(';') ?? []
  const rule = rules.map((rule) => rule.split(':')).findLast(([name]) => name?.trim() === property)
  return rule?.[1]?.trim()
}

function enter(around: Place, tag: string, given: Partial<Record<string, string>>): Place {
  const color = ruleOf(given.style, 'color') ?? (tag === 'font' ? given.color?.toLowerCase() : undefined)
  const align = ruleOf(given.style, 'text-align') ?? given.align
  const link = tag === 'a' && given.href?.trim()
  return {
    ...around,
    look: {
      ...around.look,
      ...LOOKS.get(tag),
      ...(color && COLOR.test(color) && { color }),
      ...(link && WEB_ADDRESS.test(link) && { link }),
    },
    align: ALIGNS.find((known) => known === align) ?? around.align,
    isHidden: around.isHidden || HIDDEN.test(tag),
    ...((tag === 'ul' || tag === 'ol') && { depth: around.depth + 1, list: { isNumbered: tag === 'ol', count: 0 } }),
  }
}

/**
 * The lines of a formatted text, whose markup may have come escaped. Only the looks named here get through: any other
 * tag leaves its text, any other attribute nothing.
 */
export function readHtml(html: string | null | undefined): Line[] {
  const lines: Line[] = []
  const places: Place[] = [{ look: {}, depth: 0 }]
  const here = () => places[places.length - 1]!
  let line: Line | undefined
  let next: Pick<Line, 'marker' | 'opensParagraph'> = { opensParagraph: false }

  function openLine() {
    if (line) return line
    line = { runs: [], align: here().align, depth: here().depth, ...next }
    next = { opensParagraph: false }
    lines.push(line)
    return line
  }

  function write(written: string) {
    const before = line?.runs[line.runs.length - 1]?.text ?? ' '
    const spaced = written.replace(/[ \t\r\n]+/g, ' ')
    const text = before.endsWith(' ') ? spaced.replace(/^ /, '') : spaced
    if (text && !here().isHidden) openLine().runs.push({ ...here().look, text })
  }

  function passEdge(tag: string) {
    if (CELL.test(tag)) write(' ')
    if (PARAGRAPH.test(tag)) next.opensParagraph = true
    if (PARAGRAPH.test(tag) || OWN_LINE.test(tag)) line = undefined
  }

  new Parser({
    ontext: write,
    onopentag(tag, given) {
      passEdge(tag)
      places.push(enter(here(), tag, given))
      const { list } = here()
      if (tag === 'li') next.marker = list?.isNumbered ? `${++list.count}.` : '•'
      if (tag === 'br') {
        openLine()
        line = undefined
      }
    },
    onclosetag(tag) {
      passEdge(tag)
      if (tag === 'li') next.marker = undefined
      // a tag that the text's end cuts off is closed without having been opened
      if (places.length > 1) places.pop()
    },
  }).end(decodeHTML(String(html ?? '')))

  // an editor leaves empty lines at the end
  return lines.slice(0, lines.findLastIndex(({ runs }) => runs.length) + 1)
}
