import { COLORS } from '@/base/theme'
import type { IconAction } from './IconRow'

const action =
  (look: Omit<IconAction, 'onPress'>) =>
  (onPress: () => void): IconAction => ({ ...look, onPress })

// These buttons look and are named alike in every header, card and swipe row.
export const addAction = action({ icon: 'addSolidIcon', label: 'add' })
export const viewAction = action({ icon: 'showEye', label: 'view' })
export const editAction = action({ icon: 'penSolidIcon', label: 'edit' })
export const downloadAction = action({ icon: 'downloadSolidIcon', label: 'download' })
export const deleteAction = action({ icon: 'trashSolidIcon', label: 'delete', color: COLORS.toastError })
