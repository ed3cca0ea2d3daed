import { IconRow, type IconAction } from '../cards/IconRow'

/** Makes the add button for a header's `buttons`. */
export const addAction = (onPress: () => void): IconAction => ({ icon: 'addSolidIcon', label: 'add', onPress })

export const AddButton = ({ onPress }: { onPress: () => void }) => <IconRow actions={[addAction(onPress)]} />
