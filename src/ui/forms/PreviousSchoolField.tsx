import {
  useCreateOldSchoolMutation,
  useDeletePreviousSchoolMutation,
  useGetOldSchoolListMutation,
  useUpdatePreviousSchoolMutation,
} from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { say, type TextKey } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import type { FieldProps } from '../controls/FieldFrame'
import { useAction } from '../hooks/useAction'
import { AddButton } from '../lists/AddButton'
import { Picker } from '../pickers/Picker'
import { FieldWithButton } from './FieldWithButton'

/** The form keeps the list, because the field is unmounted whenever its section is folded. */
export function usePreviousSchools() {
  const [ask] = useGetOldSchoolListMutation()
  // The request carries nothing, but a load waits until it has an argument.
  return useLoad([ask], null as unknown as void)
}

type Props = FieldProps & {
  schools: ReturnType<typeof usePreviousSchools>
  /** The value is the school's name, not its id. */
  value?: string | null
  onChangeText?: (name: string) => void
}

/** The user picks a previous school here, and can add, rename and delete schools without leaving the form. */
export function PreviousSchoolField({ schools, value, onChangeText, label, ...frame }: Props) {
  const place = usePlace()
  const rules = { ok: false, onDone: schools.reload } as const
  const [create] = useAction(useCreateOldSchoolMutation(), rules)
  const [update] = useAction(useUpdatePreviousSchoolMutation(), rules)
  const [remove] = useAction(useDeletePreviousSchoolMutation(), rules)
  const rows = schools.data?.data ?? []
  const title = 'stud.pre_year_school_name'

  async function choose(saving: Promise<boolean | undefined>, told: TextKey, name: string) {
    if (!(await saving)) return
    showToaster(say([told, { name }]), 'S')
    onChangeText?.(name)
  }

  function openAddPreSchoolPicker(given?: string | number) {
    const school = rows.find(({ name }) => name === given)
    openModal(MODALS.addPreSchoolName, {
      title,
      value: school?.name,
      onClose: () => closeModal(MODALS.addPreSchoolName),
      onAddPress: (name) => choose(create({ ...place, name }), 'added_successfully', name),
      onEditPress: (name) => school && choose(update({ id: school.id, ...place, name }), 'updated_successfully', name),
      onDeletePress: async () => {
        if (!school || !(await remove({ id: school.id, ...place }))) return
        showToaster(say(['deleted_successfully', { name: school.name }]), 'S')
        if (value === school.name) onChangeText?.('')
      },
    })
  }

  return (
    <FieldWithButton button={<AddButton onPress={() => openAddPreSchoolPicker()} />}>
      <Picker
        {...frame}
        value={value}
        onChangeText={onChangeText}
        label={label ?? title}
        placeholder="stud.select_school"
        items={rows.map(({ name }) => ({ value: name, label: name }))}
        from={schools}
        // A stored name shows even when the list no longer has it.
        extraData={value ? [value] : undefined}
        isSearchable
        showExtraOptions
        openOptionsPicker={openAddPreSchoolPicker}
      />
    </FieldWithButton>
  )
}
