/*
 * Opens ViewResources for homework, so the screen needs no route parameters.
 */
import { ViewResources } from './ViewResources'

export default function ViewHomeworks() {
  return <ViewResources title="teacher_menu.view_homework" type="homework" />
}
