'use dom'

import { Subscript } from '@tiptap/extension-subscript'
import { Superscript } from '@tiptap/extension-superscript'
import { TextAlign } from '@tiptap/extension-text-align'
import { TextStyleKit } from '@tiptap/extension-text-style'
import { EditorContent, useEditor, useEditorState, type ChainedCommands, type Editor as Core } from '@tiptap/react'
import { StarterKit } from '@tiptap/starter-kit'
import { useDOMImperativeHandle, type DOMImperativeFactory, type DOMProps } from 'expo/dom'
import { useEffect, useEffectEvent, useRef, useState, type Ref } from 'react'
import { KEPT_MARKUP, LINK, modernised } from './keptMarkup'

const EXTENSIONS = [
  StarterKit.configure({
    // This extension would add a paragraph at the first tap, and so change a text that nobody has edited.
    trailingNode: false,
    link: { openOnClick: false, autolink: false, isAllowedUri: (url) => LINK.test(url) },
  }),
  TextAlign.configure({ types: ['heading', 'paragraph'] }),
  TextStyleKit,
  Subscript.extend({ excludes: 'superscript' }),
  Superscript.extend({ excludes: 'subscript' }),
  ...KEPT_MARKUP,
]

const COMMANDS = {
  undo: (chain) => chain.undo(),
  redo: (chain) => chain.redo(),
  bold: (chain) => chain.toggleBold(),
  italic: (chain) => chain.toggleItalic(),
  underline: (chain) => chain.toggleUnderline(),
  strike: (chain) => chain.toggleStrike(),
  superscript: (chain) => chain.toggleSuperscript(),
  subscript: (chain) => chain.toggleSubscript(),
  alignLeft: (chain) => chain.setTextAlign('left'),
  alignCenter: (chain) => chain.setTextAlign('center'),
  alignRight: (chain) => chain.setTextAlign('right'),
  color: (chain, color) => chain.setColor(color as string),
  heading: (chain, level) => chain.toggleHeading({ level: level as 1 }),
  removeFormat: (chain) => chain.unsetAllMarks().unsetTextAlign().setParagraph(),
} satisfies Record<string, (chain: ChainedCommands, detail: unknown) => ChainedCommands>

export type Action = keyof typeof COMMANDS

/** On a phone both functions are absent until the web view has started. */
export type EditorHandle = { run?: (action: Action, detail: string | number | null) => void; ping?: () => void }

const activeIn = (editor: Core) => [
  ...['bold', 'italic', 'underline', 'strike', 'superscript', 'subscript'].filter((mark) => editor.isActive(mark)),
  ...['Left', 'Center', 'Right']
    .filter((side) => editor.isActive({ textAlign: side.toLowerCase() }))
    .map((side) => `align${side}`),
  ...(editor.isActive('heading') ? [`heading${editor.getAttributes('heading').level}`] : []),
]

const CSS = `
.rich-text { position: relative; contain: paint; width: 100%; font-size: 16px; line-height: 1.5 }
.rich-text .tiptap { box-sizing: border-box; padding: 12px; outline: none; overflow-wrap: anywhere }
.rich-text .tiptap :is(p, h1, h2, h3, h4, h5, h6, ul, ol) { margin: 0 }
.rich-text .tiptap img { max-width: 100%; height: auto }
.rich-text .tiptap > table { display: block; width: auto; max-width: 100%; border: 0; overflow: auto }
.rich-text .tiptap > table * { pointer-events: none }
.rich-text .tiptap > table :is(td, th) { border: 1px solid #ccc; padding: 4px 8px }
.rich-text .hint { position: absolute; top: 12px; left: 12px; pointer-events: none }`

type Props = {
  ref: Ref<EditorHandle>
  dom?: DOMProps
  html: string
  label: string
  placeholder: string
  disabled: boolean
  look: { minHeight: number; color: string; placeholderColor: string; font: string }
  onChange: (html: string) => void
  onFocusChange: (isFocused: boolean) => void
  /** Tells between which heights of the editor the caret stands, since the page around it can't see this. */
  onCaretMove: (top: number, bottom: number) => void
  onActiveChange: (active: string[]) => void
  /** This answers `ping`. Messages keep their order, so every earlier change has arrived by then. */
  onPong: () => void
}

/** On a phone this runs in a web view of its own, and its props and calls cross a bridge. */
export default function Editor({ ref, html, label, placeholder, disabled, look, ...on }: Props) {
  const [content] = useState(() => modernised(html))
  // `given` is the text as it came, and `read` is what the schema made of it.
  const start = useRef<{ given: string; read: string }>(undefined)
  const isEdited = useRef(false)

  function tellCaret({ view, state }: Core) {
    const start = view.dom.getBoundingClientRect().top
    const { top, bottom } = view.coordsAtPos(state.selection.head)
    on.onCaretMove(top - start, bottom - start)
  }

  const editor = useEditor({
    extensions: EXTENSIONS,
    content,
    editable: !disabled,
    enableInputRules: false,
    enablePasteRules: false,
    editorProps: {
      attributes: {
        role: 'textbox',
        'aria-multiline': 'true',
        'aria-label': label,
        style: `min-height: ${look.minHeight}px`,
      },
    },
    onFocus: ({ editor }) => {
      on.onFocusChange(true)
      tellCaret(editor)
    },
    onSelectionUpdate: ({ editor }) => tellCaret(editor),
    onBlur: () => on.onFocusChange(false),
    onUpdate({ editor }) {
      isEdited.current = true
      const now = editor.getHTML()
      if (now === start.current?.read) on.onChange(start.current.given)
      else on.onChange(editor.getText().trim() || /<(table|img)\b/.test(now) ? now : '')
    },
  })

  // A web view that the system has restarted gets the first props again, and only then the current text.
  useEffect(() => {
    if (isEdited.current) return
    if (start.current && start.current.given !== html)
      editor.commands.setContent(modernised(html), { emitUpdate: false })
    start.current = { given: html, read: editor.getHTML() }
  }, [editor, html])

  const { active, isEmpty } = useEditorState({
    editor,
    selector: ({ editor }) => ({ active: activeIn(editor).join(), isEmpty: editor.isEmpty }),
  })
  const tellActive = useEffectEvent(() => on.onActiveChange(active.split(',')))
  useEffect(() => void tellActive(), [active])

  useDOMImperativeHandle(
    ref as Ref<DOMImperativeFactory>,
    () => ({
      run: (action, detail) => void COMMANDS[action as Action](editor.chain().focus(), detail).run(),
      ping: () => void on.onPong(),
    }),
    [editor],
  )

  return (
    <div className="rich-text" style={{ color: look.color, fontFamily: `${look.font}, sans-serif` }}>
      <style>{CSS}</style>
      {isEmpty && (
        <div className="hint" style={{ color: look.placeholderColor }}>
          {placeholder}
        </div>
      )}
      <EditorContent editor={editor} />
    </div>
  )
}
