/*
 * Lets staff find a student, optionally within a section, and see that student's receipts and
 * totals. The chosen `student` drives the rest: the receipts, the details, the settings, the row
 * actions and the header buttons all depend on it. Until someone is chosen, a prompt takes the
 * place of the list. Changes made from here come back through `updatePage`.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { useGetPermissionListMutation } from '@/api/endpoints/fees'
import { useGetRolewiseSectionListMutation } from '@/api/endpoints/lookups'
import type { StudentSearchRow } from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { addAction } from '@/ui/cards/actions'
import { AppText } from '@/ui/controls/AppText'
import { Prompt } from '@/ui/controls/Prompt'
import { useHeader } from '@/ui/hooks/useHeader'
import { PagedList } from '@/ui/lists/PagedList'
import { Picker } from '@/ui/pickers/Picker'
import { SearchStudent, studentLabel } from '../SearchStudent'
import { FeesHistoryCard } from './FeesHistoryCard'
import { FeesKPIs } from './FeesKPIs'
import { useReceiptActions } from './useReceiptActions'
import { useReceipts } from './useReceipts'

type Item = Pick<StudentSearchRow, 'id' | 'full_name' | 'batch_detail' | 'studentId'>
type Props = StaticScreenProps<{ item?: Item } | undefined>

/** `full_name` holds the student's label. */
type Selected = { id: Id; full_name: string }

/**
 * Builds the same shape that a pick in the search gives, so a student handed over by the route and
 * one found here are treated alike.
 */
const selectedOf = (item?: Item): Selected | undefined =>
  item && { id: item.id, full_name: studentLabel(item.full_name, item.batch_detail?.name, item.studentId) }

export default function StudentFeesHistory({ route }: Props) {
  const styles = useStudentFeesHistoryStyle()
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  const navigation = useNavigation()
  // The route's student counts only for the first render. Later the selection changes through the
  // search alone.
  const [student, setStudent] = useState(selectedOf(route.params?.item))
  // An empty id means all sections and matches the value of `allSections` below.
  const [section, setSection] = useState<Id>('')

  const sections = useLoad(useGetRolewiseSectionListMutation(), {
    ...place,
    branches: String(place.branch_id),
    isSilent: true,
  })
  const { receipts, details, generatePdf } = useReceipts(place, student?.id, student?.full_name ?? '')
  // Nothing is asked for until a student is chosen, so `isPermission` can still be undefined when
  // the first cards are drawn.
  const settings = useLoad(useGetPermissionListMutation(), student && { ...place, permission: true as const }, {
    clearOn: student?.id,
  })

  // A payment or a changed receipt affects both the list and the totals, so the two are reloaded
  // together. The same function is handed to the row actions and, as a route parameter, to the
  // screen that collects fees.
  function updatePage() {
    receipts.reload()
    details.reload()
  }
  const actions = useReceiptActions(student?.id, updatePage)

  // Both buttons need a chosen student, whose id they pass on. Adding a payment also needs the
  // `has_create` right.
  useHeader('fees', [
    student && {
      icon: 'moneyCheckSolidIcon',
      label: 'fees_details',
      onPress: () => navigation.navigate(ROUTES.studentFeesDetails, { studentId: student.id }),
    },
    student &&
      can('collectFees', 'has_create') &&
      addAction(() => navigation.navigate(ROUTES.collectFees, { studentId: student.id, updatePage })),
  ])

  const allSections = { value: '', label: say(['resources.all_filter', { filter: say('section') }]) }
  // The student's id is the list's key, so choosing another student mounts a new list instead of
  // carrying over the state of the old one, such as its scroll position. `generatePdf` comes after
  // the spread actions, so it is the one used if both provide it.
  return (
    <View style={styles.screen}>
      <Picker
        label="select_section"
        placeholder="select_section"
        items={[allSections, ...(sections.data ?? [])]}
        from={sections}
        value={section}
        isSearchable
        searchLabel="search_section"
        style={styles.field}
        onChangeText={setSection}
      />
      <SearchStudent
        selectedStudent={student}
        sectionId={section}
        maxHeight={300}
        style={styles.field}
        onStudentSelect={({ id }, full_name) => setStudent({ id, full_name })}
        onClear={() => setStudent(undefined)}
      />
      {student ? (
        <PagedList
          key={student.id}
          list={receipts}
          top={
            <View style={styles.top}>
              <FeesKPIs details={details} />
              <AppText role="heading" size={16} fontWeight="semiBold" color={COLORS.primary}>
                {say('fee.paid_fees_details')}
              </AppText>
            </View>
          }
          card={FeesHistoryCard}
          on={{ isPermission: settings.data?.data, ...actions, generatePdf }}
          empty="fee.student_fee_data"
        />
      ) : (
        <Prompt words="fee.pls_select_stud" />
      )}
    </View>
  )
}

const useStudentFeesHistoryStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, paddingTop: 10, backgroundColor: colors.mainBg },
  field: { width: 'auto', marginHorizontal: 16 },
  top: { gap: 12 },
}))
