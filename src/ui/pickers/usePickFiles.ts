/*
 * Both sources, documents and camera, answer with a list of `PickedFile`, and a refusal or failure
 * gives an empty list after its toast. The press handler therefore needs one check before it calls
 * `onSelect`, which gets the new rows only and has to merge them into `files` itself.
 */
import { startLoader, stopLoader } from '@/base/loader'
import { CHOOSE_UPLOAD_OPTION } from '@/base/tables'
import { i18n } from '@/base/texts/i18n'
import { say, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { requestCameraPermission, takePhoto } from '@/device/photos'
import { chooseDocuments, type DocumentOptions } from '@/device/documents'
import { pickOne } from '../dialogs/questions'
import { useOneAtATime } from '../hooks/useAction'
import { describeDocument, photoName, readDocument, readPhoto, type PickedFile } from './pickedFiles'

const CAMERA = 2
const ANY_DOCUMENTS: DocumentOptions = { accept: ['all'], allowMultiSelection: true }

function refuse(message: string): PickedFile[] {
  showToaster(message, 'E')
  return []
}

/** Shows the system's error message with its file paths removed. */
function tellFailure(failure: unknown) {
  // A run of non-space characters with two slashes goes, with the spaces before it: "Cannot open
  // /data/user/a.jpg now" becomes "Cannot open now". If nothing is left, the general text is
  // shown.
  const message = (failure as Error | undefined)?.message?.replace(/\s*\S*\/\S*\/\S*/g, '').trim()
  return refuse(message || i18n.t('something_went_wrong'))
}

async function fromDocuments(options: DocumentOptions) {
  const documents = await chooseDocuments(options)
  if (!documents.length || options.withoutContent) return documents.map(describeDocument)
  startLoader()
  try {
    const rows: PickedFile[] = []
    // Reading one after another keeps the chosen order. A single failed read discards the rows
    // already read.
    for (const document of documents) rows.push(await readDocument(document))
    setTimeout(stopLoader, 1000)
    return rows
  } catch {
    stopLoader()
    return refuse(i18n.t('something_went_wrong'))
  }
}

async function fromCamera(files: PickedFile[], { withoutContent }: DocumentOptions) {
  if (!(await requestCameraPermission())) return refuse(i18n.t('pls_allow_camera_permission'))
  const photo = await takePhoto()
  if (!photo) return []
  const row = await readPhoto(photo, photoName(files))
  // The photo is read in either case, because its size is worked out from the content.
  return [withoutContent ? { ...row, base64: undefined } : row]
}

type Rules = {
  files: PickedFile[]
  onSelect: (rows: PickedFile[]) => void
  /** With "custom" the camera is offered too. */
  mode?: 'default' | 'custom'
  documentOptions?: DocumentOptions
  disabled?: boolean
  disabledMessage?: Words
}

/** Returns a press handler that picks documents or takes a photo, and shows its own error toasts. */
export function usePickFiles(rules: Rules) {
  const { files, onSelect, mode, documentOptions = ANY_DOCUMENTS, disabled, disabledMessage = { text: '-' } } = rules
  const [pick] = useOneAtATime(async () => {
    if (disabled) return showToaster(say(disabledMessage), 'E')
    // `false` means that no question was asked and leads to the documents, while `undefined` from
    // the question ends the press.
    const source = mode === 'custom' && (await pickOne({ title: 'choose_upload_option', items: CHOOSE_UPLOAD_OPTION }))
    if (source === undefined) return
    const picking =
      source && source.value === CAMERA ? fromCamera(files, documentOptions) : fromDocuments(documentOptions)
    const rows = await picking.catch(tellFailure)
    if (rows.length) onSelect(rows)
  })
  return pick
}
