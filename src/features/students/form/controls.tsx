/*
 * Supplies three controls for the student form's rows: a birth date with the age below it, a
 * number beside its unit, and a photo picker. They hold no state, so the values come from the form
 * through props.
 */
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { calculateAge } from '@/base/dates'
import type { Words } from '@/base/texts/words'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { FilePicker } from '@/ui/controls/FilePicker'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { askPhoto, type PickedPhoto } from '@/ui/pickers/photos'

/**
 * The age is derived from `selectedDate` on each render and can't be edited; it shows 0 when there
 * is none to calculate.
 */
export function BirthDate(props: ComponentProps<typeof DatePickerModal>) {
  return (
    <>
      <DatePickerModal {...props} />
      <AppTextInput label="stud.age" editable={false} value={calculateAge(props.selectedDate) ?? 0} />
    </>
  )
}

/**
 * `type` and `style` follow the spread, so a caller can't override them.
 */
export const Measure = ({ unit, ...input }: ComponentProps<typeof AppTextInput> & { unit: ReactNode }) => (
  <View style={styles.row}>
    <AppTextInput {...input} type="number" style={styles.number} />
    <View style={styles.unit}>{unit}</View>
  </View>
)

type PhotoProps = {
  label?: Words
  placeholder?: Words
  value?: PickedPhoto | null
  /**
   * Despite its name, this receives the whole photo object.
   */
  onChangeText?: (photo: PickedPhoto) => void
}

export function PhotoField({ label, placeholder, value, onChangeText }: PhotoProps) {
  async function changeProfileImage() {
    const photo = await askPhoto(label)
    // Without a photo from the dialog, the current value stays.
    if (photo) onChangeText?.(photo)
  }
  return <FilePicker label={label} placeholder={placeholder} value={value?.name} onPickerPress={changeProfileImage} />
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  number: { flex: 1 },
  unit: { width: 96 },
})
