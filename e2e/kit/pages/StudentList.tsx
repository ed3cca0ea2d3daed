import { View } from 'react-native'
import { useManageStudentsListMutation, type StudentListRow } from '@/api/endpoints/students'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'

const size = Number(new URLSearchParams(location.search).get('size') ?? 10)

function Card({ row }: { row: StudentListRow }) {
  const style = useCardStyle()
  return (
    <View style={style.card}>
      <AppText fontWeight="semiBold">{row.full_name}</AppText>
      <AppText color={COLORS.text}>{row.unique_id}</AppText>
    </View>
  )
}

/** A growing list of the demo school's students; `?size=` rows come with each page. */
export function StudentList() {
  const body = { custom_search: {}, isSilent: true }
  const list = usePagedList({
    call: useManageStudentsListMutation(),
    body,
    read: 'nested',
    size,
    search: { wait: 500 },
  })
  return <ListScreen title="students" list={list} card={Card} empty="students" toTopAfter={200} />
}

const useCardStyle = makeStyle(({ colors }) => ({
  card: { marginHorizontal: 16, marginTop: 12, padding: 16, borderRadius: 10, backgroundColor: colors.white },
}))
