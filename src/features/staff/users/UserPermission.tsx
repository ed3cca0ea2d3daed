/*
 * Connects `PermissionEditor` to the rights of the one user named in the route. It loads that
 * user's matrix, puts the user's id in front of the saved fields, and offers a reset. A finished
 * reset raises a counter that the loader watches, which clears the matrix and fetches it again.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import {
  useGetUserPermissionListMutation,
  useResetUserPermissionMutation,
  useStoreUserRoleAccessMutation,
} from '@/api/endpoints/staff'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAction } from '@/ui/hooks/useAction'
import { PermissionEditor } from './PermissionEditor'

export default function UserPermission({ route }: StaticScreenProps<{ userid: Id }>) {
  const user_id = route.params.userid
  // The load and the reset share this object, so both concern the same user in the same place.
  const whose = { ...usePlace(), user_id }
  const { can } = useAccess()
  // A reset drops the rows at once. A reload would keep them if it failed, and saving them would undo the reset.
  const [resets, setResets] = useState(0)
  const load = useLoad(useGetUserPermissionListMutation(), whose, { clearOn: resets })
  const [save] = useAction(useStoreUserRoleAccessMutation(), { ok: 'user_permission_save_success' })
  const [reset] = useAction(useResetUserPermissionMutation(), {
    ok: 'user_permission_reset_success',
    // The number itself means nothing. It only has to differ from the last one, as in 0 to 1, for
    // `clearOn` to notice.
    onDone: () => setResets((count) => count + 1),
  })

  return (
    <PermissionEditor
      title="user_permission"
      load={load}
      maySave={can('manageUsers', 'has_update')}
      save={(fields) => save([['user_id', user_id], ...fields])}
      reset={() => reset(whose)}
    />
  )
}
