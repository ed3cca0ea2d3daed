import { Dialogs } from './pages/Dialogs'
import { Fields } from './pages/Fields'
import { Forty } from './pages/Forty'
import { Pictures } from './pages/Pictures'
import { SampleForm } from './pages/SampleForm'
import { Pdf } from './pages/Pdf'
import { FilterLists } from './pages/FilterLists'
import { Selection } from './pages/Selection'
import { StudentList } from './pages/StudentList'

export const PAGES = {
  fields: Fields,
  form: SampleForm,
  forty: Forty,
  dialogs: Dialogs,
  list: StudentList,
  pictures: Pictures,
  pdf: Pdf,
  selection: Selection,
  filters: FilterLists,
}
