/*
 * Lets an administrator pick a role and edit its access rights. The picker's list is loaded for
 * the current place, the chosen role then decides which matrix is loaded, and `PermissionEditor`
 * does the editing. Its save is wrapped here to put the role in front of the fields.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useRoleListDropdownMutation } from '@/api/endpoints/lookups'
import { useGetRoleWiseAccessListMutation } from '@/api/endpoints/signIn'
import { useSaveRoleAccessPermissionMutation } from '@/api/endpoints/staff'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAction } from '@/ui/hooks/useAction'
import { Picker } from '@/ui/pickers/Picker'
import { PermissionEditor } from './PermissionEditor'

export default function RolePermission() {
  const place = usePlace()
  const { branch_id, academic_year_id } = place
  const { can } = useAccess()
  // The choice outlives a change of branch or year, so it has to be tested against the current
  // list before it is used.
  const [role, setRole] = useState<Id>('')
  const roles = useLoad(useRoleListDropdownMutation(), { ...place, type: 'access-list' as const, isSilent: true })
  // A save must be for a role that the picker can name, and another branch may not have the chosen one.
  const isNamed = roles.data?.data?.some(({ value }) => sameId(value, role))
  // This stays undefined until role, branch and year are all known. The editor then gets no `load`
  // either, so it shows the hint and has no rows to save. If role 5 is chosen and the new list
  // holds only 99, the matrix goes away.
  const whose = isNamed && branch_id && academic_year_id ? { role, branch_id, academic_year_id } : undefined
  const load = useLoad(useGetRoleWiseAccessListMutation(), whose)
  const [save] = useAction(useSaveRoleAccessPermissionMutation(), { ok: 'role_permission_save_success' })

  return (
    <PermissionEditor
      title="role_permission"
      load={whose && load}
      hint="pls_select_role"
      maySave={can('hra_access_list', 'has_update')}
      save={(fields) => save([['role', role], ...fields])}
    >
      <Picker
        label={null}
        placeholder="select_role"
        items={roles.data?.data}
        from={roles}
        value={role}
        style={styles.picker}
        onChangeText={setRole}
      />
    </PermissionEditor>
  )
}

const styles = StyleSheet.create({ picker: { width: 'auto', marginHorizontal: 16, marginTop: 12 } })
