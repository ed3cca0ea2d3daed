import { useState } from 'react'
import type { DateValue } from '@/base/dates'
import { GENDER } from '@/base/tables'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { FormPage } from '@/ui/forms/FormPage'
import { TimePicker } from '@/ui/forms/TimePicker'
import { DatePicker } from '@/ui/pickers/DatePicker'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { Picker } from '@/ui/pickers/Picker'
import { SelectDocument } from '@/ui/pickers/SelectDocument'

const MOMENT = '2025-01-05 16:15:40'
const FAILED = { showAsterisk: true, error: 'validations.this_field_req' } as const

const sample = (name: string, fileType: PickedFile['fileType']): PickedFile => ({
  uri: name,
  name,
  fileName: name,
  ...{ fileType, type: '', ext: '', size: 0 },
})
const FILES = [
  sample('Timetable of the second term, with the rooms and the teachers of all classes.pdf', 'pdf'),
  sample('Letter.docx', 'word'),
  sample('Marks.xlsx', 'excel'),
  sample('Trip.png', 'image'),
  sample('Song.mp3', 'audio'),
]

/** Shows each field empty, filled, invalid and disabled. */
export function Fields() {
  const [date, setDate] = useState<DateValue>(null)
  const [moment, setMoment] = useState<DateValue>(MOMENT)
  const [day, setDay] = useState<string>()
  const [files, setFiles] = useState(FILES)
  const dates = { label: 'date' as const, onChangeDate: setDate }
  const times = { label: 'select_time' as const, onChangeDate: setMoment }
  const documents = {
    label: 'attachment' as const,
    placeholder: 'form_labels.choose_files' as const,
    onSelect: setFiles,
  }

  return (
    <FormPage>
      <AppTextInput label="title" placeholder="title" {...FAILED} />
      <Picker label="gender" items={GENDER} value="f" />
      <DatePickerModal
        {...dates}
        label={{ text: 'January' }}
        selectedDate={date}
        minimumDate="2025-01-01"
        maximumDate="2025-01-31"
      />
      <DatePickerModal label={{ text: 'Moment' }} mode="datetime" selectedDate={moment} onChangeDate={setMoment} />
      <DatePickerModal {...dates} selectedDate={null} {...FAILED} />
      <DatePickerModal {...dates} isDisabled />
      <TimePicker {...times} label={{ text: 'Start' }} value={moment} is24Hour />
      <TimePicker {...times} error={FAILED.error} />
      <TimePicker {...times} value={moment} isDisabled />
      <DatePicker label={{ text: 'Day' }} value={day} onChangeDate={setDay} minDate="2025-01-01" />
      <DatePicker label="date" value={MOMENT} onChangeDate={setDay} error={FAILED.error} />
      <SelectDocument {...documents} files={files} mode="custom" />
      <SelectDocument {...documents} {...FAILED} />
      <SelectDocument {...documents} value="3" disabled disabledMessage="validations.maximum_five_files" />
    </FormPage>
  )
}
