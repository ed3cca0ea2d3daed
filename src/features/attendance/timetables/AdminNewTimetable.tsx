/*
 * Lets staff look up a week's timetable. An administrator first picks student or faculty, then a
 * class and batch or a teacher, and the picked ids are handed to ClassTimetable or FacultyWeek,
 * which load and draw the week. Other staff skip the choices and get FacultyWeek without an id,
 * which falls back to their own. The choices live in one state object that each pick replaces
 * whole, so an id that depended on an earlier choice can't outlive it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useGetTimetableFacultyListMutation, useLazyGetTimetableClassListQuery } from '@/api/endpoints/attendance'
import { useLazyFilterBatchListQuery } from '@/api/endpoints/lookups'
import { options, type Option } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { USER_TYPE } from '@/base/tables'
import { useSay, type TextKey } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace, useScope } from '@/session/scope'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import { pickOne } from '@/ui/dialogs/questions'
import { useReturnCount } from '@/ui/hooks/useReturn'
import { TryAgain } from '@/ui/lists/TryAgain'
import { useLateItems, type AnyLoad } from '@/ui/pickers/useLateItems'
import { ClassTimetable } from './StudentNewTimetable'
import { FacultyWeek } from './TeacherNewTimetable'

/** Every visit starts without choices, and loads its lists again. */
export default function AdminNewTimetable() {
  // A new count is a new key, and React then discards the old StaffTimetable together with its
  // state instead of updating it.
  return <StaffTimetable key={useReturnCount()} />
}

/**
 * An id left out is not chosen yet. With class 3 and batch 7 chosen, picking class 4 stores only
 * kind and class_id 4, so batch 7 is gone and ClassTimetable waits for a new batch.
 */
type Chosen = { kind: 'student' | 'faculty'; class_id?: Id; batch_id?: Id; faculty_id?: Id }

function StaffTimetable() {
  const place = usePlace()
  const scope = useScope()
  const { isAdminLike } = useAccess()
  const [{ kind, class_id, batch_id, faculty_id }, choose] = useState<Chosen>({ kind: 'student' })
  const classes = useLoad(useLazyGetTimetableClassListQuery(), place)
  const teachers = useLoad(useGetTimetableFacultyListMutation(), place)
  // Batches depend on the class, so there is no request body until one is chosen; until then the
  // batch field answers a press with its refusal.
  const batches = useLoad(useLazyFilterBatchListQuery(), class_id ? { ...scope, class_id } : undefined)

  // This return stands below the hooks because React needs the same hooks in the same order on
  // every render, even if the rights change.
  if (!isAdminLike) return <FacultyWeek />
  // Only the lists behind the visible fields count, so a failed teacher list doesn't disturb the
  // student choice. If classes and batches both failed, the classes come first, as a batch can't
  // be chosen without them.
  const failed = (kind === 'student' ? [classes, batches] : [teachers]).find((load) => load.failed)
  return (
    <>
      <View style={styles.choices}>
        <ChoiceButtons
          look="radio"
          items={USER_TYPE.map(({ value }) => ({ value, label: value }))}
          value={kind}
          onChangeText={(kind) => choose({ kind })}
          onRepeat={() => choose({ kind })}
        />
        <View style={styles.fields}>
          {kind === 'faculty' ? (
            <Field
              title="select_faculty"
              search="search_faculty"
              items={options(teachers.data?.data, 'full_name')}
              from={teachers}
              value={faculty_id}
              onPick={(faculty_id) => choose({ kind, faculty_id })}
            />
          ) : (
            <>
              <Field
                title="select_class"
                search="search_class"
                items={options(classes.data?.data)}
                from={classes}
                value={class_id}
                onPick={(class_id) => choose({ kind, class_id })}
              />
              <Field
                title="select_batch"
                search="search_batch"
                refusal={class_id ? undefined : 'validations.pls_select_class'}
                items={batches.data?.data}
                from={batches}
                value={batch_id}
                onPick={(batch_id) => choose({ kind, class_id, batch_id })}
              />
            </>
          )}
        </View>
      </View>
      {failed && <TryAgain load={failed} />}
      {kind === 'student' ? <ClassTimetable {...{ class_id, batch_id }} /> : <FacultyWeek faculty_id={faculty_id} />}
    </>
  )
}

/**
 * The items are what the field knows now, and `from` is the load they come from, which lets a
 * press wait for items that haven't arrived.
 */
type FieldProps = {
  title: TextKey
  search: TextKey
  /** With this, a press shows an error toast instead of the sheet. */
  refusal?: TextKey
  items?: Option[]
  from: AnyLoad
  value?: Id
  onPick: (id: Id) => void
}

function Field({ title, search, refusal, items = [], from, value, onPick }: FieldProps) {
  const say = useSay()
  const loadItems = useLateItems(items, from)

  // Runs in a fixed order: the refusal first, then the wait for the items, then the sheet. If no
  // items are offered or nothing is picked, it ends without calling onPick and the former choice
  // stays.
  async function open() {
    if (refusal) return showToaster(say(refusal), 'E')
    const offered = await loadItems()
    if (!offered) return
    const item = await pickOne({
      title,
      isSearchable: true,
      searchLabel: search,
      items: offered,
      selected: value,
    })
    if (item) onPick(item.value)
  }

  // The state holds only the id, so the label is looked up among the items; while they are not
  // loaded there is no label to show.
  const chosen = items.find((item) => sameId(item.value, value))
  return (
    <SelectPicker label={null} placeholder={title} value={chosen?.label} style={styles.field} onPickerPress={open} />
  )
}

const styles = StyleSheet.create({
  choices: { paddingHorizontal: 16, paddingBottom: 8, backgroundColor: COLORS.white },
  fields: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
})
