/*
 * Lists the student, remark and document screens with the account, params and expected text for
 * each. The details entry passes both a numeric id and the code 'S1001', which the documents entry
 * reuses, so the two lean on the same stored student.
 */
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
/**
 * The form sample expects 'Class 4', which matches the class_id here, so the two values have to
 * change together.
 */
const inquiry = {
  id: 4,
  class_id: 4,
  first_name: 'Ira',
  last_name: 'Shah',
  parent_mobile: '9925020003',
  present_school: '0',
}

export const students = {
  students: { as, shows: 'Aarav Vivaan Patel' },
  studentForm: { as, params: { mode: 'inquiry', inquiry, updateStudDetail: hear }, shows: 'Class 4' },
  studentDetails: { as, params: { id: 1001, uniqueId: 'S1001' }, shows: 'Aarav Vivaan Patel' },
  globalSearch: { as: 'faculty@demo.school', shows: 'Enter Student Details' },
  remarks: { as, shows: 'Untidy work' },
  remarksForm: { as, params: { mode: 'create', updatePage: hear }, shows: 'Remark Type' },
  studentRemark: { as: 'student', shows: 'Won a prize' },
  predefinedRemarks: { as, params: { updateMainPage: hear }, shows: 'Forgot the books' },
  studentDocuments: { as, params: { uniqueId: 'S1001' }, shows: 'Birth Certificate' },
  uploadDocuments: { as, params: { uploadDocument: hear }, shows: 'Document Name' },
} satisfies Samples
