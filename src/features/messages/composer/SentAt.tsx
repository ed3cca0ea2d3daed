import { StyleSheet, View } from 'react-native'
import type { SmsHistoryEntry } from '@/api/endpoints/messages'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'

/** The text already holds the clock time of the school's zone, so nothing is converted. */
export function SentAt({ entry }: { entry: SmsHistoryEntry }) {
  const { DT_FORMAT } = useAccess()
  return (
    <View style={look.line}>
      <AppIcon name="clockrRegularIcon" size={12} color={COLORS.muted} />
      <AppText size={12} color={COLORS.muted}>
        {showDate(entry.date?.date, `${DATE_FORMAT.HH_MM_A} ${DT_FORMAT}`)}
      </AppText>
    </View>
  )
}

const look = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6 } })
