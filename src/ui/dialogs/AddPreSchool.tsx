/*
 * Asks for one name in a sheet, either to add a new entry or to edit or delete an existing one.
 * The presence of `value` decides the mode: it fills the field, picks the edit callback over the
 * add callback and brings up the delete button. The button and the keyboard's submit key share one
 * save path, which hands the typed name to `finish` together with the chosen callback.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { closeModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { useSay, type TextKey, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { AppButton } from '../controls/AppButton'
import { AppTextInput } from '../controls/AppTextInput'
import { finish } from './answer'
import { SheetFrame } from './SheetFrame'

export type AddPreSchoolParams = {
  title?: Words
  /** This is the name to edit or delete, chosen in the sheet underneath. Without it the dialog adds a new one. */
  value?: string
  /**
   * The frame gets this as its `onOutside`. The cross goes through `finish` without it.
   */
  onClose?: () => void
  onAddPress?: (name: string) => void
  onEditPress?: (name: string) => void
  onDeletePress?: () => void
}

export default function AddPreSchool({ modal }: { modal: { params: AddPreSchoolParams } }) {
  const { title, value, onClose, onAddPress, onEditPress, onDeletePress } = modal.params
  const style = AddPreSchoolStyle()
  const say = useSay()
  // `value` only seeds the state, so what the user types is kept over later renders.
  const [name, setName] = useState(value ?? '')

  // An edit or delete also closes the action sheet underneath, where the name was picked. An add
  // has no `value`, so no sheet is touched. Delete wraps its callback so that the name isn't
  // passed to it.
  function answer(callback?: (name: string) => void) {
    finish(MODALS.addPreSchoolName, callback, name)
    if (value) closeModal(MODALS.actionSheet)
  }
  // An empty name leaves the dialog open and shows an error toast.
  const save = () =>
    name ? answer(value ? onEditPress : onAddPress) : showToaster(say('stud.pls_enter_school_name'), 'E')
  const button = (label: TextKey, onPress: () => void) => (
    <AppButton label={label} labelColor={COLORS.white} style={style.button} onPress={onPress} />
  )

  return (
    <SheetFrame title={title} onOutside={onClose} onCross={() => finish(MODALS.addPreSchoolName)}>
      <View style={style.body}>
        <AppTextInput
          label={null}
          placeholder="stud.enter_pre_school_name"
          value={name}
          onChangeText={setName}
          onSubmitEditing={save}
        />
        <View style={style.buttons}>
          {button(value ? 'update' : 'save', save)}
          {!!value && button('delete', () => answer(() => onDeletePress?.()))}
        </View>
      </View>
    </SheetFrame>
  )
}

const AddPreSchoolStyle = makeStyle(() => ({
  body: { padding: 16, paddingBottom: 6, gap: 6 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  button: { width: 'auto', minWidth: '20%', paddingHorizontal: 20 },
}))
