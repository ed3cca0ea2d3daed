import { useRef } from 'react'
import { useStoreNewGalleryImagesMutation } from '@/api/endpoints/gallery'
import { closeModal, openModal } from '@/base/dialogStack'
import type { Id } from '@/base/people'
import { MODALS } from '@/base/routes'
import { say, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { InfoView } from '@/ui/controls/InfoView'
import { useHandlers } from '@/ui/hooks/useHandlers'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { ALBUM_LIMIT, PICK_LIMIT, type AlbumCard } from './albums'
import { IMAGES_ONLY, uploadImageChunks } from './upload'

/** Gives the reason why `picked` pictures can't be added to an album that holds `held`, or undefined when they can. */
export function refusalOf(picked: number, held: number): Words | undefined {
  if (picked && picked + held > ALBUM_LIMIT)
    return ['validations.max_uploadable_img', { count: Math.max(0, ALBUM_LIMIT - held) }]
  return picked > PICK_LIMIT ? 'validations.at_a_time_20_images' : undefined
}

export const PickLimitNote = () => <InfoView type="info" message="validations.at_a_time_20_images" />

type Rules = {
  /** This gives the number of pictures in the album at the moment of "Apply". */
  countOf: (album: AlbumCard) => number
  /** This runs after an upload that has stored at least one picture. */
  onStored: () => void
}

/** Returns a handler that picks pictures and adds them to an album. Refused and failed picks are offered again. */
export function useAddImages(rules: Rules) {
  const { countOf, onStored } = useHandlers(rules)
  const place = usePlace()
  const [store] = useStoreNewGalleryImagesMutation()
  const kept = useRef<PickedFile[]>([])
  const isUploading = useRef(false)

  async function upload(eventId: Id, files: PickedFile[]) {
    isUploading.current = true
    const { failed } = await uploadImageChunks(files, (attachment) =>
      store({ attachment, ...place, eventId, isSilent: true }),
    )
    isUploading.current = false
    kept.current = failed
    if (failed.length < files.length) onStored()
    if (failed.length) showToaster(say('something_went_wrong'), 'E')
    else if (files.length) showToaster(say('img_uploaded'), 'S')
  }

  return function openFilePickerModal(album: AlbumCard) {
    if (isUploading.current) return
    const close = (wait: number) => setTimeout(() => closeModal(MODALS.filePickerModal), wait)
    // The dialog lingers after "Apply", and a quick upload may end before a second press.
    let isSent = false

    openModal(MODALS.filePickerModal, {
      title: 'form_labels.select-images-to-upload',
      files: kept.current,
      documentOptions: IMAGES_ONLY,
      renderView: () => <PickLimitNote />,
      onClose: () => void close(0),
      onSelect(files) {
        if (isSent) return
        kept.current = files
        const refusal = refusalOf(files.length, countOf(album))
        if (refusal) return showToaster(say(refusal), 'E')
        isSent = true
        close(300)
        void upload(album.eventId, files)
      },
    })
  }
}
