import type { Id } from '@/base/people'
import type { BranchYearScope, ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

export type GalleryAlbum = {
  id: Id
  eventName: string
  event_date?: string | null
  event_files?: { eventFileName: string; attachment_url: string }[]
}
/** The albums are keyed by their month. */
export type AlbumMonths = Record<string, GalleryAlbum[]>
export type AlbumImage = { id: Id; event_id: Id; attachment_url: string; is_visible?: Id | boolean | null }

type Logged = BranchYearScope & { activity_log?: 1 }
type AlbumQuery = Logged & {
  user_id?: Id
  /** The album is for everyone (1), for batches (2) or for employees (3). */
  eventFor?: Id
  date: string[]
  sections: Id[]
  classes: Id[]
  batch_id: Id[]
  users_id: Id[]
}

export type ImageChunkUpload = BranchYearScope & {
  attachment: { file: string; fileName: string; partNumber: number; totalChunks: number }
}
export type NewAlbum = {
  eventname: string
  eventFor: Id
  event_date: string
  details: string
  section?: Id[]
  class?: Id[]
  batch_id?: Id[]
  user_id?: Id[]
}

const galleryApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getStudentGallery: query<ServerReply<AlbumMonths>, { student_id?: Id }>(b, 'getStudentGallery'),
    getNewGalleryEventList: mutation<ServerReply<AlbumMonths>, AlbumQuery>(b, 'getNewGalleryEventList', {
      version: 'v2',
      silent: 'asked',
    }),
    addNewGalleryEvent: mutation<
      ServerReply<{ original?: { event_id?: Id } }>,
      ImageChunkUpload & NewAlbum & { event_id?: Id }
    >(b, 'addNewGalleryEvent', { version: 'v2', silent: 'always' }),
    storeNewGalleryImages: mutation<ServerReply, ImageChunkUpload & { eventId: Id }>(b, 'storeNewGalleryImages', {
      silent: 'asked',
    }),
    viewGalleryEvent: query<ServerReply<{ event_files?: AlbumImage[] }>, { id: Id }>(b, 'viewGalleryEvent', {
      tail: ({ id }) => [id],
      send: 'nothing',
    }),
    deleteEventGallery: mutation<ServerReply, { id: Id }>(b, 'deleteEventGallery', {
      method: 'DELETE',
      tail: ({ id }) => [id],
      send: 'nothing',
    }),
    deleteEventImages: mutation<ServerReply, Logged & { images_id: Id[] }>(b, 'deleteEventImages'),
    eventVisibilityChange: mutation<ServerReply, Logged & { event_id: Id; image_id: Id[] }>(b, 'eventVisibilityChange'),
    eventChangeImageOrder: mutation<ServerReply, Logged & { mobile_slider_image: { id: Id; image_order: number }[] }>(
      b,
      'eventChangeImageOrder',
      { silent: 'always' },
    ),

    // These older endpoints return the same albums.
    getEventGallery: mutation<{ allEvents: { title: string; data: [unknown] }[] }, object>(b, 'getEventsImage', {
      apiVersion: 'OLD',
      read: (reply) => ({
        ...reply,
        allEvents: Object.entries(reply?.allEventList || {}).map(([title, event]) => ({ title, data: [event] })),
      }),
    }),
    getEventsGallery: mutation<ServerReply, object>(b, 'getEventGallery'),
    addEventGallery: mutation<ServerReply, object>(b, 'addEventGallery'),
    uploadImagesInEvent: mutation<ServerReply, object>(b, 'uploadImagesInEvent'),
  }),
})

export default galleryApi
export const {
  useLazyGetStudentGalleryQuery,
  useGetNewGalleryEventListMutation,
  useAddNewGalleryEventMutation,
  useStoreNewGalleryImagesMutation,
  useLazyViewGalleryEventQuery,
  useDeleteEventGalleryMutation,
  useDeleteEventImagesMutation,
  useEventVisibilityChangeMutation,
  useEventChangeImageOrderMutation,
  useGetEventGalleryMutation,
  useGetEventsGalleryMutation,
  useAddEventGalleryMutation,
  useUploadImagesInEventMutation,
} = galleryApi
