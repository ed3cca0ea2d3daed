/*
 * Turns a press on a student's photo into viewing it or replacing it, depending on rights and on
 * the option picked. Each early return ends the press without an upload, and then `onAnswer` is
 * not called.
 */
import { useUploadProfilePictureMutation } from '@/api/endpoints/students'
import { megabytes } from '@/base/format'
import type { Id } from '@/base/people'
import { CHOOSE_IMAGE_UPLOAD_OPTION } from '@/base/tables'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { readForUpload } from '@/device/content'
import { useAccess } from '@/session/rights/useAccess'
import { pickOne, viewImages } from '@/ui/dialogs/questions'
import { useAction } from '@/ui/hooks/useAction'
import { asDataText, choosePhoto } from '@/ui/pickers/photos'

/**
 * Picks from this source are checked for size and sent as a file.
 */
const LIBRARY = 1
/**
 * This option uploads nothing, so it is offered only when there is a `url`.
 */
const VIEW = 3

/** Handles a press on a student's photo. `onAnswer` runs after each upload, whether it succeeded or not. */
export function useStudentPhoto(onAnswer: (isSaved: boolean) => void) {
  const { can } = useAccess()
  const [upload] = useAction(useUploadProfilePictureMutation())

  return async function changeProfileImage(student_id: Id, url?: string | null): Promise<void> {
    // Without the edit right a press can only view, and does nothing when there is no picture.
    if (!can('manageStudents', 'has_edit')) return url ? viewImages([url]) : undefined
    const items = CHOOSE_IMAGE_UPLOAD_OPTION.filter(({ value }) => url || value !== VIEW)
    const source = (await pickOne({ title: 'choose_upload_option', items }))?.value
    if (!source) return
    if (source === VIEW) return viewImages([url])

    // The random part is 0 to 899999, so the name always ends in six digits: 0.5 gives
    // `IMG_550000`.
    const photo = await choosePhoto(source, `IMG_${100000 + Math.floor(Math.random() * 900000)}`)
    if (!photo) return
    // Uploading needs `has_update`, a separate right from the `has_edit` that opened the options.
    if (!can('manageStudents', 'has_update')) return showToaster(say('you_dont_have_permission'), 'E')
    const isFile = source === LIBRARY
    // Exactly 2 megabytes still passes.
    if (isFile && megabytes(photo.size) > 2) return showToaster(say('stud.file_size_less_mb'), 'E')

    const image = isFile ? { ...photo, file: await readForUpload(photo.uri) } : asDataText(photo)
    onAnswer(
      !!(await upload({ image, image_for: 'student', image_type: isFile ? 'upload_file' : 'webcam', student_id })),
    )
  }
}
