import { decodeHTML } from 'entities/decode'
import { Parser } from 'htmlparser2'

export type Look = {
  bold?: true
  italic?: true
  underline?: true
  struck?: true
  shift?: 'up' | 'down'
  /** The scale is relative to the surrounding text's size. */
  scale?: number
  color?: string
  link?: string
}
export type Run = Look & { text: string }
export type Line = {
  runs: Run[]
  /** A picture stands on a line of its own, without runs. */
  picture?: string
  align?: (typeof ALIGNS)[number]
  /** The depth counts the lists that the line is nested in. */
  depth: number
  /** Only a list item's first line has the bullet or number. */
  marker?: string
  opensParagraph: boolean
  cell?: Cell
}
/** This is a line's position in a table. `table` is the same object for all cells of one table. */
type Cell = { table: object; row: number; column: number }
/** `taken` holds the positions that are covered by the spans of earlier cells. */
type Table = { row: number; column: number; taken: Set<string> }
type Place = Pick<Line, 'align' | 'depth' | 'cell'> & {
  table?: Table
  look: Look
  isHidden?: boolean
  list?: { isNumbered: boolean; count: number }
}

const ALIGNS = ['left', 'center', 'right', 'justify'] as const
const HEADINGS = [1.7, 1.45, 1.25, 1.1, 1, 0.85].map((scale, i): [string, Look] => [`h${i + 1}`, { bold: true, scale }])
const LOOKS = new Map<string, Look>([
  ['b', { bold: true }],
  ['strong', { bold: true }],
  ['th', { bold: true }],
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
const LONGEST_SPAN = 30
/** The content of these tags isn't meant to be shown. */
const HIDDEN = /^(script|style|iframe|template|title)$/
const COLOR = /^(#[\da-f]{3,8}|rgba?\([\d\s.,]+\)|[a-z]+)$/
const WEB_ADDRESS = /^https?:\/\/[^\s/]/i
/** Some editors write the picture itself into the text. */
const PICTURE = /^(https?:\/\/[^\s/]|data:image\/)/i

function ruleOf(style: string | undefined, property: string) {
  const rules = style?.toLowerCase().split(';') ?? []
  const rule = rules.map((rule) => rule.split(':')).findLast(([name]) => name?.trim() === property)
  return rule?.[1]?.trim()
}

function nextCell(table: Table, { rowspan, colspan }: Partial<Record<string, string>>): Cell {
  while (table.taken.has(`${table.row} ${table.column}`)) table.column++
  const { row, column } = table
  const span = (given?: string) => Math.min(Math.max(Number(given) || 1, 1), LONGEST_SPAN)
  for (let down = 0; down < span(rowspan); down++)
    for (let across = 0; across < span(colspan); across++) table.taken.add(`${row + down} ${column + across}`)
  return { table, row, column }
}

/** A table inside a cell is flattened into that cell. */
function inTable({ table, cell }: Place, tag: string, given: Partial<Record<string, string>>): Partial<Place> {
  if (cell) return {}
  if (tag === 'table') return { table: { row: 0, column: 0, taken: new Set() } }
  if (table && tag === 'tr') Object.assign(table, { row: table.row + 1, column: 0 })
  return table && CELL.test(tag) ? { cell: nextCell(table, given) } : {}
}

function enter(around: Place, tag: string, given: Partial<Record<string, string>>): Place {
  const color = ruleOf(given.style, 'color') ?? (tag === 'font' ? given.color?.toLowerCase() : undefined)
  const align = ruleOf(given.style, 'text-align') ?? given.align
  const link = tag === 'a' && given.href?.trim()
  return {
    ...around,
    ...inTable(around, tag, given),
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
 * Parses HTML, which may arrive escaped, into lines. Only the tags and styles named in this file take effect: an
 * unknown tag keeps its text, and an unknown attribute is ignored.
 */
export function readHtml(html: string | null | undefined, isEscaped = true): Line[] {
  const lines: Line[] = []
  const places: Place[] = [{ look: {}, depth: 0 }]
  const here = () => places[places.length - 1]!
  let line: Line | undefined
  let next: Pick<Line, 'marker' | 'opensParagraph'> = { opensParagraph: false }

  function openLine() {
    if (line) return line
    line = { runs: [], align: here().align, depth: here().depth, cell: here().cell, ...next }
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
    if (PARAGRAPH.test(tag)) next.opensParagraph = true
    if (PARAGRAPH.test(tag) || OWN_LINE.test(tag) || CELL.test(tag)) line = undefined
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
      const picture = tag === 'img' && given.src?.trim()
      if (picture && PICTURE.test(picture) && !here().isHidden) {
        line = undefined
        openLine().picture = picture
        line = undefined
      }
    },
    onclosetag(tag) {
      passEdge(tag)
      if (tag === 'li') next.marker = undefined
      // When the text ends in the middle of a tag, the parser reports closing it without having opened it.
      if (places.length > 1) places.pop()
    },
  }).end(isEscaped ? decodeHTML(String(html ?? '')) : String(html ?? ''))

  // Editors leave empty lines at the end, which are dropped.
  return lines.slice(0, lines.findLastIndex(({ runs, picture }) => runs.length || picture) + 1)
}

/** A grid is a list of rows, a row a list of cells, and a cell a list of lines. All rows have the same length. */
export type Grid = Line[][][]

/** Keeps the lines in order, and gathers those of each table into a grid. */
export function blocksOf(lines: Line[]): (Line | Grid)[] {
  return lines.flatMap((line, at): (Line | Grid)[] => {
    const table = line.cell?.table
    if (!table) return [line]
    if (lines.findIndex(({ cell }) => cell?.table === table) < at) return []
    const own = lines.filter(({ cell }) => cell?.table === table)
    const rows = [...new Set(own.map(({ cell }) => cell!.row))]
    const length = own.reduce((most, { cell }) => Math.max(most, cell!.column + 1), 0)
    const grid = rows.map(() => Array.from({ length }, (): Line[] => []))
    for (const one of own) grid[rows.indexOf(one.cell!.row)]![one.cell!.column]!.push(one)
    return [grid]
  })
}
