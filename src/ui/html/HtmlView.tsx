import { memo } from 'react'
import { Platform, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { COLORS, makeStyle, type FontWeight } from '@/base/theme'
import { openLink } from '@/device/links'
import { AppText } from '../controls/AppText'
import { readHtml, type Run } from './readHtml'

type Base = { size?: number; fontWeight?: FontWeight }
type Props = Base & { html: string | null | undefined; style?: StyleProp<ViewStyle> }

const isWeb = Platform.OS === 'web'
/** in text heights; a phone stands a view within a text on the baseline, a browser the view's own text */
const SHIFTS = isWeb ? { up: -0.35, down: 0.2 } : { up: -0.1, down: 0.45 }
const INDENT = 22
const DEEPEST = 4

function RunText({ run, size = 14, fontWeight }: Base & { run: Run }) {
  const { text, link, shift, bold, italic } = run
  const height = size * (run.scale ?? 1)
  const strokes = [(run.underline || link) && 'underline', run.struck && 'line-through'].filter(Boolean).join(' ')
  const drawn = (
    <AppText
      size={shift ? 0.7 * height : height}
      fontWeight={bold ? 'bold' : fontWeight}
      color={run.color ?? (link ? COLORS.linkcolor : COLORS.black)}
      style={[
        { textDecorationLine: (strokes || 'none') as TextStyle['textDecorationLine'] },
        italic && { fontStyle: 'italic' },
        // the app's font has no italics, and only a browser slants it by itself
        italic && !isWeb && { fontFamily: 'System', fontWeight: bold ? 'bold' : 'normal' },
      ]}
      {...(link && { role: 'link', onPress: () => void openLink(link) })}
    >
      {text}
    </AppText>
  )
  return shift ? <View style={{ transform: [{ translateY: SHIFTS[shift] * height }] }}>{drawn}</View> : drawn
}

/** A formatted text of the school's, drawn as the app's own texts: nothing in it can run or load. */
export const HtmlView = memo(function HtmlView({ html, style, ...base }: Props) {
  const look = useHtmlViewStyle()
  const lines = readHtml(html)
  if (!lines.length) return null
  return (
    <View style={style}>
      {lines.map(({ runs, align, depth, marker, opensParagraph }, i) => (
        <View
          key={i}
          style={[
            look.line,
            opensParagraph && i > 0 && look.apart,
            depth > 0 && { paddingLeft: INDENT * (Math.min(depth, DEEPEST) - (marker ? 1 : 0)) },
          ]}
        >
          {!!marker && (
            <AppText size={base.size} color={COLORS.black} style={look.marker}>
              {marker}
            </AppText>
          )}
          <AppText size={base.size} style={[look.text, { textAlign: align }]}>
            {runs.length ? runs.map((run, at) => <RunText key={at} run={run} {...base} />) : ' '}
          </AppText>
        </View>
      ))}
    </View>
  )
})

const useHtmlViewStyle = makeStyle(() => ({
  line: { flexDirection: 'row' },
  apart: { marginTop: 4 },
  marker: { minWidth: INDENT, paddingHorizontal: 4 },
  text: { flex: 1 },
}))
