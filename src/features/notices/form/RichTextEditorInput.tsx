/*
 * Shows the rich text editor as a form field, with a label, an error and a toolbar around it.
 * Text, focus, caret and active formats come up from the editor through callbacks, while toolbar
 * actions and `ping` go down through its handle. `settle` sends a ping and waits for the pong, so
 * a form must await it before it reads its values. The caret's place and the top of the keyboard
 * together decide how the page scrolls.
 */
import { use, useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react'
import { View } from 'react-native'
import type { IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, FONTS, makeStyle } from '@/base/theme'
import { useKeyboardTop } from '@/device/KeyboardScroll'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { FieldFrame, type FieldProps } from '@/ui/controls/FieldFrame'
import { pressedState, Touch } from '@/ui/controls/Touch'
import { pickColor } from '@/ui/dialogs/questions'
import { Reveal } from '@/ui/forms/FormPage'
import Editor, { type Action, type EditorHandle } from './Editor'

/** `settle` resolves once every keystroke so far has reached the form. */
export type RichTextHandle = { settle: () => Promise<void> }

type Props = FieldProps & {
  /** The editor follows this value only until the user types. Remount the input to replace its content. */
  value?: string | null
  placeholder?: Words
  onChangeText?: (html: string) => void
  disabled?: boolean
  minHeight?: number
  handle?: Ref<RichTextHandle>
}

const MARKS = ['undo', 'redo', 'bold', 'italic', 'underline', 'strike', 'superscript', 'subscript'] as const
/**
 * The order here is the order on screen. Except for headings, which show their level, the action
 * also names the label, and for most tools the icon.
 */
const TOOLS: { action: Action; icon?: IconName; level?: number }[] = [
  ...[...MARKS, 'alignLeft' as const, 'alignCenter' as const, 'alignRight' as const].map((action) => ({
    action,
    icon: action,
  })),
  { action: 'color', icon: 'highlighter' },
  ...[1, 2, 3, 4, 5, 6].map((level) => ({ action: 'heading' as const, level })),
  { action: 'removeFormat', icon: 'removeFormat' },
]

/** A web view that is still starting answers nothing, and has no keystroke to wait for. */
const LONGEST_WAIT = 2000

// In a browser a press on the toolbar would take the focus, and with it the keyboard, from the editor.
const KEEPS_FOCUS = { onMouseDown: (event: Event) => event.preventDefault() }

export function RichTextEditorInput(props: Props) {
  const {
    label,
    showAsterisk,
    error,
    value,
    placeholder,
    onChangeText,
    disabled,
    minHeight = 45,
    handle,
    style,
  } = props
  const styles = useRichTextInputStyle()
  const say = useSay()
  const editor = useRef<EditorHandle>(null)
  // Holds one resolver for each `settle` call still waiting. A pong empties the list and resolves
  // them all, and a further pong finds nothing to do.
  const waiting = useRef<(() => void)[]>([])
  const [isFocused, setFocused] = useState(false)
  const [active, setActive] = useState<string[]>([])

  // The page scrolls by itself only for the phone's own inputs, not for a web view.
  const reveal = use(Reveal)
  const frame = useRef<View>(null)
  // A ref and not state, since a caret move needs no render and `followCaret` reads the new place
  // at once.
  const caret = useRef({ top: 0, bottom: 0 })
  const limit = useKeyboardTop()
  // The caret's heights count from the top of the editor, so `reveal` also needs the frame to find
  // them on the page.
  const followCaret = () => frame.current && reveal(frame.current, { ...caret.current, limit })
  // As an effect event this sees the current focus without making it a dependency, so the effect
  // runs when the keyboard's top changes and not on each focus.
  const onKeyboard = useEffectEvent(() => isFocused && followCaret())
  useEffect(() => void onKeyboard(), [limit])

  useImperativeHandle(
    handle,
    () => ({
      // Never rejects: it resolves at once without a `ping`, on the pong, or after `LONGEST_WAIT`
      // at the latest.
      settle: () =>
        new Promise((resolve) => {
          if (!editor.current?.ping) return resolve()
          const timer = setTimeout(resolve, LONGEST_WAIT)
          // Must be in the list before the ping goes out, as the pong may come back at once. After
          // a timeout the resolver stays until the next pong, where a second `resolve` has no
          // effect.
          waiting.current.push(() => resolve(clearTimeout(timer)))
          editor.current.ping()
        }),
    }),
    [],
  )

  async function run(action: Action, level?: number) {
    // `null` marks a tool without a detail, such as bold, and still runs. Only undefined, from a
    // colour question without an answer, stops the action.
    const detail = action === 'color' ? await pickColor('#000000') : (level ?? null)
    // `run` is absent until the web view has started, and a press before that does nothing.
    if (detail !== undefined) editor.current?.run?.(action, detail)
  }

  // Disabled wins over focused.
  const background = disabled ? COLORS.disableInput : isFocused ? COLORS.inputFocusedBg : COLORS.inputBg
  return (
    <View style={[styles.input, style]}>
      <FieldFrame
        label={label ?? null}
        showAsterisk={showAsterisk}
        error={error}
        focused={isFocused}
        style={styles.frame}
      >
        {() => (
          <View ref={frame} style={[styles.editor, { backgroundColor: background }]}>
            <Editor
              ref={editor}
              // The editor is as high as its text, so a drag in it scrolls the page.
              dom={{
                matchContents: true,
                scrollEnabled: false,
                nestedScrollEnabled: false,
                containerStyle: { width: '100%', minHeight },
              }}
              html={value ?? ''}
              label={say(label ?? placeholder ?? { text: '' })}
              placeholder={placeholder ? say(placeholder) : ''}
              disabled={!!disabled}
              look={{ minHeight, color: COLORS.black, placeholderColor: COLORS.text, font: FONTS.regular }}
              onChange={(html) => onChangeText?.(html)}
              onFocusChange={setFocused}
              onCaretMove={(top, bottom) => {
                // Stored first because `followCaret` reads it, and kept for the next time the
                // keyboard moves.
                caret.current = { top, bottom }
                followCaret()
              }}
              onActiveChange={setActive}
              onPong={() => waiting.current.splice(0).forEach((resolve) => resolve())}
            />
          </View>
        )}
      </FieldFrame>
      <View role="toolbar" style={styles.toolbar} {...KEEPS_FOCUS}>
        {TOOLS.map(({ action, icon, level }) => {
          // Has to match the names that the editor reports, such as `bold` or `heading2`. It never
          // reports `color` or `removeFormat`, so these two don't light up.
          const key = `${action}${level ?? ''}`
          const color = active.includes(key) ? COLORS.primary : COLORS.black
          return (
            <Touch
              key={key}
              aria-label={say([`editor.${action}`, { level }])}
              {...pressedState(active.includes(key))}
              disabled={disabled}
              style={[styles.tool, active.includes(key) && styles.active]}
              onPress={() => run(action, level)}
            >
              {icon ? (
                <AppIcon name={icon} size={15} color={color} />
              ) : (
                <AppText fontWeight="bold" color={color}>{`H${level}`}</AppText>
              )}
            </Touch>
          )
        })}
      </View>
    </View>
  )
}

/**
 * At a width of 10% ten tools fit in a row, so the 19 tools wrap into rows of ten and nine.
 */
const useRichTextInputStyle = makeStyle(({ colors }) => ({
  input: { gap: 8, marginBottom: 16 },
  frame: { minHeight: 0, paddingBottom: 0 },
  editor: { marginTop: 4, borderRadius: 8, overflow: 'hidden' },
  toolbar: { flexDirection: 'row', flexWrap: 'wrap', borderRadius: 8, backgroundColor: colors.antiFlashWhite },
  tool: { width: '10%', height: 38, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  active: { backgroundColor: colors.inputFocusedBg },
}))
