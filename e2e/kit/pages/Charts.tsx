import { ScrollView } from 'react-native'
import { ATTENDANCE_COLORS, BOY_BAR_COLORS, GIRL_BAR_COLORS } from '@/base/theme'
import { BarChart } from '@/ui/charts/BarChart'
import { PieChart } from '@/ui/charts/PieChart'

const LONG = { text: 'Transfers from the bank that are still to be confirmed' }
const { p, a, l } = ATTENDANCE_COLORS

const pie = (present: number, absent: number, leave: number) => [
  { value: present, color: p.lightColor, label: 'present' as const, amount: present },
  { value: absent, color: a.lightColor, label: 'absent' as const, amount: absent },
  { value: leave, color: l.lightColor, label: 'leave' as const, amount: leave },
]

const bars = (boys: number, girls: number) => [
  { value: boys, label: 'boys' as const, colors: BOY_BAR_COLORS },
  { value: girls, label: 'girls' as const, colors: GIRL_BAR_COLORS },
]

export function Charts() {
  return (
    <ScrollView contentContainerStyle={{ padding: 16, paddingBottom: 64, gap: 32 }}>
      <PieChart size={230} slices={pie(21, 3, 2)} />
      <PieChart
        size={230}
        heading={LONG}
        slices={[{ value: 1, color: '#89B1BC', label: LONG, amount: '12,34,56,789.00' }]}
      />
      <PieChart size={100} slices={pie(0, 0, 0)} />
      <BarChart max={30} bars={bars(18, 12)} />
      <BarChart bars={[...bars(1200, 1), { value: 640, label: LONG, colors: BOY_BAR_COLORS }]} />
      <BarChart bars={bars(0, 0)} />
    </ScrollView>
  )
}
