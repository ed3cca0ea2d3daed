import { useState } from 'react'
import { field } from '@/ui/forms/field'
import { RichTextEditorInput, type RichTextHandle } from './RichTextEditorInput'

/** Gives the rows of a notice's two editors. Await `settle` before a save, or the last keystrokes may be missing. */
export function useRichTexts(named: { type: string }) {
  const [title, setTitle] = useState<RichTextHandle | null>(null)
  const [description, setDescription] = useState<RichTextHandle | null>(null)

  return {
    rows: [
      field('title', RichTextEditorInput, {
        label: ['resources.attachment_title', named],
        placeholder: 'resources.enter_title',
        showAsterisk: true,
        handle: setTitle,
      }),
      field('description', RichTextEditorInput, {
        label: ['resources.attachment_description', named],
        placeholder: 'enter_desc',
        showAsterisk: true,
        minHeight: 130,
        handle: setDescription,
      }),
    ],
    settle: () => Promise.all([title?.settle(), description?.settle()]),
  }
}
