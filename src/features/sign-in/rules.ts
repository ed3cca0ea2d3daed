/*
 * Holds the validation rules of the sign-in forms, keyed by the names of their fields. Where the
 * wording depends on `from`, the rules come from a function that is called with it.
 */
import { digits, email, matches, must, newPassword, repeats, req, ruleSet } from '@/ui/forms/rules'

export const loginFormSchema = ruleSet({
  slug: req('app_slug_req'),
  username: req('username_req'),
  password: req('password_req'),
})

export const adminLoginFormSchema = () =>
  ruleSet({
    email: [
      req('validations.required-email-or-phone'),
      matches(/^([^\s@]+@[^\s@]+\.[^\s@]+|\d{10})$/, 'validations.invalid-email-and-phone'),
    ],
    password: req('password_req'),
    slug: req('app_slug_req'),
  })

/**
 * By this pattern `12345` fails, while `ab1` passes as a user name and so does a number written
 * with spaces.
 */
export const sendOtpFormSchema = (from?: string) =>
  ruleSet({
    slug: req('app_slug_req'),
    phone: [
      req(from === 'signup' ? 'validations.phone_number_required' : 'validations.enter-mobile-username'),
      // Input with any non-digit is a user name, so only all-digit input must be a phone number.
      matches(/\D|^\d{10}$/, 'validations.pls_enter_valid_number'),
    ],
  })

export const forgotPasswordFormSchema = (from?: string) =>
  ruleSet({
    password: newPassword(from === 'signup' ? 'password_req' : 'validations.new-password-req'),
    confirmPassword: repeats('password'),
  })

/**
 * `must` also receives the form's other values, which lets the new password be compared with the
 * current one.
 */
export const changePasswordSchema = ruleSet({
  currentPassword: req('validations.change-pass.current-pass-req'),
  newPassword: [
    ...newPassword('validations.new-password-req'),
    must((text, { currentPassword }) => text !== currentPassword, 'validations.change-pass.not-as-current'),
  ],
  confirmPassword: repeats('newPassword'),
})

export const addStudentFormSchema = ruleSet({
  username: req('username_req'),
  password: req('password_req'),
})

export const editProfileFormSchemaNew = () =>
  ruleSet({
    firstName: req('validations.first_name_req'),
    lastName: req('validations.last_name_req'),
    gender: req('validations.gender_is_req'),
    email: [email, req()],
    phone: [digits(10, 'validations.number_must_10_digit'), req()],
  })
