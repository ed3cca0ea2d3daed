import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useHeader } from '@/ui/hooks/useHeader'
import { PagedList, type PagedListProps } from '@/ui/lists/PagedList'
import { SaveBar } from '@/ui/lists/SaveBar'

type Props<Row, On> = PagedListProps<Row, On> & ComponentProps<typeof SaveBar> & { title: Words }

/** Shows the students to fill in, above the buttons that save them. */
export function RollPage<Row, On extends object>({ title, buttons, ...list }: Props<Row, On>) {
  useHeader(title)
  return (
    <View style={style.page}>
      <PagedList {...list} holdsInput />
      <SaveBar buttons={buttons} />
    </View>
  )
}

const style = StyleSheet.create({ page: { flex: 1, backgroundColor: COLORS.mainBg } })
