/*
 * Describes the inputs of the sign-in forms as plain data. Fields are built by spreading earlier
 * ones, so a change to `PASSWORD` also reaches `NEW_PASSWORD` and `CONFIRMATION`, except where
 * they override it.
 */
import type { TextInputProps } from 'react-native'
import { getEnvConfig } from '@/base/settings'
import type { Words } from '@/base/texts/words'

export type AuthField = Pick<TextInputProps, 'autoComplete' | 'keyboardType'> & {
  /**
   * This has to match the key in the form's values and rules, which is why the page that sends a
   * code renames `USERNAME` to 'phone'.
   */
  name: string
  type: 'url' | 'username' | 'password'
  placeholder: Words
  label?: Words
}

/** Only a build that belongs to no particular school asks for the slug. */
export const slugField = (): AuthField[] =>
  getEnvConfig('API_SLUG') ? [] : [{ name: 'slug', type: 'url', placeholder: 'enter_your_slug' }]

export const USERNAME: AuthField = {
  name: 'username',
  type: 'username',
  placeholder: 'enter_your_username_or_mobile',
  autoComplete: 'username',
}
export const EMAIL: AuthField = {
  ...USERNAME,
  name: 'email',
  placeholder: 'enter_your_email',
  keyboardType: 'email-address',
}
export const PASSWORD: AuthField = {
  name: 'password',
  type: 'password',
  placeholder: 'enter_you_password',
  autoComplete: 'current-password',
}
export const NEW_PASSWORD: AuthField = { ...PASSWORD, placeholder: 'new-password', autoComplete: 'new-password' }
export const CONFIRMATION: AuthField = { ...NEW_PASSWORD, name: 'confirmPassword', placeholder: 'confirm-password' }
