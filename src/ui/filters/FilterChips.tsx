/*
 * Draws one entry of a screen's filter values as a chip. The exported chips wrap the same inner
 * component and differ in spacing, boldness, remove button and what counts as set. The entry is
 * looked up by `id` and then used twice: `caption` turns it into text by its shape, while
 * `valueOf` reduces it to the value that `isSet` judges. A chip can therefore show a choice's text
 * and still look unset.
 */
import { useTranslation } from 'react-i18next'
import { showDate } from '@/base/dates'
import { useSay, type Words } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { Chip, type ChipProps } from './Chip'
import { isPeriod, lowerWords, valueOf, type ChipFilters, type Choice } from './choices'

export type FilterChipProps = Pick<ChipProps, 'onPress' | 'onRemove' | 'style' | 'icon'> & {
  filters: ChipFilters
  id: string
  name: Words
  countText?: (count: number) => Words
  isDisable?: boolean
  showAsterisk?: boolean
}
type Closable = FilterChipProps & { showClose?: boolean }

type Kind = Pick<ChipProps, 'bold'> & {
  isSet?: (value: unknown) => boolean
  /** The labels are shown without translation. */
  untranslated?: boolean
  /**
   * The caller's `style` comes after this in the style list, so it wins where both set the same
   * property.
   */
  space: ChipProps['style']
}

/** Shows one of a screen's filters, whose value is a row, a list of rows, a day or a period. */
function FilterChip({
  filters,
  id,
  name,
  countText,
  isDisable,
  showAsterisk,
  isSet = Boolean,
  untranslated,
  space,
  style,
  ...chip
}: FilterChipProps & Kind) {
  const { t } = useTranslation()
  const { DT_FORMAT } = useAccess()
  const say = useSay()
  const title = say(name)

  // The string test must come first, because `isPeriod` uses `in`, which throws on a string. An
  // empty list is truthy and still gets a caption, such as "(0) exam type Selected".
  function caption(choice: Choice) {
    if (typeof choice === 'string') return showDate(choice, DT_FORMAT)
    if (Array.isArray(choice)) {
      return countText ? say(countText(choice.length)) : `(${choice.length}) ${lowerWords(title)} ${t('selected')}`
    }
    if (!isPeriod(choice)) return untranslated || !choice.label ? choice.label : t(choice.label)
    return `${showDate(choice.startDate, DT_FORMAT)} ${t('to')} ${showDate(choice.endDate, DT_FORMAT)}`
  }

  const choice = filters[id]
  // A row without a label gives an empty caption, so the chip falls back to the filter's title, as
  // it does for no choice.
  const text = (choice && caption(choice)) || title
  return (
    <Chip
      {...chip}
      text={text}
      name={title}
      disabled={isDisable}
      asterisk={showAsterisk}
      set={isSet(valueOf(choice))}
      style={[space, style]}
    />
  )
}

const ABOVE = { marginTop: 12 }
const BELOW = { marginBottom: 12 }
const isGiven = (value: unknown) => value !== null && value !== undefined

/** Unlike the other chips, this one counts an empty list and a value of 0 as a choice. */
export const NewFilter = (chip: FilterChipProps) => <FilterChip {...chip} isSet={isGiven} space={ABOVE} />

/**
 * `isSet` stays `Boolean` here, so a row with value 0 shows its label but gets no remove button.
 */
export const ExamListFilters = (chip: FilterChipProps) => <FilterChip {...chip} space={BELOW} />

/**
 * The overrides follow `{...chip}`, so without `showClose` they replace even an icon or `onRemove`
 * that the caller passed.
 */
export const QuickAttendanceForm = ({ showClose = true, ...chip }: Closable) => (
  <FilterChip
    {...chip}
    {...(!showClose && { icon: 'calendarRegularIcon', onRemove: undefined })}
    untranslated
    space={[BELOW, { width: 'auto' }]}
  />
)

export const CreateMultiExamFilter = ({ showClose = true, ...chip }: Closable) => (
  <FilterChip {...chip} {...(!showClose && { icon: null, onRemove: undefined })} space={{ marginBottom: 11 }} />
)

export const RankListFilter = (chip: FilterChipProps) => (
  <FilterChip {...chip} onRemove={undefined} bold space={ABOVE} />
)
