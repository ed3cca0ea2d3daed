import type { Routes } from './routes'
import type { School } from './school'

export const signIn = (school: School): Routes => ({
  'POST v1/api/get-student-otp-sms-setting': () => ({ status: true, data: { key: 'student_otp_sms', value: 1 } }),
})
