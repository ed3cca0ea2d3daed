/*
 * Shows one homework or assignment of the staff's list. A narrow column with the two dates leads
 * the card, the details follow as labelled rows, and the button opens the details screen by the
 * row's id. The dates appear twice on purpose of layout: short in the column, and in the user's
 * own format in the rows.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import type { ListAssignmentRow } from '@/api/endpoints/resources'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { withCapitals } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'

export function ViewResoucesCard({ row, index }: CardProps<ListAssignmentRow>) {
  const styles = useViewResourcesCardStyle()
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  const { navigate } = useNavigation()

  // The work date is on top and the submission date below it. The column is narrow, so it uses a
  // fixed short format with day and month. A date that comes out empty shows as a dash, which
  // keeps both cells in place.
  const days = (
    <View style={styles.days}>
      {[row.work_date, row.submission_date].map((day, at) => (
        <AppText key={at} size={12} fontWeight="semiBold" color={COLORS.primary} style={styles.day}>
          {showDate(day, DATE_FORMAT.DD_MMM) || '-'}
        </AppText>
      ))}
    </View>
  )

  // Batch and sender have a row only if the record has them, while the type, the subject and the
  // dates keep theirs.
  return (
    <Enter duration={400} index={index}>
      <InfoCard
        lead={days}
        title={<CapitalisedTitle>{row.title}</CapitalisedTitle>}
        subtitle={
          <AppText size={13} color={COLORS.muted} textTransform="capitalize">
            {`${say('description')} : ${row.description ?? ''}`}
          </AppText>
        }
        rows={[
          ['type', withCapitals(row.attachment_type)],
          row.batch && ['batch', withCapitals(row.batch)],
          row.sender && ['sender', withCapitals(row.sender)],
          ['subject', withCapitals(row.subject)],
          ['work_date', showDate(row.work_date, DT_FORMAT) || '-'],
          ['sub_date', showDate(row.submission_date, DT_FORMAT) || '-'],
        ]}
      >
        <AppButton
          label="view"
          labelColor={COLORS.white}
          style={styles.view}
          onPress={() => navigate(ROUTES.viewAttachmentDetails, { id: row.id })}
        />
      </InfoCard>
    </Enter>
  )
}

/**
 * The tint is on the two day cells, not on the column, so the column has to clip them for its
 * rounded corners to show. The gap of 1 leaves a thin line between them.
 */
const useViewResourcesCardStyle = makeStyle(({ colors }) => ({
  days: { width: 64, gap: 1, borderRadius: 8, overflow: 'hidden' },
  day: { paddingVertical: 6, textAlign: 'center', backgroundColor: addAlphaToHex(colors.primary, 0.12) },
  view: { height: 40, marginVertical: 0 },
}))
