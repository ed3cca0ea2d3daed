import { saveExcel } from '@/ui/files/saveExcel'
import { savePdf } from '@/ui/files/savePdf'
import { Openers, useAnswers } from '../Openers'

const SHEET = { path: 'api/demo/excel', body: {}, fileName: 'Students of 1/A' } as const

export function Files() {
  const [answers, hear] = useAnswers()
  const pdfOf = (data: unknown) => () => savePdf(Promise.resolve({ data }), 'Receipt 17').then(hear)
  const openers = {
    Excel: () => saveExcel(SHEET).then(hear),
    'Excel under the loader': () => saveExcel({ ...SHEET, loaderText: 'Downloading...' }).then(hear),
    'Refused Excel': () => saveExcel({ ...SHEET, path: 'api/demo/no-such-sheet' }).then(hear),
    PDF: pdfOf('<h1>Receipt 17</h1>'),
    'Empty PDF': pdfOf(''),
    'Refused PDF': pdfOf({ code: 403 }),
  }
  return <Openers openers={openers} answers={answers} />
}
