/*
 * Lists the students of one batch, with a search, a batch picker and a sort button. The batches
 * load first, and until one is known the list has no request body. The batch and sort then become
 * part of that body, so a new choice changes the request, while picking the current value again
 * reloads by hand. Photo presses on the cards go to the shared upload hook, which brings the list
 * up to date after a saved picture.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { useLazyFilterBatchListQuery } from '@/api/endpoints/lookups'
import { useManageStudentsListMutation } from '@/api/endpoints/students'
import { STUDENT_TABLE_COLUMNS } from '@/api/paged'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { STUDENTS_SORT_OPTIONS } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace, useScope } from '@/session/scope'
import { ListScreen } from '@/ui/lists/ListScreen'
import { TryAgain } from '@/ui/lists/TryAgain'
import { usePagedList } from '@/ui/lists/usePagedList'
import { Picker } from '@/ui/pickers/Picker'
import { SortButton } from '@/ui/pickers/SortButton'
import { StudentsSlotCard } from './StudentsSlotCard'
import { useStudentPhoto } from './useStudentPhoto'

/**
 * Search fields that this screen offers no control for, sent empty. The request body adds `batch`
 * and `status: true` beside them.
 */
const UNFILTERED = { section: null, class: null, categories: null, date: null, right_to_education: '', old_new: '' }

export default function Students() {
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  // Holds the person's own pick and stays undefined until there is one. Setting it to the value it
  // already has would change nothing, which is why the picker calls `list.reload` in that case.
  const [chosen, setBatch] = useState<Id>()
  const [sort, setSort] = useState<Id>('rollNo')

  const batches = useLoad(useLazyFilterBatchListQuery(), { ...useScope(), isSilent: true })
  // Worked out on each render instead of stored, so the default needs no effect to set it. With
  // batches 7 and 9 and no pick this is 7; after picking 9 it is 9. It is undefined while the
  // batches load or when there are none, and that holds the list back.
  const batch = chosen ?? batches.data?.data?.[0]?.id
  // Column 0 stands for 'rollNo' and column 1 for any other sort value, so a third sort option
  // would need its own case here. The direction is ascending either way.
  const order = [{ column: sort === 'rollNo' ? 0 : 1, dir: 'asc' as const }]
  const query = { columns: STUDENT_TABLE_COLUMNS, ...place, isSilent: true, order }
  const list = usePagedList({
    call: useManageStudentsListMutation(),
    body: batch === undefined ? undefined : { custom_search: { ...UNFILTERED, batch, status: true }, ...query },
    read: 'nested',
    search: { wait: 1000 },
  })
  // An upload that was not saved changed no row, so the list keeps its pages and position.
  const onPhotoPress = useStudentPhoto((isSaved) => isSaved && list.reload())
  const add = () => navigate(ROUTES.studentForm, { mode: 'create' })

  return (
    <ListScreen
      title="students"
      placeholder={{ text: `${say('search_student_here')}...` }}
      add={can('manageStudents', 'has_create') && add}
      filters={
        <View style={CHOICES}>
          <Picker
            label="select_batch"
            placeholder="select_batch"
            isSearchable
            searchLabel="search_batch"
            items={batches.data?.data}
            from={batches}
            value={batch}
            onChangeText={(id: Id) => (id === batch ? list.reload() : setBatch(id))}
          />
          <SortButton
            label="sort_by_name_roll_no"
            items={STUDENTS_SORT_OPTIONS}
            value={sort}
            onSort={({ value }) => (value === sort ? list.reload() : setSort(value))}
          />
        </View>
      }
      top={batches.failed && <TryAgain load={batches} />}
      list={list}
      card={StudentsSlotCard}
      on={{ onPhotoPress }}
      empty="stud.stud_data"
    />
  )
}

const CHOICES = { paddingHorizontal: 16, paddingTop: 10 }
