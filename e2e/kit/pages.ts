import { Cards } from './pages/Cards'
import { Chips } from './pages/Chips'
import { Controls } from './pages/Controls'
import { Dialogs } from './pages/Dialogs'
import { Fields } from './pages/Fields'
import { Files } from './pages/Files'
import { FilterLists } from './pages/FilterLists'
import { Forty } from './pages/Forty'
import { Pdf } from './pages/Pdf'
import { Pictures } from './pages/Pictures'
import { SampleForm } from './pages/SampleForm'
import { Selection } from './pages/Selection'
import { Sheets } from './pages/Sheets'
import { StudentList } from './pages/StudentList'

export const PAGES = {
  controls: Controls,
  sheets: Sheets,
  chips: Chips,
  fields: Fields,
  form: SampleForm,
  forty: Forty,
  dialogs: Dialogs,
  list: StudentList,
  pictures: Pictures,
  pdf: Pdf,
  files: Files,
  cards: Cards,
  selection: Selection,
  filters: FilterLists,
}
