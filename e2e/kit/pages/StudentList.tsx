import { useState } from 'react'
import { View } from 'react-native'
import { useManageStudentsListMutation } from '@/api/endpoints/students'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { PagedList } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'

type Student = { id: number; full_name: string; unique_id: string }

const size = Number(new URLSearchParams(location.search).get('size') ?? 10)

function Card({ row }: { row: Student }) {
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
  const [value, setValue] = useState('')
  const body = { search: { value, regex: false }, custom_search: {}, isSilent: true }
  const call = useManageStudentsListMutation()
  const list = usePagedList<Student, any, any>({ call, body, read: 'nested', size, wait: 500 })
  return (
    <>
      <AppTextInput type="search" showIcon label={null} placeholder="Search" value={value} onChangeText={setValue} />
      <PagedList list={list} card={Card} empty="Student" />
    </>
  )
}

const useCardStyle = makeStyle(({ colors }) => ({
  card: { marginHorizontal: 16, marginTop: 12, padding: 16, borderRadius: 10, backgroundColor: colors.white },
}))
