import { useState } from 'react'
import { View } from 'react-native'
import { ATTENDANCE_COLORS, COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { MarkButtons } from '@/ui/controls/MarkButtons'
import { TabPages } from '@/ui/controls/TabPages'
import { FormPage } from '@/ui/forms/FormPage'
import { deleteAction, editAction, SwipeRow } from '@/ui/lists/SwipeRow'
import { MonthCalendar } from '@/ui/selection/MonthCalendar'
import { dayMarks } from '@/ui/selection/period'

const MOVES = ['zoom', 'left', 'right', 'top', 'bottom', 'pulse'] as const
const LONG = 'A title that is far too long for the room that it has'
const { p, a, l } = ATTENDANCE_COLORS
const MARKS = { '2025-03-03': p, '2025-03-04': a, '2025-03-05': l }
const DOTS = { '2025-03-12': [COLORS.red, COLORS.green], '2025-03-13': Array(12).fill(COLORS.user) }

function RollCall() {
  const style = useTabsStyle()
  const [marks, setMarks] = useState<Record<string, string>>({ zoom: 'p', left: 'a', right: 'l' })
  return (
    <FormPage>
      {MOVES.map((by, index) => (
        <Enter key={by} by={by} index={index} style={style.card}>
          <AppText>{by}</AppText>
          <MarkButtons label={by} value={marks[by]} onChange={(mark) => setMarks({ ...marks, [by]: mark })} />
        </Enter>
      ))}
    </FormPage>
  )
}

function Month() {
  const [day, setDay] = useState('2025-03-12')
  const marks = { ...MARKS, ...dayMarks(day) }
  return <MonthCalendar current={day} marks={marks} dots={DOTS} onDayPress={setDay} onMonthChange={setDay} />
}

export function Tabs() {
  return (
    <TabPages
      tabs={[
        { title: { text: 'Roll call' }, page: <RollCall /> },
        { title: { text: 'Month' }, page: <Month /> },
        { title: { text: LONG }, page: null },
      ]}
    />
  )
}

export function SwipeRows() {
  const style = useTabsStyle()
  const tell = (what: string) => () => showToaster(what, 'S')
  return (
    <FormPage>
      {['Both actions', 'Edit is disabled', `${LONG}. ${LONG}.`, 'No actions'].map((name, at) => (
        <SwipeRow
          key={name}
          hint={at === 0}
          actions={[
            at < 2 && deleteAction(tell('Deleted')),
            at < 3 && { ...editAction(tell('Edited')), disabled: at === 1 },
          ]}
        >
          <View style={style.card}>
            <AppText>{name}</AppText>
          </View>
        </SwipeRow>
      ))}
    </FormPage>
  )
}

const useTabsStyle = makeStyle(({ colors }) => ({
  card: { padding: 16, borderRadius: 12, backgroundColor: colors.antiFlashWhite },
}))
