import { IconRow, type IconAction } from '../cards/IconRow'

/** The plus as an entry of a header's `buttons`. */
export const addAction = (onPress: () => void): IconAction => ({ icon: 'addSolidIcon', label: 'add', onPress })

export const AddButton = ({ onPress }: { onPress: () => void }) => <IconRow actions={[addAction(onPress)]} />
