/*
 * Draws an icon row that holds just the add action.
 */
import { addAction } from '../cards/actions'
import { IconRow } from '../cards/IconRow'

export const AddButton = ({ onPress }: { onPress: () => void }) => <IconRow actions={[addAction(onPress)]} />
