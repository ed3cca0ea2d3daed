import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/ui/controls/AppText'
import {
  CreateMultiExamFilter,
  ExamListFilters,
  NewFilter,
  QuickAttendanceForm,
  RankListFilter,
} from '@/ui/filters/FilterChips'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { FormPage } from '@/ui/forms/FormPage'
import { Pagination } from '@/ui/lists/Pagination'
import { CustomHeaderSearch } from '@/ui/pickers/CustomHeaderSearch'
import { BATCH, batchesOfClasses, CLASS, SECTION, STUDENTS } from '@/ui/selection/levels'
import { useAudience } from '@/ui/selection/useAudience'

const LEVELS = [SECTION, CLASS, { ...BATCH, many: true, load: batchesOfClasses }, STUDENTS]

const ALL = { value: 0, label: 'all' }
const SAMPLE = {
  filters: { all: ALL, day: { value: 1, label: '05-03-2026' }, many: [ALL, ALL] },
  name: 'exam.exam_type' as const,
  onRemove() {},
}
const ROW = { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, alignItems: 'flex-start' } as const

/** Shows the parts around a list: the header with its search, the filters and the pager. */
export function Chips() {
  const navigation = useNavigation()
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation])
  const [text, setText] = useState('')
  const [start, setStart] = useState(0)
  const filters = useFilters([...useAudience(LEVELS).chips, { id: 'date', name: 'date', date: 'period' }])

  return (
    <>
      <CustomHeaderSearch
        screenName="student_rank_list"
        value={text}
        onChangeText={setText}
        buttons={[{ icon: 'filter', label: 'reset', onPress: filters.reset }]}
      />
      <FilterPanel filters={filters} />
      <FormPage>
        <View style={ROW}>
          {['none', 'all', 'many'].map((id) => (
            <NewFilter key={id} {...SAMPLE} id={id} />
          ))}
        </View>
        <View style={ROW}>
          {['none', 'day'].map((id) => (
            <RankListFilter key={id} {...SAMPLE} id={id} showAsterisk />
          ))}
        </View>
        <View style={[ROW, { marginTop: 12 }]}>
          <ExamListFilters {...SAMPLE} id="all" />
          <QuickAttendanceForm {...SAMPLE} id="day" showClose={false} />
          <CreateMultiExamFilter {...SAMPLE} id="many" isDisable />
        </View>
        <AppText>{`Rows from ${start + 1}${text && `, with “${text}”`}`}</AppText>
      </FormPage>
      <Pagination totRecords={25} start={start} setStart={setStart} />
    </>
  )
}
