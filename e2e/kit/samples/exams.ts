import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const UNIT_TEST = 49
const maths = { exam_id: 199, batch_id: 3, batch_name: '2-A', subject_id: 4, subject_name: 'Mathematics' }
const single = { examId: UNIT_TEST, singleExamData: maths, updatePage: hear }

export const exams: Samples = {
  teacherExamList: { as },
  createMultiExam: { as, params: { isEdit: true, examId: UNIT_TEST, updatePage: hear } },
  examDetails: { as, params: { examId: UNIT_TEST, classId: 2, updatePage: hear } },
  takeMultiExamMarks: { as, params: { ...single, isSingleExam: true, hasMarks: true } },
  takeNewExamAttendance: { as, params: { ...single, isSingleAttendance: true, hasAttendnace: true } },
  studentExamList: { as: 'student' },
  studentExamDetails: { as: 'student', params: { examId: 9, exam_marks_enable_for_student: 1 } },
  createExam: { as, params: { onRefresh: hear } },
  selectBatchBySubject: { as, params: { subjectId: 1, onSelect: hear } },
  takeExamAttendance: { as, params: { examId: 1, examName: 'Class test', onRefresh: hear } },
  takeExamMarks: { as, params: { examId: 1, totalMarks: 50, onRefresh: hear } },
}
