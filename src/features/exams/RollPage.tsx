import { View } from 'react-native'
import { present, type Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { useHeader } from '@/ui/hooks/useHeader'
import { PagedList, type PagedListProps } from '@/ui/lists/PagedList'

type Button = { label: Words; onPress: () => void; disabled?: boolean; isLoading?: boolean }
type Props<Row, On> = PagedListProps<Row, On> & { title: Words; buttons: Maybe<Button>[] }

/** Students to fill in, over the buttons that save them. */
export function RollPage<Row, On extends object>({ title, buttons, ...list }: Props<Row, On>) {
  const style = useRollPageStyle()
  const say = useSay()
  const paddingBottom = useBottomInset()
  const shown = present(buttons)
  useHeader(title)
  return (
    <View style={style.page}>
      <PagedList {...list} holdsInput />
      {shown.length > 0 && (
        <View style={[style.foot, { paddingBottom }]}>
          {shown.map(({ label, onPress, ...state }) => (
            <AppButton
              key={say(label)}
              {...state}
              label={say(label)}
              labelColor={COLORS.white}
              style={style.button}
              onPress={() => onPress()}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const useRollPageStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  foot: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, backgroundColor: colors.white },
  button: { flex: 1, width: 'auto', height: 46 },
}))
