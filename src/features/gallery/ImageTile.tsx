/*
 * Draws one album picture as a list card, with a bar of controls that depends on the user's
 * rights. `ImageTile` reduces the shared selection to a yes or no for its own row, and the
 * memoised `Tile` draws from that. A press on the picture reports its index, whereas the checkbox,
 * the eye and the delete action hand the whole row to the list's handlers. Only the download is
 * carried out from here.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { AlbumImage } from '@/api/endpoints/gallery'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction } from '@/ui/cards/actions'
import { IconRow } from '@/ui/cards/IconRow'
import { CheckBox } from '@/ui/controls/CheckBox'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import { downloadImage } from './downloadImage'
import { GalleryImage } from './GalleryImage'

/**
 * `view` takes a position because the viewer opens the whole album at that picture. The other
 * handlers need the image itself.
 */
type On = Record<'toggle' | 'flip' | 'remove', (image: AlbumImage) => void> & {
  view: (index: number) => void
  isSlider: boolean
}

/** A tick renders only its own tile again. */
export const ImageTile = ({ selection, ...tile }: CardProps<AlbumImage, On & { selection: Id[] }>) => (
  <Tile {...tile} isSelected={selection.includes(tile.row.id)} />
)

/**
 * `memo` compares the props shallowly, so the row and the handlers must keep their identity
 * between renders. A new arrow function for `toggle` on each render would draw all tiles again at
 * every tick.
 */
const Tile = memo(function Tile(props: CardProps<AlbumImage, On & { isSelected: boolean }>) {
  const { row, index, isSelected, isSlider, view, toggle, flip, remove } = props
  const styles = useImageTileStyle()
  const say = useSay()
  const { can } = useAccess()
  const mayDelete = can('eventGallery', 'has_delete')
  const mayUpdate = can('eventGallery', 'has_update')
  // The index starts at 0, so the first tile is announced as image 1.
  const name = say(['image_number', { number: index + 1 }])
  // The icon shows the present state and the label names what a press does, so a visible picture
  // has the open eye and "hide_image".
  const visibility = isSet(row.is_visible)
    ? ({ icon: 'showEye', label: 'hide_image' } as const)
    : ({ icon: 'hideEye', label: 'show_image', color: COLORS.muted } as const)

  return (
    <View role="group" aria-label={name} style={styles.tile}>
      <Touch aria-label={name} opacity={0.8} onPress={() => view(index)}>
        <GalleryImage imageUrl={row.attachment_url} width="100%" height={140} />
      </Touch>
      {(mayUpdate || mayDelete) && (
        <View style={styles.bar}>
          {mayDelete && (
            <Touch
              role="checkbox"
              aria-label={say('select_image')}
              aria-checked={isSelected}
              style={styles.box}
              onPress={() => toggle(row)}
            >
              <CheckBox on={isSelected} />
            </Touch>
          )}
          <IconRow
            actions={[
              mayUpdate && isSlider && { ...visibility, onPress: () => flip(row) },
              mayDelete && deleteAction(() => remove(row)),
              can('eventGallery', 'has_download') && {
                icon: 'downloadSolidIcon',
                label: 'download',
                color: COLORS.green,
                // The promise needs no handling here, since `downloadImage` turns a failed fetch
                // into a toast and ignores a second press while the same address is loading.
                onPress: () => downloadImage(row.attachment_url),
              },
            ]}
          />
        </View>
      )}
    </View>
  )
})

const useImageTileStyle = makeStyle(({ colors }) => ({
  tile: { borderRadius: 12, overflow: 'hidden', backgroundColor: colors.white, ...SHADOW.shadow1 },
  bar: { flexDirection: 'row', justifyContent: 'flex-end' },
  box: { width: 40, height: 40, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
}))
