/*
 * Lays out pairs of label and value in two columns, as `InfoCard` does with its `rows`. Values
 * pass through `Plain`, so strings and numbers get the text style here, while elements bring their
 * own.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { present, type Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Plain } from './Plain'

/**
 * A null or empty value still leaves its label standing, so a caller hides a row by leaving out
 * the whole pair.
 */
export type LabelRow = [label: Words, value: ReactNode]

export function LabelRows({ rows }: { rows: Maybe<LabelRow>[] }) {
  const styles = useLabelRowsStyle()
  const say = useSay()
  return (
    <View style={styles.rows}>
      {present(rows).map(([label, value], index) => (
        <View key={index} style={styles.row}>
          <AppText color={COLORS.muted} style={[styles.text, styles.label]}>
            {say(label)}
          </AppText>
          <View style={styles.value}>
            <Plain fontWeight="medium" color={COLORS.label} style={styles.text}>
              {value}
            </Plain>
          </View>
        </View>
      ))}
    </View>
  )
}

/**
 * The fixed share for the label lines up the values of all rows.
 */
const useLabelRowsStyle = makeStyle(({ fs }) => ({
  rows: { gap: 6 },
  row: { flexDirection: 'row', gap: 10 },
  label: { width: '36%' },
  value: { flex: 1, alignItems: 'flex-start' },
  text: { fontSize: fs(14), maxWidth: '100%' },
}))
