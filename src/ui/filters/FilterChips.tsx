import { useTranslation } from 'react-i18next'
import { showDate } from '@/base/dates'
import { useAccess } from '@/session/rights/useAccess'
import { Chip, type ChipProps } from './Chip'
import { isPeriod, lowerWords, valueOf, type ChipFilters, type Choice } from './choices'

export type FilterChipProps = Pick<ChipProps, 'onPress' | 'onRemove' | 'style'> & {
  filters: ChipFilters
  id: string
  /** a translation key or a text */
  name: string
}
type Closable = FilterChipProps & { showClose?: boolean }

type Kind = Pick<ChipProps, 'icon' | 'bold' | 'disabled' | 'asterisk'> & {
  isSet?: (value: unknown) => boolean
  /** labels show as they are */
  untranslated?: boolean
  space: ChipProps['style']
}

/** The chip of one entry of a screen's filters: a row, a list of rows or a period. */
function FilterChip({
  filters,
  id,
  name,
  isSet = Boolean,
  untranslated,
  space,
  style,
  ...chip
}: FilterChipProps & Kind) {
  const { t } = useTranslation()
  const { DT_FORMAT } = useAccess()
  const read = (text: string) => (untranslated ? text : t(text))

  function caption(choice: Choice) {
    if (Array.isArray(choice)) return `(${choice.length}) ${lowerWords(read(name))} ${t('selected')}`
    if (!isPeriod(choice)) return choice.label && read(choice.label)
    return `${showDate(choice.startDate, DT_FORMAT)} ${t('to')} ${showDate(choice.endDate, DT_FORMAT)}`
  }

  const choice = filters[id]
  const text = (choice && caption(choice)) || read(name)
  return <Chip {...chip} text={text} name={read(name)} set={isSet(valueOf(choice))} style={[space, style]} />
}

const ABOVE = { marginTop: 12 }
const BELOW = { marginBottom: 12 }
const isGiven = (value: unknown) => value !== null && value !== undefined

/** Here an empty list and a value of 0 count as a choice too; the others take them for none. */
export const NewFilter = (chip: FilterChipProps) => <FilterChip {...chip} isSet={isGiven} space={ABOVE} />

export const ExamListFilters = (chip: FilterChipProps) => <FilterChip {...chip} space={BELOW} />

export const UserListFilters = ExamListFilters

export const QuickAttendanceForm = ({ showClose = true, ...chip }: Closable) => (
  <FilterChip
    {...chip}
    {...(!showClose && { icon: 'calendarRegularIcon', onRemove: undefined })}
    untranslated
    space={[BELOW, { width: 'auto' }]}
  />
)

export const CreateMultiExamFilter = ({ showClose = true, isDisable, ...chip }: Closable & { isDisable?: boolean }) => (
  <FilterChip
    {...chip}
    {...(!showClose && { icon: null, onRemove: undefined })}
    disabled={isDisable}
    space={{ marginBottom: 11 }}
  />
)

export const RankListFilter = ({ showAsterisk, ...chip }: FilterChipProps & { showAsterisk?: boolean }) => (
  <FilterChip {...chip} onRemove={undefined} bold asterisk={showAsterisk} space={ABOVE} />
)
