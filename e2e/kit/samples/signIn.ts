import type { Samples } from '../sample'

export const signIn: Samples = {
  authIntro: { as: 'nobody' },
  login: { as: 'nobody' },
  loginSendOtp: { as: 'nobody' },
  loginVerifyOtp: { as: 'nobody', params: { mobile: '9825010000' } },
  loginChangePassword: { as: 'nobody', params: { mobile: '9825010000' } },
  addStudent: { as: 'student' },
  switchUser: { as: 'family' },
  branchList: { as: 'head@demo.school', params: { from: 'settings' } },
}
