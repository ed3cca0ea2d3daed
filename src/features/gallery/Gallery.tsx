/*
 * Shows the school's event albums to staff and to students, each from their own endpoint. One
 * reader turns both replies into rows of album pairs, so a single list and card serve both roles.
 * Filters, adding and deleting are for staff with the matching rights. Changes made here or on the
 * screens opened from here come back through `onRefresh`, which reloads the staff list.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useEffect } from 'react'
import {
  useDeleteEventGalleryMutation,
  useGetNewGalleryEventListMutation,
  useLazyGetStudentGalleryQuery,
  type AlbumMonths,
} from '@/api/endpoints/gallery'
import { textOf } from '@/api/errors'
import type { ServerReply } from '@/api/replies'
import type { FromNotification } from '@/base/notificationRoutes'
import { ROUTES } from '@/base/routes'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { useScope } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { AlbumLine } from './AlbumLine'
import { albumGroups, albumPairs, type AlbumCard } from './albums'
import { GALLERY_CHIPS, galleryQuery } from './galleryFilters'
import { useAddImages } from './useAddImages'

type Props = StaticScreenProps<{ metaData?: FromNotification } | undefined>

/**
 * The months are first made into groups and then into pairs, which is the row shape `AlbumLine`
 * expects. A reply without data gives no rows and skips both steps.
 */
const read = ({ data }: ServerReply<AlbumMonths>) => data && albumPairs(albumGroups(data))

export default function Gallery(_props: Props) {
  const { student_id, ...scope } = useScope()
  const { isStudent } = useAuthState()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  // Not being a student isn't enough: a user id must be there too, or neither the staff list nor
  // the staff actions are set up.
  const isStaff = !isStudent && !!scope.user_id
  const mayCreate = isStaff && can('eventGallery', 'has_create')
  const mayDelete = isStaff && can('eventGallery', 'has_delete')

  const filters = useFilters(GALLERY_CHIPS)
  const query = { ...scope, activity_log: 1 as const, ...galleryQuery(filters.values), isSilent: false }
  // Hooks can't be called conditionally, so both lists are set up on each render. The list that
  // doesn't apply is given no body.
  const staffs = useWholeList({ call: useGetNewGalleryEventListMutation(), body: isStaff ? query : undefined, read })
  const students = useWholeList({
    call: useLazyGetStudentGalleryQuery(),
    body: student_id ? { student_id } : undefined,
    read,
    keepsRows: true,
  })
  // Just a literal true makes the reload silent, so a call without an argument or with some other
  // value counts as a normal one.
  const onRefresh = (isSilent?: boolean) => staffs.reload({ isSilent: isSilent === true })

  // The school may tell staff why there are no albums.
  useEffect(() => {
    // A message is shown when the reply has no data. With albums present it is left unshown.
    const message = !staffs.reply?.data && textOf(staffs.reply?.message)
    if (message) showToaster(message, 'E')
  }, [staffs.reply])

  // An album without a file list counts as holding 0 images.
  const addImages = useAddImages({ countOf: ({ files }) => files?.length ?? 0, onStored: () => onRefresh(true) })
  const [deleteAlbum] = useAction(useDeleteEventGalleryMutation(), {
    confirm: 'sure-to-delete-event',
    ok: 'img_deleted',
    // The wrapper drops whatever `onDone` is called with, so the reload after a deletion isn't
    // silent.
    onDone: () => onRefresh(),
  })
  const remove = ({ eventId }: AlbumCard) => deleteAlbum({ id: eventId })

  function open(event: AlbumCard) {
    // An empty album has nothing to view, so a press on it starts adding images if the user may
    // create, and otherwise does nothing. The test is for exactly 0: an album whose file list is
    // absent is opened.
    if (event.files?.length === 0) return void (mayCreate && addImages(event))
    // The student screen gets no `onRefresh`, as students have no staff list to reload.
    if (isStudent) navigate(ROUTES.studentGalleryEvent, { event })
    else navigate(ROUTES.galleryEvent, { event, onRefresh })
  }

  // Refreshing the staff list is made silent here, while the student list is passed on unchanged.
  return (
    <ListScreen
      title="gallery"
      add={mayCreate && (() => navigate(ROUTES.addEventGallery, { onRefresh }))}
      filters={isStaff && filters}
      list={isStudent ? students : { ...staffs, refresh: () => staffs.refresh({ isSilent: true }) }}
      card={AlbumLine}
      on={{ open, addImages, remove, mayCreate, mayDelete }}
      empty="gallery_album"
      reloadsRights
    />
  )
}
