/*
 * Two pages for trying movement and touch: a set of tabs with a roll call and a month calendar,
 * and a list of rows that can be swiped. Each tab's content keeps its own state, so marks and the
 * chosen day are independent of each other. The swipe rows keep no state and only show a toast
 * when an action is pressed.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { MarkButtons } from '@/ui/controls/MarkButtons'
import { TabPages } from '@/ui/controls/TabPages'
import { SwipeRow } from '@/ui/lists/SwipeRow'
import { MonthCalendar } from '@/ui/selection/MonthCalendar'
import { dayMarks } from '@/ui/selection/period'

const PAGE = { padding: 16, gap: 12 }
const MOVES = ['zoom', 'left', 'right', 'top', 'bottom', 'pulse'] as const
/**
 * Serves both as a tab title and, doubled, as the text of a swipe row, to show how each copes with
 * too little room.
 */
const LONG = 'A title that is far too long for the room that it has'
const { p, a, l } = ATTENDANCE_COLORS
const MARKS = { '2025-03-03': p, '2025-03-04': a, '2025-03-05': l }
/**
 * One day has two dots and the next has twelve, more than a day's cell is likely to have room for.
 */
const DOTS = { '2025-03-12': [COLORS.red, COLORS.green], '2025-03-13': Array(12).fill(COLORS.user) }

function RollCall() {
  // The keys are the entries of MOVES. Only three of the six start with a mark, so the other rows
  // show the buttons with nothing chosen.
  const [marks, setMarks] = useState<Record<string, string>>({ zoom: 'p', left: 'a', right: 'l' })
  return (
    <ScrollView contentContainerStyle={PAGE}>
      {MOVES.map((by, index) => (
        <Enter key={by} by={by} index={index}>
          <Card>
            <AppText>{by}</AppText>
            <MarkButtons label={by} value={marks[by]} onChange={(mark) => setMarks({ ...marks, [by]: mark })} />
          </Card>
        </Enter>
      ))}
    </ScrollView>
  )
}

function Month() {
  const [day, setDay] = useState('2025-03-12')
  // The marks of the chosen day are spread last, so they replace a fixed mark on the same date,
  // for example after a press on 2025-03-03.
  const marks = { ...MARKS, ...dayMarks(day) }
  // Changing the month goes through the same setter as pressing a day, so it also moves the chosen
  // day.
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
  // Returns a handler instead of showing the toast, so tell('Deleted') can be called while
  // rendering.
  const tell = (what: string) => () => showToaster(what, 'S')
  // The position decides the actions: rows 0 and 1 get both, row 2 only edit, and row 3 gets two
  // false entries, which stand for no action. Edit is disabled on row 1 alone, and only row 0
  // gives the swipe hint.
  return (
    <ScrollView contentContainerStyle={PAGE}>
      {['Both actions', 'Edit is disabled', `${LONG}. ${LONG}.`, 'No actions'].map((name, at) => (
        <SwipeRow
          key={name}
          hint={at === 0}
          actions={[
            at < 2 && deleteAction(tell('Deleted')),
            at < 3 && { ...editAction(tell('Edited')), disabled: at === 1 },
          ]}
        >
          <Card>
            <AppText>{name}</AppText>
          </Card>
        </SwipeRow>
      ))}
    </ScrollView>
  )
}
