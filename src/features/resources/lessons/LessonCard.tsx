import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { LessonPlan } from '@/api/endpoints/resources'
import { showDate } from '@/base/dates'
import { sameId } from '@/base/format'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import type { CardProps } from '@/ui/lists/PagedList'

export function LessonCard({ row, index }: CardProps<LessonPlan>) {
  const style = useLessonCardStyle()
  const { t } = useTranslation()
  const { user } = useAuthState()
  const { DT_FORMAT } = useAccess()
  const { creator } = row

  const author = (
    <AppText fontWeight="semiBold" color={COLORS.primary} style={style.author}>
      {sameId(creator?.id, user?.id) ? t('lesson.created_by_you') : creator?.full_name}
    </AppText>
  )
  const day = (
    <View style={style.day}>
      <AppIcon name="calendarRegularIcon" size={14} color={COLORS.muted} />
      <AppText fontWeight="medium" color={COLORS.label} style={style.date}>
        {showDate(row.date, DT_FORMAT)}
      </AppText>
    </View>
  )

  return (
    <Enter by="right" duration={700} index={index}>
      <InfoCard
        lead={<UserAvatar uri={creator?.profile} gender={creator?.gender} width={70} height={70} />}
        title={author}
        subtitle={[row.class?.name, row.batch?.name].filter(Boolean).join('\n')}
        rows={[
          ['subject', row.subject?.name],
          ['lesson.topic', row.topic],
          ['date', day],
        ]}
      />
    </Enter>
  )
}

const useLessonCardStyle = makeStyle(({ fs }) => ({
  author: { fontSize: fs(16) },
  day: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  date: { fontSize: fs(14) },
}))
