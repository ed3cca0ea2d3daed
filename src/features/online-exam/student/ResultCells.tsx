/*
 * Draws a card with a heading and a grid of labelled values, and builds the verdict cell that the
 * result pages share. Callers describe cells as plain tuples and may leave a falsy entry in place
 * of one that doesn't apply.
 */
import { View } from 'react-native'
import { present, type Maybe } from '@/base/present'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'

/**
 * The colour is optional, and a cell without one is drawn in black.
 */
type Cell = [label: string, value: string | number | null | undefined, color?: string]

export const verdictCell = (hasPassed: boolean, text: string): Cell =>
  hasPassed ? ['🎉 Result', text, COLORS.toastSuccess] : ['😞 Result', text, COLORS.toastError]

/** Shows values above their labels, three to a row. */
export function ResultCells({ heading, cells }: { heading: string; cells: Maybe<Cell>[] }) {
  // The label doubles as the React key, so no two cells of one card may share a label.
  const styles = useResultCellsStyle()
  return (
    <Card>
      <AppText size={16} fontWeight="semiBold" color={COLORS.black} style={styles.centred}>
        {heading}
      </AppText>
      <View style={styles.cells}>
        {present(cells).map(([label, value, color = COLORS.black]) => (
          <View key={label} style={styles.cell}>
            <AppText fontWeight="semiBold" color={color} style={styles.value}>
              {value}
            </AppText>
            <AppText size={11} color={COLORS.muted} style={styles.centred}>
              {label}
            </AppText>
          </View>
        ))}
      </View>
    </Card>
  )
}

/**
 * The minimum height keeps the line of an empty value, so that labels in the same row stay level.
 */
const useResultCellsStyle = makeStyle(() => ({
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 14 },
  cell: { width: '33.33%', paddingHorizontal: 1 },
  centred: { textAlign: 'center' },
  value: { minHeight: 21, textAlign: 'center' },
}))
