/*
 * Draws one batch of the gender report as a card with a tile for each entry of GENDER_COUNTS. Its
 * leading button opens the chart of the same row in a modal.
 */
import type { GenderReportRow } from '@/api/endpoints/results'
import { openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { InfoCard } from '@/ui/cards/InfoCard'
import { StatTiles } from '@/ui/cards/StatTiles'
import { IconButton } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import { GENDER_COUNTS } from './genderCounts'

export function GenderCountCard({ row }: CardProps<GenderReportRow>) {
  const styles = useGenderCountCardStyle()
  const say = useSay()
  // The whole row travels with the modal, and the chart draws from it without a request of its
  // own.
  const chart = (
    <IconButton
      icon="lessonSolidIcon"
      label={say(actOn('view', row.batch))}
      size={18}
      color={COLORS.white}
      style={styles.chart}
      onPress={() => openModal(MODALS.studentGenderReportChart, { data: row })}
    />
  )
  // A missing count leaves the emoji with no number beside it, and a missing class leaves the
  // subtitle's value blank.
  return (
    <InfoCard lead={chart} title={row.batch} subtitle={`${say('class')} : ${row.class ?? ''}`}>
      <StatTiles
        tiles={GENDER_COUNTS.map(({ field, emoji, tint }) => ({
          label: field,
          value: `${emoji} ${row[field] ?? ''}`,
          tint,
        }))}
      />
    </InfoCard>
  )
}

/**
 * The radius is half of the 42 by 42 size, which makes the button a circle.
 */
const useGenderCountCardStyle = makeStyle(({ colors }) => ({
  chart: {
    width: 42,
    height: 42,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
}))
