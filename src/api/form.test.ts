/*
 * Checks how `toForm` flattens records and pairs into form fields, and how the phone's form writes
 * a file's name into its headers. Both tests read the finished form back through `getParts`, which
 * the phone's `FormData` has and a browser's lacks.
 */
import { toForm } from './form'

const file = { uri: 'file:///note.pdf', name: 'note.pdf', type: 'application/pdf' }
/**
 * A text part carries `string` and a file part carries `uri`, so an empty note still shows as
 * 'note='.
 */
const partsOf = (form: FormData) =>
  (form as unknown as { getParts(): { fieldName: string; string?: string; uri?: string }[] })
    .getParts()
    .map(({ fieldName, string, uri }) => `${fieldName}=${string ?? uri}`)

// prettier-ignore
test.each([
  ['a record', { ids: [1, 2], rows: [{ id: 3 }], note: '', gone: null, file },
    ['ids[]=1', 'ids[]=2', 'rows[0][id]=3', 'note=', 'file=file:///note.pdf']],
  ['pairs, in their order and with a name twice', [['fee[9]', 5], ['fee[2]', 0], ['fee[9]', 7], ['gone', null], ['files', [file]]],
    ['fee[9]=5', 'fee[2]=0', 'fee[9]=7', 'files[]=file:///note.pdf']],
])('a form is made of %s', (_case, body, parts) => {
  expect(partsOf(toForm(body))).toEqual(parts)
})

test("a file's name goes out as people see it, without what would end it early", () => {
  // Both quotes, the slash, the carriage return and the line feed each become one underscore,
  // while the Gujarati letters stay unencoded.
  const name = 'ગૃહકાર્ય "1/2"\r\n.pdf'
  const [part] = (toForm({ file: { ...file, name } }) as unknown as { getParts(): { headers: object }[] }).getParts()
  expect(part!.headers).toEqual({
    'content-disposition': 'form-data; name="file"; filename="ગૃહકાર્ય _1_2___.pdf"',
    'content-type': 'application/pdf',
  })
})
