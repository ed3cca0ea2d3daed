import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useEffect, useMemo } from 'react'
import {
  useDeleteEventGalleryMutation,
  useGetNewGalleryEventListMutation,
  useLazyGetStudentGalleryQuery,
} from '@/api/endpoints/gallery'
import { textOf } from '@/api/errors'
import { useLoad } from '@/api/useLoad'
import type { FromNotification } from '@/base/notificationRoutes'
import { ROUTES } from '@/base/routes'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { useScope } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { useKept } from '@/ui/hooks/useKept'
import { byId, type List } from '@/ui/lists/list'
import { ListScreen } from '@/ui/lists/ListScreen'
import { AlbumLine } from './AlbumLine'
import { albumGroups, albumPairs, type AlbumCard, type AlbumPair } from './albums'
import { GALLERY_CHIPS, galleryQuery } from './galleryFilters'
import { useAddImages } from './useAddImages'

type Props = StaticScreenProps<{ metaData?: FromNotification } | undefined>

export default function Gallery(_props: Props) {
  const { student_id, ...scope } = useScope()
  const { isStudent } = useAuthState()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const isStaff = !isStudent && !!scope.user_id
  const mayCreate = isStaff && can('eventGallery', 'has_create')
  const mayDelete = isStaff && can('eventGallery', 'has_delete')

  const filters = useFilters(GALLERY_CHIPS)
  const query = { ...scope, activity_log: 1 as const, ...galleryQuery(filters.values), isSilent: false }
  const staffs = useLoad(useGetNewGalleryEventListMutation(), isStaff ? query : undefined)
  const students = useLoad(useLazyGetStudentGalleryQuery(), student_id ? { student_id } : undefined)
  const load = isStudent ? students : staffs
  const onRefresh = (isSilent?: boolean) => staffs.reload({ isSilent: isSilent === true })

  // A reply without albums leaves a student's gallery as it was. For staff it empties the gallery and shows a toast.
  const kept = useKept(students.data?.data, student_id)
  const months = isStudent ? kept : staffs.data?.data
  useEffect(() => {
    const message = !staffs.data?.data && textOf(staffs.data?.message)
    if (message) showToaster(message, 'E')
  }, [staffs.data])

  const rows = useMemo(() => albumPairs(albumGroups(months ?? {})), [months])
  const list: List<AlbumPair> = {
    rows,
    status: load.isLoading || load.isReloading ? 'loading' : load.failed ? 'failed' : 'ready',
    refreshing: load.isReloading && rows.length > 0,
    reload: () => (isStudent ? students.reload() : onRefresh(true)),
    more: () => load.failed && load.reload(),
    patch: () => {},
    idOf: byId,
    resultOf: JSON.stringify(query),
  }

  const addImages = useAddImages({ countOf: ({ files }) => files?.length ?? 0, onStored: () => onRefresh(true) })
  const [deleteAlbum] = useAction(useDeleteEventGalleryMutation(), {
    confirm: 'sure-to-delete-event',
    ok: 'img_deleted',
    then: () => onRefresh(),
  })
  const remove = ({ eventId }: AlbumCard) => deleteAlbum({ id: eventId })

  function open(event: AlbumCard) {
    if (event.files?.length === 0) return void (mayCreate && addImages(event))
    if (isStudent) navigate(ROUTES.studentGalleryEvent, { event })
    else navigate(ROUTES.galleryEvent, { event, onRefresh })
  }

  return (
    <ListScreen
      title="gallery"
      add={mayCreate && (() => navigate(ROUTES.addEventGallery, { onRefresh }))}
      filters={isStaff && filters}
      list={list}
      card={AlbumLine}
      on={{ open, addImages, remove, mayCreate, mayDelete }}
      empty="gallery_album"
      reloadsRights
    />
  )
}
