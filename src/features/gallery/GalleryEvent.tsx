/*
 * Shows the images of one album and lets staff add, delete, reorder, select and hide them,
 * depending on their rights. `useAlbum` loads the images, and the tiles get their handlers through
 * the list's `on` prop. Adding and deleting reload both this album and the opener's list, so the
 * two stay in step. The selection is kept as ids and is compared with the loaded images on each
 * render.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import {
  useDeleteEventImagesMutation,
  useEventVisibilityChangeMutation,
  type AlbumImage,
} from '@/api/endpoints/gallery'
import { toggledId } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { addAction, deleteAction } from '@/ui/cards/actions'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { SLIDER, type AlbumCard } from './albums'
import { ImageTile } from './ImageTile'
import { useAddImages } from './useAddImages'
import { useAlbum } from './useAlbum'

type Props = StaticScreenProps<{ event: AlbumCard; onRefresh?: (isSilent?: boolean) => void }>

export default function GalleryEvent({ route }: Props) {
  const { event, onRefresh } = route.params
  const styles = useGalleryEventStyle()
  const say = useSay()
  // The scope and the activity flag go along with a visibility change and with deleting a
  // selection.
  const logged = { ...usePlace(), activity_log: 1 as const }
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const mayDelete = can('eventGallery', 'has_delete')

  const { list, view, title } = useAlbum(event)
  const { rows: images, reload: getEventDetails } = list
  const ids = images.map(({ id }) => id)
  const [chosen, setChosen] = useState<Id[]>([])
  // Ids that are no longer loaded drop out without a separate cleanup. With 3, 5 and 8 chosen and
  // 3, 8 and 9 loaded, the selection is 3 and 8.
  const selection = chosen.filter((id) => ids.includes(id))
  // Without the length check an empty album would count as fully selected, since 0 equals 0.
  const isAllSelected = ids.length > 0 && selection.length === ids.length

  // `onRefresh` is optional, so the screen also works when its opener has no list to reload.
  function refresh(isSilent?: boolean) {
    getEventDetails()
    onRefresh?.(isSilent)
  }

  const addImages = useAddImages({
    // Until the details arrive, the count comes from the file list of the opened event. After a
    // reply the loaded images count, even if there are none, so an emptied album isn't judged by
    // its old files.
    countOf: () => (list.reply || images.length ? images.length : (event.files?.length ?? 0)),
    onStored: () => refresh(true),
  })
  // Both delete actions share this one mutation and differ in their question to the user.
  const deletion = useDeleteEventImagesMutation()
  const deleted = { ok: 'img_deleted', onDone: () => refresh() } as const
  const [deleteOne] = useAction(deletion, { ...deleted, confirm: 'sure_to_delete_image' })
  const [deleteMany] = useAction(deletion, { ...deleted, confirm: 'sure-to-delete-selected-images' })
  // Visibility changes reload just this album and leave the opener's list alone.
  const [changeVisibility] = useAction(useEventVisibilityChangeMutation(), {
    ok: 'inquiry.visibility_updated_suceess',
    onDone: getEventDetails,
  })

  const toggle = ({ id }: AlbumImage) => setChosen((old) => toggledId(old, id))
  // The event id is taken from the image itself, and the single id is wrapped in a list because
  // the endpoint takes several.
  const flip = ({ id, event_id }: AlbumImage) => changeVisibility({ ...logged, event_id, image_id: [id] })
  const remove = ({ id }: AlbumImage) => deleteOne({ images_id: [id] })
  // The reorder screen starts from the images loaded so far and gets the reload function, so this
  // album can be brought up to date from there.
  const reorder = () => navigate(ROUTES.dragGalleryImage, { event, images, getEventDetails })

  async function onDeleteSelectedImages() {
    // The check comes before the confirmation, so the user isn't asked about deleting nothing.
    if (!selection.length) return showToaster(say('pls_select_atleast_one_image'), 'E')
    // The selection is cleared when the deletion reports success. After a refusal or a failure it
    // stays, and the user can try again without choosing the images anew.
    if (await deleteMany({ ...logged, images_id: selection })) setChosen([])
  }

  // Each button depends on its own right, and a missing right puts false in its place. The
  // select-all control follows the delete right, because the selection is used for deleting.
  return (
    <ListScreen
      title={title}
      buttons={[
        can('eventGallery', 'has_update') && { icon: 'allArrows', label: 'change_order', onPress: reorder },
        can('eventGallery', 'has_create') && addAction(() => addImages(event)),
        mayDelete && deleteAction(onDeleteSelectedImages),
      ]}
      filters={
        mayDelete && (
          <Touch style={styles.all} onPress={() => setChosen(isAllSelected ? [] : ids)}>
            <AppText fontWeight="medium" color={COLORS.primary}>
              {say(isAllSelected ? 'unselect_all' : 'select_all')}
            </AppText>
          </Touch>
        )
      }
      list={list}
      card={ImageTile}
      on={{ selection, isSlider: event.eventname === SLIDER, view, toggle, flip, remove }}
      columns={2}
      rowStyle={styles.cell}
      empty="images"
    />
  )
}

const useGalleryEventStyle = makeStyle(({ colors }) => ({
  all: {
    height: 38,
    alignSelf: 'flex-end',
    justifyContent: 'center',
    marginTop: 8,
    marginRight: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.primary,
  },
  cell: { padding: 8 },
}))
