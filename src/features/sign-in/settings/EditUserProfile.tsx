import { useState } from 'react'
import { View } from 'react-native'
import { useUpdateLoginUserProfileMutation } from '@/api/endpoints/signIn'
import { branchAndYear } from '@/api/replies'
import { readDate, wire } from '@/base/dates'
import type { SessionUser } from '@/base/people'
import { GENDER_TYPES } from '@/base/tables'
import { COLORS, makeStyle } from '@/base/theme'
import { useScope } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { FieldFrame } from '@/ui/controls/FieldFrame'
import { FilePicker } from '@/ui/controls/FilePicker'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { asDataText, askPhoto, type PickedPhoto } from '@/ui/pickers/photos'
import { editProfileFormSchemaNew } from '../rules'
import { reloadStaffRecord } from './staffRecord'

const RULES = editProfileFormSchemaNew()

const valuesOf = (user: SessionUser = {}) => ({
  firstName: user.first_name ?? '',
  lastName: user.last_name ?? '',
  email: user.email ?? '',
  phone: user.phone_number ?? '',
  gender: user.gender ?? '',
  birthDate: readDate(user.birth_date)?.toDate() ?? null,
})
type Values = ReturnType<typeof valuesOf>

export default function EditUserProfile() {
  const { user } = useAuthState()
  const place = branchAndYear(useScope())
  const styles = useEditUserProfileStyle()
  useHeader('edit_profile')

  const form = useAppForm(RULES, valuesOf(), valuesOf(user))
  const [photo, setPhoto] = useState<PickedPhoto>()

  const [update] = useAction(useUpdateLoginUserProfileMutation(), {
    ok: 'user_profile_update_successfully',
    onDone: (_reply, { first_name, last_name, birth_date, gender, phone_number }) =>
      void reloadStaffRecord(place, { first_name, last_name, birth_date, gender, phone_number }),
    back: true,
  })

  async function pickImage() {
    const picked = await askPhoto('users.document')
    if (picked) setPhoto(picked)
  }

  const send = (values: Values) =>
    update({
      ...place,
      first_name: values.firstName,
      last_name: values.lastName,
      email: values.email,
      birth_date: wire(values.birthDate),
      gender: values.gender,
      phone_number: values.phone,
      image: photo ? asDataText(photo) : null,
      activity_log: 0,
    })

  return (
    <FormPage style={styles.page} footer={<SubmitButton form={form} label="update" send={send} />}>
      <FormRows
        form={form}
        rows={[
          field('firstName', AppTextInput, {
            label: 'first_name',
            placeholder: 'stud.enter_first_name',
            showAsterisk: true,
          }),
          field('lastName', AppTextInput, {
            label: 'last_name',
            placeholder: 'stud.enter_last_name',
            showAsterisk: true,
          }),
          field('email', AppTextInput, {
            label: 'email',
            placeholder: 'enter_email',
            showAsterisk: true,
            editable: false,
          }),
          field('phone', AppTextInput, {
            label: 'stud.phone',
            placeholder: 'users.enter_mobile_number',
            showAsterisk: true,
            type: 'phone',
          }),
          field('gender', ChoiceButtons, { label: 'gender', showAsterisk: true, items: GENDER_TYPES }),
          field('birthDate', DatePickerModal, { label: 'birthdate' }),
        ]}
      />
      <FieldFrame label="role">
        {() => (
          <View style={styles.roles}>
            <AppText fontWeight="medium" color={COLORS.black}>
              {user?.roles?.map(({ name }) => name).join(', ')}
            </AppText>
          </View>
        )}
      </FieldFrame>
      <FilePicker
        label="upload_profile_picture"
        placeholder="choose_file"
        value={photo?.name}
        onPickerPress={pickImage}
      />
    </FormPage>
  )
}

const useEditUserProfileStyle = makeStyle(({ colors, hp }) => ({
  page: { gap: 8 },
  roles: {
    minHeight: hp(50),
    justifyContent: 'center',
    paddingHorizontal: hp(16),
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: colors.disableInput,
  },
}))
