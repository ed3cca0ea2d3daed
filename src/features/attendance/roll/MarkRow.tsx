import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { Id } from '@/base/people'
import type { AttendanceStatus } from '@/base/tables'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { MarkButtons } from '@/ui/controls/MarkButtons'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import type { Person } from './marks'

type On = {
  onChangeAttendance: (id: Id, status: AttendanceStatus) => void
  openNote: (id: Id, notes: string) => void
}

// The people are made anew at each tap. The card takes plain values, so only the tapped one is drawn again.
export const MarkRow = ({ row: { id, title, status, notes }, index: _index, ...on }: CardProps<Person, On>) => (
  <MarkCard {...{ id, title, status, notes }} {...on} />
)

const MarkCard = memo(function MarkCard({ id, title, status, notes, ...on }: Omit<Person, 'row'> & On) {
  const style = useMarkRowStyle()
  const { t } = useTranslation()
  return (
    <Enter by="right" duration={200} delay={100}>
      <Card style={style.card}>
        <View style={style.line}>
          <AppText fontWeight="medium" color={COLORS.black} style={style.title}>
            {title}
          </AppText>
          <MarkButtons label={title} value={status} onChange={(mark) => on.onChangeAttendance(id, mark)} />
        </View>
        <Touch style={style.note} onPress={() => on.openNote(id, notes ?? '')}>
          <AppText size={13} color={notes ? COLORS.black : COLORS.text}>
            {notes || t('enter_note')}
          </AppText>
        </Touch>
      </Card>
    </Enter>
  )
})

const useMarkRowStyle = makeStyle(({ colors, fs }) => ({
  card: { gap: 2, paddingTop: 4, paddingBottom: 10, paddingHorizontal: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, marginRight: -6 },
  title: { flex: 1, fontSize: fs(15) },
  note: { paddingHorizontal: 10, paddingVertical: 8, borderRadius: 8, backgroundColor: colors.inputBg },
}))
