/*
 * Lets the user choose a transport area and add one that isn't in the list yet. The button opens
 * the text sheet, the typed name is created on the server, and a success reloads the shared
 * `areas`, from which the picker takes its options.
 */
import { useCreateTransportAreaMutation, useGetTransportAreaListMutation } from '@/api/endpoints/staff'
import { options } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { closeModal, openModal } from '@/base/dialogStack'
import type { Id } from '@/base/people'
import { MODALS } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { usePlace } from '@/session/scope'
import { FieldWithButton } from '@/ui/forms/FieldWithButton'
import { useAction } from '@/ui/hooks/useAction'
import { AddButton } from '@/ui/lists/AddButton'
import { Picker } from '@/ui/pickers/Picker'

/** The form keeps the areas, because their field is unmounted whenever its section is folded. */
export const useAreas = () => useLoad(useGetTransportAreaListMutation(), usePlace())

export type Areas = ReturnType<typeof useAreas>

/**
 * `areas` comes from the parent's `useAreas`, so folding the section and opening it again doesn't
 * need a new request.
 */
type Props = { areas: Areas; label?: Words; value?: Id | null; onChangeText?: (id: Id) => void }

export function AreaField({ areas, label, value, onChangeText }: Props) {
  const place = usePlace()
  // The reload is what makes a new area appear in the picker. It isn't selected by itself: the
  // field's value changes only when the user picks it.
  const [create] = useAction(useCreateTransportAreaMutation(), {
    ok: 'users.area_added_successfully',
    onDone: areas.reload,
  })

  const addArea = () =>
    openModal(MODALS.addAnything, {
      title: 'users.add_area',
      mandatory: true,
      errorMessage: 'users.pls_enter_area_name',
      // A press outside the sheet arrives here, and this closes it without creating anything.
      onClose: () => closeModal(MODALS.addAnything),
      // The name goes out together with the place, so the area is created for the current scope.
      onSavePress: (name) => create({ ...place, name }),
    })

  return (
    <FieldWithButton button={<AddButton onPress={addArea} />}>
      <Picker
        label={label}
        value={value}
        onChangeText={onChangeText}
        placeholder="users.select_transport_area"
        items={options(areas.data?.data?.transportAreaList)}
        from={areas}
      />
    </FieldWithButton>
  )
}
