/*
 * Lists the general notices, each as a card with its date in a band above its text. The list is
 * loaded as a whole and needs no filters or actions.
 */
import { useLazyGetGeneralNoticeQuery, type GeneralNoticeRecord } from '@/api/endpoints/notices'
import { showDate } from '@/base/dates'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { HtmlView } from '@/ui/html/HtmlView'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'

/**
 * Without a date, the band shows a space, which keeps it one line high. The text is passed on as
 * markup that isn't escaped.
 */
function GeneralNoticeCard({ row }: CardProps<GeneralNoticeRecord>) {
  const styles = useGeneralNoticeStyle()
  const { DT_FORMAT } = useAccess()
  return (
    <Card style={styles.card}>
      <AppText fontWeight="semiBold" color={COLORS.black} style={styles.band}>
        {showDate(row.date?.date, DT_FORMAT) || ' '}
      </AppText>
      <HtmlView html={row.notice_text} isEscaped={false} color={COLORS.text} style={styles.text} />
    </Card>
  )
}

export default function GeneralNotice() {
  const list = useWholeList({ call: useLazyGetGeneralNoticeQuery(), body: {}, read: (reply) => reply.data })
  return <ListScreen title="general_notice" list={list} card={GeneralNoticeCard} empty="general_notice" />
}

/**
 * The card gives up its own padding so that the band reaches the edges, and the text brings its
 * own instead.
 */
const useGeneralNoticeStyle = makeStyle(({ colors }) => ({
  card: { gap: 0, padding: 0, overflow: 'hidden' },
  band: { padding: 8, textAlign: 'center', backgroundColor: colors.brightGray },
  text: { padding: 14 },
}))
