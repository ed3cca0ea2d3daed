import type { GalleryAlbum } from '@/api/endpoints/gallery'
import { MONTHS } from '@/base/dates'
import type { Id } from '@/base/people'

/** The album of this name feeds the slider of the students' dashboard. */
export const SLIDER = 'Mobile Slider'
export const ALBUM_LIMIT = 100
export const PICK_LIMIT = 20

export type AlbumCard = {
  eventId: Id
  eventname: string
  eventDate?: string | null
  /** `fileId` is the picture's URL. */
  files?: { fileName: string; fileId: string }[]
}

type AlbumGroup = { title?: string; albums: AlbumCard[] }

const toCard = ({ id, eventName, event_date, event_files }: GalleryAlbum): AlbumCard => ({
  eventId: id,
  eventname: eventName,
  eventDate: event_date,
  files: event_files?.map((file) => ({ fileName: file.eventFileName, fileId: file.attachment_url })),
})

/** Turns a title such as "March-2025" into a month number to sort by. An unreadable title counts as the oldest. */
function monthOf(title: string) {
  const [, name, year] = /^\s*([a-z]{3})[a-z]*\W+(\d{4})\s*$/.exec(title.toLowerCase()) ?? []
  const month = name ? MONTHS.findIndex((one) => one.toLowerCase().startsWith(name)) : -1
  return month < 0 ? -1 : Number(year) * 12 + month
}

/** The slider albums come first, without a title, and then the others month by month, newest first. */
export function albumGroups(months: Record<string, GalleryAlbum[]>): AlbumGroup[] {
  const sorted = Object.entries(months).sort(([one], [other]) => monthOf(other) - monthOf(one))
  const isSlider = ({ eventName }: GalleryAlbum) => eventName === SLIDER
  return [
    { albums: sorted.flatMap(([, albums]) => albums.filter(isSlider)).map(toCard) },
    ...sorted.map(([title, albums]) => ({ title, albums: albums.filter((album) => !isSlider(album)).map(toCard) })),
  ].filter(({ albums }) => albums.length)
}

/** A pair is one line of the gallery. The first line of a group carries the group's title. */
export type AlbumPair = AlbumGroup & { id: Id }

export const albumPairs = (groups: AlbumGroup[]): AlbumPair[] =>
  groups.flatMap(({ title, albums }) =>
    albums.flatMap(({ eventId: id }, at) =>
      at % 2 ? [] : [{ id, title: at ? undefined : title, albums: albums.slice(at, at + 2) }],
    ),
  )
