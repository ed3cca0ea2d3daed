/*
 * Keeps the photo albums with their pictures, and answers the requests that list, fill, reorder,
 * hide and delete them. Albums and pictures are two flat lists joined by `event_id`; the routes
 * change both in place, so the next request sees the result. A read first asks `albumsOf` which
 * albums the caller reaches, then `picturesOf` which of their pictures may be seen. Images come in
 * slices, one per request, and `takeSlice` turns them into a picture once the last one has
 * arrived.
 */
import dayjs from 'dayjs'
import { dropFile, keepFile } from './files'
import { Upload } from './forms'
import { batches, classes, make, type Staff, type Student } from './people'
import { byId, DENIED, done, during, narrow, nextId, NOT_FOUND, refused, remove } from './routes'
import type { Call, Flag, Routes, School } from './routes'

const RIGHT = 'administrator_event_gallary'
const SLIDER = 'Mobile Slider'
/**
 * `isFor` compares `eventFor` with `===`, so it has to be a number: the text "1" wouldn't open an
 * album to everybody.
 */
const [ALL, BATCHES, EMPLOYEES] = [1, 2, 3]

/**
 * The order of the list is the order in which pictures are shown. `is_visible` must stay 0 or 1,
 * as it is flipped by subtraction.
 */
type Picture = { id: number; event_id: number; eventFileName: string; attachment_url: string; is_visible: number }
type Album = {
  id: number
  /** The sample albums have no branch, and so belong to every branch. */
  branch_id?: number
  eventName: string
  event_date: string
  eventFor: number
  batch_ids: number[]
  user_ids: number[]
}

function makeGallery(school: School) {
  const samples: [name: string, daysAgo: number, pictures: number, audience?: Partial<Album>][] = [
    [SLIDER, 200, 3],
    ['Sports day', 0, 7, { eventFor: BATCHES, batch_ids: [1, 2] }],
    ['Science fair', 0, 4],
    ['Annual function', 35, 0],
    ["Teachers' picnic", 35, 1, { eventFor: EMPLOYEES, user_ids: [11, 12] }],
    ['Tree planting', 70, 81],
    ['Navratri', 370, 100],
  ]
  const albums = samples.map(([eventName, daysAgo, , audience], i): Album => ({
    ...{ id: i + 1, eventName, event_date: school.day(-daysAgo), eventFor: ALL, batch_ids: [], user_ids: [] },
    ...audience,
  }))
  // The ids are given after flattening, so they run on across albums: the slider has 1 to 3 and
  // "Sports day" starts at 4. `album` is the place in `samples`, which makes `album + 1` the id
  // given above. The slides take turns: album 1 with picture 1 gets 1 + (2 % 3) = 3.
  const pictures = samples
    .flatMap(([name, , count], album) =>
      make(count, (i) => ({
        event_id: album + 1,
        eventFileName: `photo-${i + 1}.png`,
        attachment_url: `${school.origin}/slides/${name === 'Science fair' && i === 2 ? 'lost' : 1 + ((album + i) % 3)}`,
        is_visible: 1,
      })),
    )
    .map((picture, i): Picture => ({ ...picture, id: i + 1 }))
  return { albums, pictures }
}

/** Gives the batches of the narrowest level (section, class or batch) that a request names. */
function batchesIn(sections: unknown, rooms: unknown, chosen: unknown) {
  const within = narrow(classes, { section_id: sections, id: rooms }).map(({ id }) => id)
  return narrow(batches, { id: chosen })
    .filter(({ class_id }) => within.includes(class_id))
    .map(({ id }) => id)
}

/**
 * A `batch_id` marks a student, who is matched by batch; staff are matched by their own id.
 * "Sports day" thus reaches the students of batches 1 and 2, and no staff, because its `user_ids`
 * is empty.
 */
const isFor = (person: Student | Staff, { eventFor, batch_ids, user_ids }: Album) =>
  eventFor === ALL || ('batch_id' in person ? batch_ids.includes(person.batch_id) : user_ids.includes(person.id))

/** One of the photo albums holds the slides of the students' dashboard. */
export function gallery(school: School): Routes {
  const { albums, pictures } = school.book(makeGallery)
  const arriving = new Map<string, string[]>()

  function albumsOf(call: Call) {
    const person = school.caller(call)
    // Some requests name no branch, so staff reach the albums of all their own.
    const own = 'batch_id' in person ? [person.branch_id] : person.branch_ids
    // A branch in the body takes the place of the caller's own list. Students are then filtered by
    // audience too, while staff get each album of the branches reached, whoever it is meant for.
    const reached = call.body?.branch_id ? [school.branchOf(call)] : own
    return albums
      .filter(({ branch_id }) => !branch_id || reached.includes(branch_id))
      .filter((album) => !('batch_id' in person) || isFor(person, album))
  }

  // Staff also get the hidden pictures. The slider route therefore filters once more, and an album
  // deleted by staff takes its hidden pictures with it.
  const picturesOf = ({ id }: Album, call: Call) =>
    pictures.filter(({ event_id, is_visible }) => event_id === id && (is_visible || call.person!.kind === 'staff'))

  function byMonth(rows: Album[], call: Call) {
    const data: Record<string, object[]> = {}
    for (const album of rows)
      (data[dayjs(album.event_date).format('MMMM-YYYY')] ??= []).push({
        ...album,
        event_files: picturesOf(album, call),
      })
    return { status: true, data }
  }

  /** A picture shows only when all its parts have come, in their order. */
  function takeSlice({ id: event_id }: Album, { body }: Call) {
    const { file, fileName, partNumber, totalChunks } = body.attachment
    const [, type, slice] = /^data:(image\/(?:jpeg|png|gif|webp|bmp|heic));base64,(.+)$/.exec(file) ?? []
    const key = `${event_id} ${fileName}`
    // Part 0 starts from an empty list, so sending an image again from the beginning replaces the
    // slices left under the same album and file name.
    const parts = partNumber ? (arriving.get(key) ?? []) : []
    // The number of slices held must equal the number of this part. With parts 0 and 1 stored only
    // part 2 fits; a repeated 1 or an early 3 is refused, and the stored slices stay as they were.
    if (!type || !slice || parts.length !== partNumber) return refused('The image could not be stored')
    arriving.set(key, [...parts, slice])
    if (partNumber + 1 === totalChunks) {
      // The base64 text is joined before it is decoded, since a slice may end inside a group of
      // four characters. Wrapping the bytes in an `Upload` matters as well: `keepFile` takes an
      // upload of any type, but its data URL pattern knows neither bmp nor heic.
      const upload = new Upload(fileName, type, Buffer.from([...parts, slice].join(''), 'base64'))
      const attachment_url = keepFile(school, upload)!
      pictures.push({ id: nextId(pictures), event_id, eventFileName: fileName, attachment_url, is_visible: 1 })
      arriving.delete(key)
    }
    // With this id in its body, the next request to the store route adds to the same album instead
    // of making another.
    return done('Stored', { original: { event_id } })
  }

  function addAlbum(call: Call) {
    const { eventname, event_date, eventFor, section, batch_id, user_id = [] } = call.body
    const branch_id = school.branchOf(call)
    const batch_ids = eventFor === BATCHES ? batchesIn(section, call.body.class, batch_id) : []
    const album = {
      id: nextId(albums),
      branch_id,
      eventName: eventname,
      event_date,
      eventFor,
      batch_ids,
      user_ids: user_id,
    }
    albums.unshift(album)
    // `isFor` picks the people to notify by the same rule that later decides which students see
    // the album.
    const people = [
      ...school.students.filter((pupil) => pupil.branch_id === branch_id),
      ...school.staff.filter(({ branch_ids }) => branch_ids.includes(branch_id)),
    ].filter((person) => isFor(person, album))
    school.notify(people, 'event', {}, eventname)
    return album
  }

  // `rows` must be a list of its own, because the loop takes entries out of `pictures`. For a
  // sample picture `dropFile` reads the key "slides" from the URL, which no stored file has, so
  // nothing else is lost.
  function discard(rows: Picture[]) {
    for (const picture of rows) {
      remove(pictures, picture)
      dropFile(school, picture.attachment_url)
    }
    return done('Deleted')
  }

  // Unknown ids drop out, and the rest keep the order in which they were asked for, which the
  // change of order relies on.
  const withIds = (ids: unknown[]) => ids.flatMap((id) => byId(pictures, id) ?? [])
  const needs = (flag: Flag, answer: (call: Call) => unknown) => (call: Call) =>
    school.may(call, RIGHT, flag) ? answer(call) : DENIED

  return {
    'GET v1/api/get-student-event-list': (call) => byMonth(albumsOf(call), call),
    'POST v2/api/event/list-with-filters': needs('access', (call) => {
      const { eventFor, date = [], sections, batch_id, users_id } = call.body
      const batch_ids = eventFor === BATCHES ? batchesIn(sections, call.body.classes, batch_id) : []
      const rows = narrow(albumsOf(call), { eventFor, batch_ids, user_ids: users_id })
      return byMonth(during(rows, 'event_date', date[0], date[1]), call)
    }),
    'GET v1/api/event/:id': (call) => {
      const album = byId(albumsOf(call), call.params.id)
      return album ? { status: true, data: { ...album, event_files: picturesOf(album, call) } } : NOT_FOUND
    },
    'POST v1/api/event/mobile-slider-image': (call) => ({
      data: narrow(albumsOf(call), { eventName: SLIDER })
        .flatMap((album) => picturesOf(album, call))
        .filter(({ is_visible }) => is_visible),
    }),

    'POST v2/api/event/store': needs('create', (call) => {
      const album = call.body.event_id ? byId(albumsOf(call), call.body.event_id) : addAlbum(call)
      return album ? takeSlice(album, call) : NOT_FOUND
    }),
    'POST v1/api/event/store-images': needs('create', (call) => {
      const album = byId(albumsOf(call), call.body.eventId)
      return album ? takeSlice(album, call) : NOT_FOUND
    }),
    'DELETE v1/api/event/delete/:id': needs('delete', (call) => {
      const album = byId(albumsOf(call), call.params.id)
      if (!album) return NOT_FOUND
      // The pictures can still be found after this, as `picturesOf` needs only the album's id.
      remove(albums, album)
      return discard(picturesOf(album, call))
    }),
    'POST v1/api/event/delete-images': needs('delete', ({ body }) => discard(withIds(body.images_id))),
    'POST v1/api/event/visibility-change': needs('update', ({ body }) => {
      for (const picture of withIds(body.image_id)) picture.is_visible = 1 - picture.is_visible
      return done('Visibility changed')
    }),
    'POST v1/api/event/change-order': needs('update', ({ body }) => {
      const order: { id: number; image_order: number }[] = [...body.mobile_slider_image]
      for (const picture of withIds(
        order.sort((one, other) => one.image_order - other.image_order).map(({ id }) => id),
      )) {
        // Each picture moves to the end of the common list in its turn. With 1, 2, 3 stored and 3,
        // 1, 2 wanted, the list goes through 1 2 3 and 2 3 1 to 3 1 2. Pictures of other albums
        // keep their order among themselves.
        remove(pictures, picture)
        pictures.push(picture)
      }
      return done('Order changed')
    }),
  }
}
