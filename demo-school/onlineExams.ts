import { classes, make, subjects } from './people'
import { page, type Routes, type School } from './routes'

/** Exams taken on the phone. */
export function onlineExams(school: School): Routes {
  const exams = make(25, (i) => ({
    id: i + 1,
    exam_name: `${subjects[i % 7]!.name} quiz ${1 + Math.floor(i / 7)}`,
    description: `Chapter ${1 + (i % 5)}`,
    class: classes[i % 8]!.name,
    subject: subjects[i % 7]!.name,
    start_time: school.day(i - 15, 'YYYY-MM-DD [10:00:00]'),
    end_time: school.day(i - 15, 'YYYY-MM-DD [10:45:00]'),
    result_date: i % 2 ? school.day(i - 12) : '',
    exam_duration: 30,
    negative_mark: i % 3 ? null : 0.25,
  }))

  return { 'POST v1/api/exam-datatable': (call) => page(exams, call, ['exam_name']) }
}
