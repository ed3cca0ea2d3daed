import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useRoleListDropdownMutation } from '@/api/endpoints/lookups'
import { useGetRoleWiseAccessListMutation } from '@/api/endpoints/signIn'
import { useSaveRoleAccessPermissionMutation } from '@/api/endpoints/staff'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Picker } from '@/ui/pickers/Picker'
import { useAction } from '@/ui/useAction'
import { PermissionEditor } from './PermissionEditor'

export default function RolePermission() {
  const say = useSay()
  const place = usePlace()
  const { branch_id, academic_year_id } = place
  const { can } = useAccess()
  const [role, setRole] = useState<Id>('')
  const roles = useLoad(useRoleListDropdownMutation(), { ...place, type: 'access-list' as const, isSilent: true })
  const whose = role && branch_id && academic_year_id ? { role, branch_id, academic_year_id } : undefined
  const load = useLoad(useGetRoleWiseAccessListMutation(), whose)
  const [save] = useAction(useSaveRoleAccessPermissionMutation(), { ok: 'role_permission_save_success' })

  return (
    <PermissionEditor
      title="role_permission"
      // Without the list of roles the screen couldn't name the role that a save is for.
      load={whose && roles.data && load}
      hint={roles.failed ? undefined : 'pls_select_role'}
      maySave={can('hra_access_list', 'has_update')}
      save={(fields) => save([['role', role], ...fields])}
    >
      {roles.failed ? (
        <TryAgain onPress={roles.reload} />
      ) : (
        <Picker
          label={null}
          placeholder={say('select_role')}
          items={roles.data?.data}
          value={roles.data && role}
          style={look.picker}
          onChangeText={setRole}
        />
      )}
    </PermissionEditor>
  )
}

const look = StyleSheet.create({ picker: { width: 'auto', marginHorizontal: 16, marginTop: 12 } })
