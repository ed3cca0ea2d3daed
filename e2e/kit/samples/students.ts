import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const inquiry = {
  id: 4,
  class_id: 4,
  first_name: 'Ira',
  last_name: 'Shah',
  parent_mobile: '9925020003',
  present_school: '0',
}

export const students: Samples = {
  students: { as },
  studentForm: { as, params: { mode: 'inquiry', inquiry, updateStudDetail: hear } },
  studentDetails: { as, params: { id: 1001, uniqueId: 'S1001' } },
  globalSearch: { as: 'faculty@demo.school' },
  remarks: { as },
  remarksForm: { as, params: { mode: 'create', updatePage: hear } },
  studentRemark: { as: 'student' },
  predefinedRemarks: { as, params: { updateMainPage: hear } },
  studentDocuments: { as, params: { uniqueId: 'S1001' } },
  uploadDocuments: { as, params: { uploadDocument: hear } },
}
