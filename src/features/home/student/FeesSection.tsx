/*
 * Lists a student's fees as cards that open and close, one for each fee category in the reply.
 * `FeesSection` loads the totals for the signed-in user and passes each category to a `FeeCard`,
 * which keeps its own open state and shows what is paid, discounted and remaining. The first card
 * starts open.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useGetStudFeesDetailsMutation, type FeeCategoryTotal } from '@/api/endpoints/fees'
import { showRupees } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { AppIcon } from '@/ui/controls/AppIcon'
import { Touch } from '@/ui/controls/Touch'
import { listOf } from '../lines'
import { CardText } from '../pieces'
import { useSectionLoad } from '../useSectionLoad'
import { useCardStyle } from './CardHead'
import { paidOf } from './figures'
import { GREEN, ORANGE, RED } from './palette'
import type { SectionProps } from './slots'
import { StudentSection } from './StudentSection'

export function FeesSection({ refreshCount }: SectionProps) {
  const { user, userId } = useAuthState()
  const say = useSay()
  const { navigate } = useNavigation()
  // The student is the user, and the year comes from the user's record instead of the place handed
  // in, which supplies just the branch. Without a `userId` the function gives undefined, so no
  // body with a missing student is built.
  const load = useSectionLoad(
    useGetStudFeesDetailsMutation(),
    ({ branch_id }) =>
      userId ? { student_id: userId, branch_id, academic_year_id: user?.academic_year_id } : undefined,
    refreshCount,
  )
  const categories = listOf(load.data?.data?.total_fees?.category_wise)
  return (
    <StudentSection
      heading={{ title: say('fees'), onViewAll: () => navigate(ROUTES.feesStudent) }}
      optional={{ load, isEmpty: !categories.length }}
    >
      {categories.map((fees, i) => (
        <FeeCard key={i} fees={fees} startsOpen={i === 0} />
      ))}
    </StudentSection>
  )
}

function FeeCard({ fees, startsOpen }: { fees: FeeCategoryTotal; startsOpen: boolean }) {
  const styles = useFeesSectionStyle()
  const { frame } = useCardStyle()
  const { t } = useTranslation()
  // `startsOpen` counts at mounting alone. Cards are keyed by index, so while they stay mounted a
  // reload keeps each position as the user left it, even if another category now stands there.
  const [isOpen, setOpen] = useState(startsOpen)
  const toggleExpand = () => setOpen(!isOpen)
  // Each palette entry brings `background` and `accent`. The remaining tile sets its own `accent`
  // after the spread, as the later property wins; put before `...RED` it would be overwritten.
  const tiles = [
    { label: 'paid', amount: paidOf(fees), ...GREEN },
    { label: 'discount', amount: fees.category_wise_discount_amount, ...ORANGE },
    { label: 'remaining', amount: fees.category_wise_remaining_fees, ...RED, accent: '#FF2426' },
  ]
  return (
    <View style={frame}>
      <Touch aria-expanded={isOpen} style={styles.head} onPress={toggleExpand}>
        <CardText size={16} fontWeight="bold" color="#333" style={styles.title}>
          {fees.month || fees.category?.type_name}
        </CardText>
        <View style={!isOpen && styles.closed}>
          <AppIcon name="solidDownArrow" size={18} />
        </View>
      </Touch>
      {isOpen && (
        <View style={styles.tiles}>
          {tiles.map(({ label, amount, background, accent }) => (
            <View key={label} style={[styles.tile, { backgroundColor: background }]}>
              <CardText size={15} fontWeight="semiBold" color={accent} style={styles.centred}>
                {showRupees(amount)}
              </CardText>
              <CardText fontWeight="medium" style={styles.centred}>
                {t(label)}
              </CardText>
            </View>
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * `closed` turns the down arrow a quarter counterclockwise, so that it points right while the
 * tiles are hidden.
 */
const useFeesSectionStyle = makeStyle(({ wp }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: wp(14) },
  title: { flex: 1 },
  closed: { transform: [{ rotate: '-90deg' }] },
  tiles: { flexDirection: 'row', gap: wp(8), padding: wp(12), paddingTop: 0 },
  tile: { flex: 1, paddingVertical: 12, paddingHorizontal: 4, borderRadius: 10 },
  centred: { textAlign: 'center' },
}))
