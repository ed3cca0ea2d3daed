/*
 * Loads an album's pictures and gives a screen the list, its title and a handler that opens the
 * viewer.
 */
import { useLazyViewGalleryEventQuery } from '@/api/endpoints/gallery'
import { capitalised } from '@/base/format'
import { viewImages } from '@/ui/dialogs/questions'
import { useWholeList } from '@/ui/lists/useWholeList'
import type { AlbumCard } from './albums'

export function useAlbum({ eventId, eventname }: AlbumCard) {
  const list = useWholeList({
    call: useLazyViewGalleryEventQuery(),
    body: { id: eventId },
    // A reply without pictures gives undefined here, and `keepsRows` then leaves the shown ones in
    // place.
    read: (reply) => reply.data?.event_files,
    keepsRows: true,
  })
  // The addresses keep the order of the rows, so a tile's index also finds its picture in the
  // viewer.
  const addresses = list.rows.map(({ attachment_url }) => attachment_url)
  const view = (index: number) => viewImages(addresses, index, { back: false })
  return { list, view, title: { text: capitalised(eventname) } }
}
