/*
 * Holds the small parts that the card in the list and the card in the thread share, so that
 * status, priority, date and attachment look alike in both. They take the whole record and cope
 * with missing fields.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { ComplainRecord } from '@/api/endpoints/messages'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { COMPLAIN_PRIORITY, COMPLAIN_STATUS, rowOf } from '@/base/tables'
import { COLORS } from '@/base/theme'
import { AttachmentLink } from '@/ui/cards/AttachmentLink'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText, type AppTextProps } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'

type Props = { complain?: ComplainRecord }

export const raisedAt = (complain: ComplainRecord | undefined, dayPattern: string) =>
  showDate(complain?.created_at, `${dayPattern} ${DATE_FORMAT.HH_MM_A}`)

/**
 * The caller's props come last and win over the defaults. A style passed in replaces the width
 * limit and isn't merged with it.
 */
export const Value = (props: AppTextProps) => (
  <AppText fontWeight="medium" color={COLORS.label} style={styles.value} {...props} />
)

export function StatusBadge({ complain, hasPen, onPress }: Props & { hasPen?: boolean; onPress?: () => void }) {
  const { t } = useTranslation()
  // Statuses count from 1 and the table from 0, so status 3 reads entry 2. A missing status finds
  // no entry and leaves the badge without text.
  const status = COMPLAIN_STATUS[Number(complain?.status) - 1]
  const label = status ? t(status.label) : ''
  const badge = (
    <View style={[styles.badge, { backgroundColor: status?.bgColor }]}>
      <AppText fontWeight="medium" size={13} color={status?.color}>
        {label}
      </AppText>
      {hasPen && <AppIcon name="penSolidIcon" size={11} color={status?.color ?? COLORS.muted} />}
    </View>
  )
  // Without a handler the badge is plain, so it isn't announced as something to press.
  if (!onPress) return badge
  return (
    <Touch aria-label={label || t('status')} hitSlop={8} onPress={onPress}>
      {badge}
    </Touch>
  )
}

export function Priority({ complain }: Props) {
  const priority = rowOf(COMPLAIN_PRIORITY, complain?.priority)
  return <Value color={priority.color}>{priority.label}</Value>
}

export function ComplainAttachment({ complain }: Props) {
  const file = complain?.attachments?.[0]
  // Only the first attachment is linked. Its address can contain escaped ampersands, so
  // '?a=1&amp;b=2' is turned back into '?a=1&b=2'.
  return file && <AttachmentLink url={file.attachment_url?.replaceAll('&amp;', '&')} />
}

const styles = StyleSheet.create({
  value: { maxWidth: '100%' },
  badge: {
    minWidth: 48,
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
  },
})
