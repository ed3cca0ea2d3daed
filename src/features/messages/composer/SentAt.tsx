import type { SmsHistoryEntry } from '@/api/endpoints/messages'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { useAccess } from '@/session/rights/useAccess'
import { IconLine } from '@/ui/cards/IconLine'

/** The text already holds the clock time of the school's zone, so nothing is converted. */
export function SentAt({ entry }: { entry: SmsHistoryEntry }) {
  const { DT_FORMAT } = useAccess()
  const sent = showDate(entry.date?.date, `${DATE_FORMAT.HH_MM_A} ${DT_FORMAT}`)
  return <IconLine icon="clockrRegularIcon" text={sent} style={{ alignSelf: 'flex-end' }} />
}
