/*
 * Turns records into an .xlsx download, writing both the sheet's XML and the zip archive around it
 * by hand. `excel` makes a line of headings and a line for each record, then adds the small parts
 * that lead a spreadsheet program to the sheet: content types, relations and workbook. `zip` packs
 * these texts in the order given. The part names, the relation targets and the relation id must
 * agree with each other, or the sheet can't be found.
 */
import { crc32 } from 'node:zlib'
import { escaped, Served, valueOf, type Routes, type School } from './routes'

const XLSX = 'application/vnd.openxmlformats-officedocument.spreadsheetml'
const SCHEMAS = 'http://schemas.openxmlformats.org'
const RELATIONS = `${SCHEMAS}/officeDocument/2006/relationships`

const cell = (value: unknown) =>
  typeof value === 'number' ? `<c><v>${value}</v></c>` : `<c t="inlineStr"><is><t>${escaped(value)}</t></is></c>`
/**
 * The id is "r1" in both relation files, as each holds a single relation. The workbook refers to
 * its sheet by this id.
 */
const relation = (type: string, target: string) =>
  `<Relationships xmlns="${SCHEMAS}/package/2006/relationships"><Relationship Id="r1" Type="${RELATIONS}/${type}" Target="${target}"/></Relationships>`

const short = (value: number) => Buffer.from([value & 0xff, (value >>> 8) & 0xff])
/**
 * The low bytes come first, as zip demands: 0x01020304 is written as 04 03 02 01.
 */
const long = (value: number) => Buffer.concat([short(value), short(value >>> 16)])
const mark = (kind: number) => Buffer.from([0x50, 0x4b, kind, kind + 1])

/** Builds a zip archive whose files are stored without compression. */
function zip(files: Record<string, string>) {
  let [entries, directory] = [Buffer.alloc(0), Buffer.alloc(0)]
  for (const [path, text] of Object.entries(files)) {
    const [name, bytes] = [Buffer.from(path), Buffer.from(text)]
    // Both headers hold the version, flags, method, time and date, then the checksum and the lengths.
    const header = Buffer.concat([
      ...[20, 0, 0, 0, 33].map(short),
      ...[crc32(bytes), bytes.length, bytes.length].map(long),
      ...[name.length, 0].map(short),
    ])
    // This must run before `entries` grows, because `entries.length` is here the offset at which
    // this file's own header will start.
    directory = Buffer.concat([directory, mark(1), short(20), header, Buffer.alloc(10), long(entries.length), name])
    entries = Buffer.concat([entries, mark(3), header, name, bytes])
  }
  const count = Object.keys(files).length
  // The directory follows the entries directly, so the length of the entries is also the
  // directory's offset.
  const end = [mark(5), ...[0, 0, count, count].map(short), long(directory.length), long(entries.length), short(0)]
  return Buffer.concat([entries, directory, ...end])
}

/** Builds an .xlsx file with one sheet. As in `paper`, `columns` maps the rows' fields to their headings. */
export function excel(title: string, rows: object[], columns: Record<string, string>) {
  // Headings and cells both follow the key order of `columns`, which keeps them aligned.
  const lines = [Object.values(columns), ...rows.map((row) => Object.keys(columns).map((name) => valueOf(row, name)))]
  const sheet = lines.map((cells) => `<row>${cells.map(cell).join('')}</row>`).join('')
  // Excel refuses these characters and names above 31 characters. Escaping comes last, so the cut
  // can't split an entity.
  const name = escaped(title.replace(/[\\/?*:[\]]/g, ' ').slice(0, 31))
  const main = `xmlns="${SCHEMAS}/spreadsheetml/2006/main"`
  const files = {
    '[Content_Types].xml': `<Types xmlns="${SCHEMAS}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/xl/workbook.xml" ContentType="${XLSX}.sheet.main+xml"/><Override PartName="/xl/sheet.xml" ContentType="${XLSX}.worksheet+xml"/></Types>`,
    '_rels/.rels': relation('officeDocument', 'xl/workbook.xml'),
    'xl/workbook.xml': `<workbook ${main} xmlns:r="${RELATIONS}"><sheets><sheet name="${name}" sheetId="1" r:id="r1"/></sheets></workbook>`,
    'xl/_rels/workbook.xml.rels': relation('worksheet', 'sheet.xml'),
    'xl/sheet.xml': `<worksheet ${main}><sheetData>${sheet}</sheetData></worksheet>`,
  }
  return new Served(`${XLSX}.sheet`, zip(files))
}

/** The kit downloads this file. */
export const excelSample = (school: School): Routes => ({
  'POST v1/api/demo/excel': () =>
    excel('Students', school.students.slice(0, 15), { rollno: 'Roll no.', full_name: 'Name', phone: 'Phone' }),
})
