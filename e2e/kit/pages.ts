import { StudentList } from './pages/StudentList'

export const PAGES = {
  list: StudentList,
}
