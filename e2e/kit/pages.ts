/*
 * Gathers the kit's pages under the names by which they are opened. The entry point turns each
 * name into a screen of the stack and a button on the contents screen, and the `page` in the URL
 * picks one of them to start with.
 */
import { Audience } from './pages/Audience'
import { Cards } from './pages/Cards'
import { Charts } from './pages/Charts'
import { Chips } from './pages/Chips'
import { Choices } from './pages/Choices'
import { Controls } from './pages/Controls'
import { Dialogs } from './pages/Dialogs'
import { Fields } from './pages/Fields'
import { Files } from './pages/Files'
import { FilterLists } from './pages/FilterLists'
import { Folding } from './pages/Folding'
import { Forty } from './pages/Forty'
import { FullList, ListsInTabs, NumberedList } from './pages/Lists'
import { Pdf } from './pages/Pdf'
import { Pictures } from './pages/Pictures'
import { RouteList } from './pages/RouteList'
import { SampleForm } from './pages/SampleForm'
import { SearchedSelection, Selection } from './pages/Selection'
import { Sheets } from './pages/Sheets'
import { StudentList } from './pages/StudentList'
import { SwipeRows, Tabs } from './pages/Tabs'

/**
 * A name changed here must change in the tests that open it too. "Kit" can't be used, as it would
 * replace the contents screen.
 */
export const PAGES = {
  routes: RouteList,
  controls: Controls,
  sheets: Sheets,
  chips: Chips,
  audience: Audience,
  fields: Fields,
  form: SampleForm,
  forty: Forty,
  folding: Folding,
  choices: Choices,
  dialogs: Dialogs,
  list: StudentList,
  'full list': FullList,
  'numbered list': NumberedList,
  'lists in tabs': ListsInTabs,
  tabs: Tabs,
  swipe: SwipeRows,
  charts: Charts,
  pictures: Pictures,
  pdf: Pdf,
  files: Files,
  cards: Cards,
  selection: Selection,
  search: SearchedSelection,
  filters: FilterLists,
}
