import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { startLoader, stopLoader } from '@/base/loader'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { AppButton } from '@/ui/controls/AppButton'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { EmptyView } from '@/ui/controls/EmptyView'
import { FileItem } from '@/ui/controls/FileItem'
import { FilePicker } from '@/ui/controls/FilePicker'
import { InfoView } from '@/ui/controls/InfoView'
import { RenderFileIcon } from '@/ui/controls/RenderFileIcon'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import { StudentRowItem } from '@/ui/controls/StudentRowItem'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { FormPage } from '@/ui/forms/FormPage'
import { Picker } from '@/ui/pickers/Picker'

const ROW = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const
const REQUIRED = 'validations.this_field_req'

function showLoader() {
  startLoader('Downloading...')
  setTimeout(stopLoader, 2000)
}

export function Controls() {
  const { t } = useTranslation()
  const [search, setSearch] = useState('Aarav')
  const white = { labelColor: COLORS.white }
  return (
    <FormPage style={{ gap: 8 }}>
      <AppTextInput label={t('name')} placeholder={t('name')} showAsterisk error={REQUIRED} />
      <AppTextInput label={t('class')} value="Class 5" editable={false} />
      <AppTextInput type="url" showIcon placeholder={t('enter_your_slug')} />
      <AppTextInput type="username" showIcon placeholder={t('enter_your_email')} />
      <AppTextInput type="phone" showIcon placeholder={t('enter_you_phone_number')} />
      <AppTextInput type="password" showIcon placeholder={t('password')} defaultValue="secret" />
      <AppTextInput type="search" showIcon placeholder={t('search_here')} value={search} onChangeText={setSearch} />
      <AppTextInput label={t('description')} multiline />
      <Picker label={t('select_batch')} placeholder={t('batch')} isDisabled preField={t('class')} />
      <SelectPicker label={t('select_batch')} placeholder={t('batch')} />
      <SelectPicker label={t('select_batch')} value="5 A, 5 B" isDisabled />
      <FilePicker label={t('documents')} placeholder={t('documents')} showAsterisk error={REQUIRED} />
      <AppButton {...white} label="Success" onPress={() => showToaster(t('is_logout'), 'S')} />
      <AppButton
        label="Error"
        backgroundColor={COLORS.platinumGray}
        onPress={() => showToaster(t('no-internet-warn'), 'E')}
      />
      <AppButton {...white} label="Loader" onPress={showLoader} />
      <AppButton {...white} label={t('save')} disabled />
      <AppButton {...white} label={t('save')} isLoading />
      {(['warning', 'error', 'success', 'info'] as const).map((type) => (
        <InfoView key={type} type={type} message={t(type === 'info' ? 'no-internet-warn' : 'no-internet')} />
      ))}
      <View style={ROW}>
        <UserAvatar height={100} width={100} />
        <UserAvatar height={55} width={55} gender="f" isActive />
        <UserAvatar height={55} width={55} uri="/no-such-photo.png" radius={8} />
        {['pdf', 'word', 'excel', 'image', 'unknown'].map((kind) => (
          <RenderFileIcon key={kind} extension={kind} />
        ))}
      </View>
      <FileItem name="Holiday homework for the classes five to eight, second term.pdf" isDeletable />
      <FileItem name="Marks.xlsx" hasDownloadAccess={false} />
      <StudentRowItem label={t('name')} value="Aarav Patel" />
      <StudentRowItem label={t('class')} value={0} shadow />
      <EmptyView icon="searchRegularIcon" actionName={t('records')} />
    </FormPage>
  )
}
