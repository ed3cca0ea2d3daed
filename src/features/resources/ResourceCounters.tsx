import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { ResourceRecord } from '@/api/endpoints/resources'
import { num } from '@/base/format'
import { COLORS } from '@/base/theme'
import { Badge } from '@/ui/cards/Badge'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'

const TINTS = [COLORS.green, COLORS.toastError, COLORS.totalLabel]

type Props = { item: ResourceRecord; isTask: boolean; statusRemarkAccess?: boolean }

/** Shows how many students have handed a resource in, got each remark, and opened it. */
export function ResourceCounters({ item, isTask, statusRemarkAccess }: Props) {
  const { t } = useTranslation()
  const total = num(item.pending) + num(item.completed)
  const opened = num(item.student_status_count)
  const status = [
    `${t('resources.submitted')} : ${num(item.completed)}`,
    `${t('resources.pending')} : ${num(item.pending)}`,
    `${t('total')} : ${total}`,
  ]
  const remarks = [
    `${t('resources.completed')}: ${num(item.remark_complete)}`,
    `${t('resources.incompleted')}: ${num(item.remark_incomplte)}`,
    `${t('resources.partially-completed')}: ${num(item.remark_partially_complete)}`,
  ]
  const readers = [
    ['userSolidIcon', t('students'), total],
    ['showEye', t('read'), opened],
    ['hideEye', t('not_read'), total - opened],
  ] as const

  return (
    <>
      {statusRemarkAccess && <Pills label={t('status')} texts={status} />}
      {statusRemarkAccess && isTask && <Pills label={t('remarks')} texts={remarks} />}
      {isTask && (
        <View style={styles.readers}>
          {readers.map(([icon, label, count]) => (
            <View key={icon} accessible role="img" aria-label={`${label} ${count}`} style={styles.row}>
              <AppIcon name={icon} size={14} color={COLORS.muted} />
              <AppText size={13} fontWeight="medium">
                {count}
              </AppText>
            </View>
          ))}
        </View>
      )}
    </>
  )
}

const Pills = ({ label, texts }: { label: string; texts: string[] }) => (
  <View style={styles.pills}>
    <AppText size={12} color={COLORS.muted}>{`${label} : `}</AppText>
    <View style={styles.row}>
      {texts.map((text, at) => (
        <Badge key={at} label={{ text }} tint={TINTS[at]} />
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  pills: { gap: 4 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  readers: { flexDirection: 'row', gap: 24 },
})
