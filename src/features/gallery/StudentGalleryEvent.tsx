/*
 * Shows an album to students as a grid of pictures that can be opened but not changed. The album
 * arrives as a route parameter, `useAlbum` loads its pictures, and `ListScreen` passes `view` on
 * to each `Square`.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import type { AlbumImage } from '@/api/endpoints/gallery'
import { useSay } from '@/base/texts/words'
import { useFrame } from '@/base/theme'
import { Touch } from '@/ui/controls/Touch'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import type { AlbumCard } from './albums'
import { GalleryImage } from './GalleryImage'
import { useAlbum } from './useAlbum'

const COLUMNS = 3
/**
 * Kept outside the component so that each render passes the same object.
 */
const NO_GAPS = {}

export default function StudentGalleryEvent({ route }: StaticScreenProps<{ event: AlbumCard }>) {
  const { list, view, title } = useAlbum(route.params.event)
  return (
    <ListScreen
      title={title}
      list={list}
      card={Square}
      on={{ view }}
      columns={COLUMNS}
      rowStyle={NO_GAPS}
      empty="images"
    />
  )
}

/**
 * The height is a third of the frame's width, so a frame of 390 gives tiles 130 high.
 */
function Square({ row, index, view }: CardProps<AlbumImage, { view: (index: number) => void }>) {
  const say = useSay()
  const { width } = useFrame()
  return (
    <Touch aria-label={say(['image_number', { number: index + 1 }])} opacity={0.8} onPress={() => view(index)}>
      <GalleryImage imageUrl={row.attachment_url} width="100%" height={width / COLUMNS} />
    </Touch>
  )
}
