import { say } from '@/base/texts/words'
import { IconRow, type IconAction } from '../cards/IconRow'

type Props = { filters?: object | null; onPress: () => void }

/** Makes the filter button for a header's `buttons`. Its badge counts the active filters. */
export function filterAction({ filters, onPress }: Props): IconAction {
  const count = Object.values(filters ?? {}).filter((value) => value !== null && value !== undefined).length
  return { icon: 'filter', label: count ? { text: `${say('filters')} (${count})` } : 'filters', count, onPress }
}

export const FilterButton = (props: Props) => <IconRow actions={[filterAction(props)]} />
