/*
 * Shows one row of the gender report in a sheet, as a summary of all its counts above a bar chart.
 * The row arrives in the modal's parameters, and GENDER_COUNTS decides the order, emoji and
 * colours in both places.
 */
import { ScrollView, View } from 'react-native'
import type { GenderReportRow } from '@/api/endpoints/results'
import { closeModal } from '@/base/dialogStack'
import { num } from '@/base/format'
import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { BarChart } from '@/ui/charts/BarChart'
import { AppText } from '@/ui/controls/AppText'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'
import { GENDER_COUNTS } from './genderCounts'

export default function StudentGenderReportChart({ modal }: { modal: { params: { data: GenderReportRow } } }) {
  const row = modal.params.data
  const styles = useStudentGenderReportChartStyle()
  const say = useSay()
  // Entries without `bar` colours return an empty array, which flatMap removes. They get no bar
  // but still stand in the summary, where their label falls back to black.
  const bars = GENDER_COUNTS.flatMap(({ field, emoji, bar }) =>
    bar ? { value: row[field], label: field, caption: `${emoji} ${num(row[field])}`, colors: bar } : [],
  )
  // The row's total is passed as the chart's maximum, so bars are measured against the whole batch
  // and not against the largest count. With a total of 40, a count of 10 is a quarter of the
  // scale.
  return (
    <SheetFrame
      title={{ text: `${say('teacher_menu.student_gender_report')} - ${row.class ?? ''} (${row.batch ?? ''})` }}
      onOutside={() => closeModal(MODALS.studentGenderReportChart)}
    >
      <ScrollView contentContainerStyle={styles.body}>
        <View style={styles.summary}>
          {GENDER_COUNTS.map(({ field, emoji, bar }) => (
            <AppText key={field} size={13} color={COLORS.black}>
              {`${emoji} ${num(row[field])} `}
              <AppText size={13} fontWeight="medium" color={bar?.FRONT ?? COLORS.black}>
                {say(field)}
              </AppText>
            </AppText>
          ))}
        </View>
        <BarChart bars={bars} max={row.total} />
      </ScrollView>
    </SheetFrame>
  )
}

const useStudentGenderReportChartStyle = makeStyle(({ colors }) => ({
  body: { padding: 16, paddingTop: 0 },
  summary: { alignSelf: 'flex-end', padding: 10, borderRadius: 10, backgroundColor: colors.culturedGray },
}))
