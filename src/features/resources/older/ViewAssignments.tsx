/*
 * Opens ViewResources for assignments, so the screen needs no route parameters.
 */
import { ViewResources } from './ViewResources'

export default function ViewAssignments() {
  return <ViewResources title="teacher_menu.view_assignment" type="assignment" />
}
