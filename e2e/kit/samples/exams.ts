/*
 * Samples for the exam routes, seen by the admin and by a student. Those about one exam share
 * constants, so the id and subject agree between the screens for details, marks and attendance.
 */
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const UNIT_TEST = 49
/**
 * This exam_id is that of the single subject's exam and differs from UNIT_TEST, which goes beside
 * it as examId.
 */
const maths = { exam_id: 199, batch_id: 3, batch_name: '2-A', subject_id: 4, subject_name: 'Mathematics' }
/**
 * The common part of the marks and attendance samples. Each spreads it and adds its own pair of
 * flags, which tell the screen what it was opened for.
 */
const single = { examId: UNIT_TEST, singleExamData: maths, updatePage: hear }

export const exams = {
  teacherExamList: { as, shows: 'Practicals' },
  createMultiExam: { as, params: { isEdit: true, examId: UNIT_TEST, updatePage: hear }, shows: 'Unit 1/2' },
  examDetails: { as, params: { examId: UNIT_TEST, classId: 2, updatePage: hear }, shows: 'Lessons 1 to 6' },
  takeMultiExamMarks: { as, params: { ...single, isSingleExam: true, hasMarks: true }, shows: 'Krish Parth Rana' },
  takeNewExamAttendance: {
    as,
    params: { ...single, isSingleAttendance: true, hasAttendnace: true },
    shows: 'Krish Parth Rana',
  },
  studentExamList: { as: 'student', shows: 'Practicals' },
  studentExamDetails: {
    as: 'student',
    params: { examId: 9, exam_marks_enable_for_student: 1 },
    shows: 'Languages test 2',
  },
  createExam: { as, params: { onRefresh: hear }, shows: 'Select Marking Type' },
  selectBatchBySubject: { as, params: { subjectId: 1, onSelect: hear }, shows: '8-B' },
  takeExamAttendance: { as, params: { examId: 1, examName: 'Class test', onRefresh: hear }, shows: 'Yash Harsh Patel' },
  takeExamMarks: { as, params: { examId: 1, totalMarks: 50, onRefresh: hear }, shows: 'Yash Harsh Patel' },
} satisfies Samples
