import type { ScreenKey } from '@/app/navigation/screens'
import type { Sample } from './sample'
import { attendance } from './samples/attendance'
import { calendar } from './samples/calendar'
import { exams } from './samples/exams'
import { feeReports } from './samples/feeReports'
import { fees } from './samples/fees'
import { home } from './samples/home'
import { inquiry } from './samples/inquiry'
import { leave } from './samples/leave'
import { messages } from './samples/messages'
import { notices } from './samples/notices'
import { onlineExams } from './samples/onlineExams'
import { resources } from './samples/resources'
import { results } from './samples/results'
import { selection } from './samples/selection'
import { signIn } from './samples/signIn'
import { staff } from './samples/staff'
import { students } from './samples/students'
import { transport } from './samples/transport'

type AnySample = Sample & { params?: object }

/** Every route needs a sample, except that of the tab bar, which has no screen of its own. */
export const SAMPLES: Record<ScreenKey, AnySample> & { app?: AnySample } = {
  ...signIn,
  ...home,
  ...selection,
  ...attendance,
  ...resources,
  ...notices,
  ...exams,
  ...results,
  ...fees,
  ...feeReports,
  ...messages,
  ...students,
  ...leave,
  ...staff,
  ...inquiry,
  ...onlineExams,
  ...calendar,
  ...transport,
}

// The journeys read the table from the page, because Node can't load all that a sample imports.
Object.assign(globalThis, { SAMPLES })
