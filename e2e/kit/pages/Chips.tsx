import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import {
  useGetBatchListByClassesMutation,
  useGetSectionListMutation,
  useLazyGetClassListQuery,
} from '@/api/endpoints/lookups'
import type { DateRange } from '@/base/dates'
import { AppText } from '@/ui/controls/AppText'
import { FilterButton } from '@/ui/filters/FilterButton'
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
import type { PickerOption } from '@/ui/pickers/options'

type Chosen = { section?: PickerOption; class?: PickerOption; batch?: PickerOption[]; date?: DateRange }

const ALL = { value: 0, label: 'all' }
const SAMPLE = {
  filters: { all: ALL, day: { value: 1, label: '05-03-2026' }, many: [ALL, ALL] },
  name: 'exam.exam_type',
  onRemove() {},
}
const ROW = { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, alignItems: 'flex-start' } as const

/** What stands around a list: the header with its search, the filters, the pager. */
export function Chips() {
  const { t } = useTranslation()
  const navigation = useNavigation()
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation])
  const [text, setText] = useState('')
  const [start, setStart] = useState(0)
  const [sections] = useGetSectionListMutation()
  const [classes] = useLazyGetClassListQuery()
  const [batches] = useGetBatchListByClassesMutation()
  const scope = { branch_id: 1, academic_year_id: 1 }

  const filters = useFilters<Chosen>([
    {
      id: 'section',
      name: 'all_sections',
      pick: 'one',
      title: 'select_section',
      load: () => sections(scope),
      clears: ['class', 'batch'],
    },
    {
      id: 'class',
      name: 'class',
      pick: 'one',
      search: 'search_class',
      load: ({ section }) => classes({ ...scope, section_id: section?.value }),
      clears: ['batch'],
    },
    {
      id: 'batch',
      name: 'batch',
      pick: 'many',
      load: (chosen) => batches({ ...scope, classes: [chosen.class!.value] }),
      needs: ['class', 'validations.pls_select_class'],
    },
    { id: 'date', name: 'date', pick: 'period' },
  ])

  return (
    <>
      <CustomHeaderSearch
        navigation={navigation}
        screenName={t('student_rank_list')}
        value={text}
        onChangeText={setText}
        onClearAll={() => setText('')}
        renderAdd={() => <FilterButton filters={filters.values} onPress={filters.reset} />}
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
