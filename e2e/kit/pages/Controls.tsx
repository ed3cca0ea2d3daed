import { useState } from 'react'
import { View } from 'react-native'
import { startLoader, stopLoader } from '@/base/loader'
import { useSay } from '@/base/texts/words'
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
  const say = useSay()
  const [search, setSearch] = useState('Aarav')
  const white = { labelColor: COLORS.white }
  return (
    <FormPage style={{ gap: 8 }}>
      <AppTextInput label="name" placeholder="name" showAsterisk error={REQUIRED} />
      <AppTextInput label="class" value="Class 5" editable={false} />
      <AppTextInput type="url" showIcon placeholder="enter_your_slug" />
      <AppTextInput type="username" showIcon placeholder="enter_your_email" />
      <AppTextInput type="phone" showIcon placeholder="enter_you_phone_number" />
      <AppTextInput type="password" showIcon placeholder="password" defaultValue="secret" />
      <AppTextInput type="search" showIcon placeholder="search_here" value={search} onChangeText={setSearch} />
      <AppTextInput label="description" multiline />
      <Picker label="select_batch" placeholder="batch" isDisabled preField="class" />
      <SelectPicker label="select_batch" placeholder="batch" />
      <SelectPicker label="select_batch" value="5 A, 5 B" isDisabled />
      <FilePicker label="documents" placeholder="documents" showAsterisk error={REQUIRED} />
      <AppButton {...white} label={{ text: 'Success' }} onPress={() => showToaster(say('is_logout'), 'S')} />
      <AppButton
        label={{ text: 'Error' }}
        backgroundColor={COLORS.platinumGray}
        onPress={() => showToaster(say('no-internet-warn'), 'E')}
      />
      <AppButton {...white} label={{ text: 'Loader' }} onPress={showLoader} />
      <AppButton {...white} label="save" disabled />
      <AppButton {...white} label="save" isLoading />
      {(['warning', 'error', 'success', 'info'] as const).map((type) => (
        <InfoView key={type} type={type} message={type === 'info' ? 'no-internet-warn' : 'no-internet'} />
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
      <StudentRowItem label="name" value="Aarav Patel" />
      <StudentRowItem label="class" value={0} shadow />
      <EmptyView icon="searchRegularIcon" actionName="records" />
    </FormPage>
  )
}
