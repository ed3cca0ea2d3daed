/*
 * Draws the student's notices as cards under two tabs. The request asks for notices in general and
 * doesn't name a tab, so the selected kind is applied to the rows of the reply. A tap on a tab
 * stores its kind and loads again. SectionCards gets the load along with the cards, so that it can
 * give the reason when no row is left to draw.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Image, View } from 'react-native'
import { useDashboardStudentNotesMutation, type DashboardNote } from '@/api/endpoints/dashboards'
import { showDate } from '@/base/dates'
import { IMAGES } from '@/base/images'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { makeStyle, SHADOW, useResponsiveScreen } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { HtmlView } from '@/ui/html/HtmlView'
import { listOf } from '../lines'
import { AccentLine } from '../pieces'
import { useSectionLoad } from '../useSectionLoad'
import { useCardStyle } from './CardHead'
import { cardColors, type CardColors } from './palette'
import type { SectionProps } from './slots'
import { SectionCards, StudentSection } from './StudentSection'
import { TabRow } from './TabRow'

/**
 * A kind is both the key of its tab and the text compared with a row's notice_type, so it must
 * match the reply letter for letter. The label is only a translation key.
 */
const TABS = [
  { kind: 'School Notice', label: 'notices.school', icon: 'schoolNoticeIcon' },
  { kind: 'Class Notice', label: 'notices.class_notice', icon: 'classNoticeIcon' },
] as const

export function NoticeSection({ refreshCount }: SectionProps) {
  const { frame } = useCardStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  const [kind, setKind] = useState<(typeof TABS)[number]['kind']>('School Notice')

  const load = useSectionLoad(
    useDashboardStudentNotesMutation(),
    (place) => ({ ...place, attachment_type: 'notice' }),
    refreshCount,
  )
  // The filter reads the fields of each row at once, so it relies on listOf for an array without
  // null entries, even when the reply holds something else. With Class Notice selected, a School
  // Notice row stays in the reply but isn't drawn.
  const rows = listOf(load.data?.data).filter((row) => row.attachment_type === 'notice' && row.notice_type === kind)

  // Setting the kind that is already held changes nothing, so it is the reload that makes a tap on
  // the current tab fetch again.
  function showKind(tapped: typeof kind) {
    setKind(tapped)
    load.reload()
  }

  const onViewAll = () => navigate(ROUTES.notice, { type: 'notice' })

  return (
    <StudentSection heading={{ title: say('notices.all-type-notice'), onViewAll }}>
      <View style={frame}>
        <TabRow tabs={TABS} current={kind} onTap={showKind} />
        <SectionCards load={load} emptyWord="notice">
          {rows.map((row, i) => (
            <NoticeCard key={i} row={row} {...cardColors(kind, i)} />
          ))}
        </SectionCards>
      </View>
    </StudentSection>
  )
}

/**
 * A title without a description takes up the card's free height and is centred in it, instead of
 * staying at the top.
 */
function NoticeCard({ row, background, accent }: CardColors & { row: DashboardNote }) {
  const { DT_FORMAT } = useAccess()
  const styles = useNoticeSectionStyle()
  const { wp } = useResponsiveScreen()
  return (
    <View style={[styles.card, { backgroundColor: background }]}>
      <View style={[styles.top, !row.description && styles.alone]}>
        <HtmlView html={row.title} size={wp(16)} fontWeight="medium" />
      </View>
      <HtmlView html={row.description} size={wp(14)} />
      <View style={styles.footer}>
        <AccentLine icon="calendarRegularIcon" accent={accent} text={showDate(row.create_at, DT_FORMAT)} />
        <AccentLine
          icon="userSolidIcon"
          accent={accent}
          text={row.created_by}
          numberOfLines={1}
          style={styles.author}
        />
      </View>
      <View style={styles.corner}>
        <Image source={IMAGES.notice} resizeMode="contain" style={styles.picture} />
      </View>
    </View>
  )
}

/**
 * Before its turn, the picture reaches 4 + 95 = 99 wp units in from the card's right edge, and the
 * title ends at 12 + 88 = 100, so these four values belong together. The corner ignores touches,
 * because it lies over the card.
 */
const useNoticeSectionStyle = makeStyle(({ wp }) => ({
  card: { minHeight: wp(130), padding: wp(12), borderRadius: 10, justifyContent: 'space-between', ...SHADOW.shadow1 },
  // The padding keeps the text clear of the picture.
  top: { minHeight: wp(58), paddingRight: wp(88), justifyContent: 'center' },
  alone: { flexGrow: 1 },
  corner: { position: 'absolute', top: -wp(14), right: wp(4), pointerEvents: 'none' },
  picture: { width: wp(95), height: wp(95), opacity: 0.8, transform: [{ rotate: '15deg' }] },
  footer: { flexDirection: 'row', gap: 24, marginTop: 14 },
  author: { flex: 1 },
}))
