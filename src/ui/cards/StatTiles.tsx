/*
 * Shows figures as tinted tiles in one or more rows. Absent tiles are removed first, the rest is
 * cut into rows, and the tiles of a row share its width equally. The number per row also decides
 * the look: above three, padding and value text get smaller.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { present, type Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, COLORS, darken, makeStyle } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Plain } from './Plain'

/** `tint` is a six-digit hex colour, and the tile's background is a pale version of it. */
export type Tile = { label: Words; value: ReactNode; tint: string; icon?: IconName }

type Props = {
  /**
   * A last row with fewer tiles isn't filled up, so its tiles grow wider than those above.
   */
  tiles: Maybe<Tile>[]
  /** This is the number of tiles in a row. By default all share one row. */
  across?: number
  /** The value stands above its label. */
  valueFirst?: boolean
  style?: StyleProp<ViewStyle>
}

export function StatTiles({ tiles, across, valueFirst, style }: Props) {
  const styles = useStatTilesStyle()
  const say = useSay()
  // Filtering comes before counting, so a dropped tile leaves no hole and the others share its
  // width.
  const shown = present(tiles)
  // `across` must be a whole number from 1 up, since 0 would give only empty rows. The default is
  // 0 without tiles, but then the callback below never runs.
  const perRow = across ?? shown.length
  // A row starts at each index that `perRow` divides, and `flatMap` drops the empty lists of the
  // others. Five tiles with `across` 2 start rows at 0, 2 and 4, which hold 2, 2 and 1 tiles.
  const rows = shown.flatMap((_, index) => (index % perRow ? [] : [shown.slice(index, index + perRow)]))
  return (
    <View style={[styles.rows, style]}>
      {rows.map((row, rowIndex) => (
        <View key={rowIndex} style={styles.row}>
          {row.map(({ label, value, tint, icon }, index) => (
            <View
              key={index}
              accessible
              style={[styles.tile, perRow > 3 && styles.narrow, { backgroundColor: addAlphaToHex(tint, 0.2) }]}
            >
              {icon && <AppIcon name={icon} size={20} color={darken(tint)} />}
              <View style={[styles.texts, valueFirst && styles.valueFirst]}>
                <AppText color={COLORS.label} style={styles.label}>
                  {say(label)}
                </AppText>
                <Plain
                  fontWeight="semiBold"
                  color={COLORS.black}
                  style={perRow > 3 ? styles.narrowValue : styles.value}
                >
                  {value}
                </Plain>
              </View>
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

/**
 * In narrow tiles the value shrinks to the label's size, 13 instead of 17.
 */
const useStatTilesStyle = makeStyle(({ fs, wp }) => ({
  rows: { gap: 8 },
  row: { flexGrow: 1, flexDirection: 'row', gap: 8 },
  tile: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, padding: wp(10), borderRadius: 12 },
  narrow: { paddingHorizontal: wp(7) },
  texts: { flex: 1 },
  // The values keep one line across the row, however their labels wrap.
  valueFirst: { flexDirection: 'column-reverse', alignSelf: 'flex-start' },
  label: { fontSize: fs(13) },
  value: { fontSize: fs(17) },
  narrowValue: { fontSize: fs(13) },
}))
