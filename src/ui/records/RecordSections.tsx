/*
 * Each section is a card with a pressable bar and a `Collapsible` that holds its rows. The index
 * in `open` is the only state, and it decides the chevrons, the `aria-expanded` values and the
 * folds together, so opening one section folds the other. Values pass through `shown` on their way
 * to `StudentRowItem`.
 */
import { isValidElement, useRef, useState, type ReactElement, type ReactNode } from 'react'
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { capitalised } from '@/base/format'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Enter } from '../controls/Enter'
import { StudentRowItem } from '../controls/StudentRowItem'
import { Touch } from '../controls/Touch'
import { Collapsible } from './Collapsible'

/** An empty value and the number 0 are shown as "-". */
export type RecordRow = [label: string, value: string | number | ReactElement | null | undefined]
/**
 * Sections are known by their position, so if the list changes its order while shown, the open
 * state stays with the index and not with the title.
 */
export type RecordSection = { title: string; rows: RecordRow[] }

type Props = {
  sections: RecordSection[]
  /** The children show above the sections and say whose record this is. */
  children?: ReactNode
  /** This is the index of the section that is open at first. */
  first?: number
  style?: StyleProp<ViewStyle>
}

/** Shows a person's record in sections, of which one is open at a time. */
export function RecordSections({ sections, children, first, style: ground }: Props) {
  const styles = useRecordSectionsStyle()
  const { bottom } = useSafeAreaInsets()
  const page = useRef<ScrollView>(null)
  // `first` is read on the first render only, so a later change of the prop opens nothing.
  // Undefined means that all sections are folded.
  const [open, setOpen] = useState(first)

  // With section 0 open, a press on 2 scrolls to the top and then swaps them. With 2 open, a press
  // on 0 leaves the scroll alone, since the fold happens below it. A press on the open section
  // folds it.
  function toggle(at: number) {
    // The section above collapses, which would move this one's first rows off the screen.
    if (open !== undefined && open < at) page.current?.scrollTo({ y: 0 })
    setOpen(at === open ? undefined : at)
  }

  return (
    <ScrollView ref={page} bounces={false} showsVerticalScrollIndicator={false} style={[styles.page, ground]}>
      <Enter duration={700} delay={100} style={[styles.content, { marginBottom: bottom }]}>
        {children}
        {sections.map(({ title, rows }, at) => (
          <View key={at} style={styles.card}>
            <Touch aria-expanded={at === open} style={styles.bar} onPress={() => toggle(at)}>
              <AppText size={18} fontWeight="medium" color={COLORS.primary} style={styles.title}>
                {capitalised(title)}
              </AppText>
              <View style={styles.chevron}>
                <AppIcon
                  name={at === open ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'}
                  size={20}
                  color={COLORS.primary}
                />
              </View>
            </Touch>
            <Collapsible isOpen={at === open}>
              <View style={styles.rows}>
                {rows.map(([label, value], row) => (
                  <StudentRowItem key={row} label={{ text: label }} value={shown(value)} />
                ))}
              </View>
            </Collapsible>
          </View>
        ))}
      </Enter>
    </ScrollView>
  )
}

/**
 * An element is wrapped in a function, while other values become text. Null, undefined and the
 * number 0 all become an empty string, but the string "0" stays as it is.
 */
const shown = (value: RecordRow[1]) => (isValidElement(value) ? () => value : String(value || ''))

const useRecordSectionsStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.white },
  content: { padding: 16, gap: 16 },
  card: { borderRadius: 12, backgroundColor: colors.white, ...SHADOW.shadow2 },
  bar: { flexDirection: 'row', alignItems: 'center', padding: 16, gap: 12 },
  title: { flex: 1 },
  chevron: { width: 20, alignItems: 'center' },
  rows: { paddingHorizontal: 16, paddingBottom: 8 },
}))
