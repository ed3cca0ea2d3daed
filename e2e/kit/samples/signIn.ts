/*
 * Gives the sign-in and account-switching screens a starting account, params where needed, and an
 * expected text. The intro and login screens start as 'nobody', while adding a student, switching
 * user and the branch list start from a named account.
 */
import type { Samples } from '../sample'

export const signIn = {
  authIntro: { as: 'nobody', shows: 'Are you ready to explore' },
  login: { as: 'nobody', shows: 'Your phone or username' },
  loginSendOtp: { as: 'nobody', shows: 'Send OTP' },
  loginVerifyOtp: { as: 'nobody', params: { mobile: '9825010000' }, shows: 'OTP will expire in' },
  loginChangePassword: { as: 'nobody', params: { mobile: '9825010000' }, shows: 'Confirm Password' },
  addStudent: { as: 'student', shows: 'Your phone or username' },
  switchUser: { as: 'family', shows: 'Nisha Desai' },
  branchList: { as: 'head@demo.school', params: { from: 'settings' }, shows: 'Hilltop Campus' },
} satisfies Samples
