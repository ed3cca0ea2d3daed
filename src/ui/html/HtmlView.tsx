/*
 * Turns an HTML string into native views. `readHtml` parses it into lines, `blocksOf` gathers the
 * lines of each table into a grid, and each block is then drawn as a line or as a table, whose
 * cells are made of the same line views. A line shows either one picture or a sequence of text
 * runs. The base size, weight and colour are handed down to the runs, where a run's own look takes
 * precedence.
 */
import { memo } from 'react'
import { Image, Platform, ScrollView, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { useImageResolution } from 'react-native-zoom-toolkit'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, type FontWeight } from '@/base/theme'
import { openLink } from '@/device/links'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { viewImages } from '../dialogs/questions'
import { blocksOf, readHtml, type Grid, type Line, type Run } from './readHtml'

type Base = { size?: number; fontWeight?: FontWeight; color?: string }
type Props = Base & {
  html: string | null | undefined
  /** With false, the markup is parsed without decoding its entities first. */
  isEscaped?: boolean
  style?: StyleProp<ViewStyle>
}

const isWeb = Platform.OS === 'web'
/**
 * The shifts are fractions of the font size.
 * They differ because a phone puts an inline view's bottom edge on the baseline, whereas a browser puts its text there.
 */
const SHIFTS = isWeb ? { up: -0.35, down: 0.2 } : { up: -0.1, down: 0.45 }
/**
 * This is the indent for one list level and also the least width of a marker. A marked line is
 * indented one level less, so its text starts level with unmarked lines of the same depth: 22 + 22
 * = 44 at depth 2.
 */
const INDENT = 22
/**
 * Deeper lists are drawn at this depth, so an indent stops at 4 × 22 = 88 and leaves room for the
 * text.
 */
const DEEPEST = 4

function RunText({ run, size = 14, fontWeight, color = COLORS.black }: Base & { run: Run }) {
  const { text, link, shift, bold, italic } = run
  // The shift is a fraction of this full height, although a shifted run is drawn at 0.7 of it. In
  // an `h2` at size 14 the height is 14 × 1.45 = 20.3, and a superscript there is drawn at 14.21.
  const height = size * (run.scale ?? 1)
  // React Native takes both strokes as the single value "underline line-through", so their order
  // matters. A link is underlined even without a `u` tag.
  const strokes = [(run.underline || link) && 'underline', run.struck && 'line-through'].filter(Boolean).join(' ')
  const drawn = (
    <AppText
      size={shift ? 0.7 * height : height}
      fontWeight={bold ? 'bold' : fontWeight}
      color={run.color ?? (link ? COLORS.linkcolor : color)}
      style={[
        { textDecorationLine: (strokes || 'none') as TextStyle['textDecorationLine'] },
        italic && { fontStyle: 'italic' },
        // The app's font has no italic face, and only a browser slants it by itself.
        italic && !isWeb && { fontFamily: 'System', fontWeight: bold ? 'bold' : 'normal' },
      ]}
      {...(link && { role: 'link', onPress: () => void openLink(link) })}
    >
      {text}
    </AppText>
  )
  // A text nested in another takes no transform, so a shifted run needs a view around it. Other
  // runs stay plain text, because an inline view can't break across lines.
  return shift ? <View style={{ transform: [{ translateY: SHIFTS[shift] * height }] }}>{drawn}</View> : drawn
}

/** A picture is as wide as it is by itself, or as its line. */
function Picture({ uri }: { uri: string }) {
  const styles = useHtmlViewStyle()
  const say = useSay()
  const { resolution: size } = useImageResolution({ uri })
  return (
    <Touch
      aria-label={say('view_image')}
      style={[styles.picture, size && { maxWidth: size.width }]}
      onPress={() => viewImages([uri])}
    >
      {size ? (
        <Image source={{ uri }} style={{ aspectRatio: size.width / size.height }} />
      ) : (
        <View style={styles.noPicture}>
          <AppIcon name="fileImageSolidIcon" size={40} color={COLORS.modalClose} />
        </View>
      )}
    </Touch>
  )
}

function LineView({ line, isFirst, ...base }: Base & { line: Line; isFirst: boolean }) {
  const styles = useHtmlViewStyle()
  const { runs, picture, align, depth, marker, opensParagraph } = line
  // An item outside any list has a marker at depth 0, and the check on `depth` keeps its padding
  // from becoming negative. A line without runs draws a space, so that an empty line keeps its
  // height.
  return (
    <View
      style={[
        styles.line,
        opensParagraph && !isFirst && styles.apart,
        depth > 0 && { paddingLeft: INDENT * (Math.min(depth, DEEPEST) - (marker ? 1 : 0)) },
      ]}
    >
      {!!marker && (
        <AppText size={base.size} color={base.color ?? COLORS.black} style={styles.marker}>
          {marker}
        </AppText>
      )}
      {picture ? (
        <Picture key={picture} uri={picture} />
      ) : (
        <AppText size={base.size} style={[styles.text, { textAlign: align }]}>
          {runs.length ? runs.map((run, at) => <RunText key={at} run={run} {...base} />) : ' '}
        </AppText>
      )}
    </View>
  )
}

/** A phone has no table layout, so a column is sized by its longest line's letters, or for a picture. */
function widthsOf(grid: Grid, size = 14) {
  // A picture counts as 20 letters, which makes its column 212 wide at size 14.
  const letters = ({ runs, picture }: Line) => (picture ? 20 : runs.reduce((sum, { text }) => sum + text.length, 0))
  // The first row can stand for all, since `blocksOf` gives every row the same length and never
  // returns a grid without rows. The minimum of 2 covers columns whose cells are all empty.
  return grid[0]!.map((_cell, column) => {
    const longest = Math.max(2, ...grid.flatMap((row) => row[column]!.map(letters)))
    // The 16 makes room for the cell's padding and border. At size 14, ten letters give 98 + 16 =
    // 114, and from 21 letters on the limit of 220 applies, where the text wraps.
    return Math.min(Math.ceil(longest * size * 0.7) + 16, 220)
  })
}

function TableView({ grid, ...base }: Base & { grid: Grid }) {
  const styles = useHtmlViewStyle()
  const widths = widthsOf(grid, base.size)
  return (
    <ScrollView horizontal tabIndex={0} style={styles.scroller}>
      <View role="table" style={styles.table}>
        {grid.map((cells, row) => (
          <View key={row} role="row" style={styles.line}>
            {cells.map((lines, column) => (
              <View key={column} role="cell" style={[styles.cell, { width: widths[column] }]}>
                {lines.map((line, at) => (
                  <LineView key={at} line={line} isFirst={!at} {...base} />
                ))}
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

/** Draws the school's HTML with the app's own components, so nothing in it can run, and only its pictures load. */
export const HtmlView = memo(function HtmlView({ html, isEscaped, style, ...base }: Props) {
  // Parsing happens on each render, which `memo` avoids only while the props stay identical, so a
  // `style` object created inline defeats it. An undefined `isEscaped` falls back to the default
  // of `readHtml`, which is true.
  const blocks = blocksOf(readHtml(html, isEscaped))
  if (!blocks.length) return null
  return (
    <View style={style}>
      {blocks.map((block, at) =>
        Array.isArray(block) ? (
          <TableView key={at} grid={block} {...base} />
        ) : (
          <LineView key={at} line={block} isFirst={!at} {...base} />
        ),
      )}
    </View>
  )
})

/**
 * The table draws its top and left border and each cell its right and bottom one, so neighbouring
 * cells share a single line.
 */
const useHtmlViewStyle = makeStyle(({ colors }) => ({
  line: { flexDirection: 'row' },
  apart: { marginTop: 4 },
  marker: { minWidth: INDENT, paddingHorizontal: 4 },
  text: { flex: 1 },
  picture: { flex: 1, marginVertical: 4 },
  noPicture: { height: 120, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.brightGray },
  scroller: { flexGrow: 0, marginVertical: 6 },
  table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: colors.lightGray },
  cell: { padding: 6, borderRightWidth: 1, borderBottomWidth: 1, borderColor: colors.lightGray },
}))
