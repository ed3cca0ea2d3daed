/*
 * Holds the values of the album form and turns them into the body of the request that creates the
 * album.
 */
import type { NewAlbum } from '@/api/endpoints/gallery'
import type { Option } from '@/api/replies'
import { convertDate } from '@/base/dates'
import { idsOf } from '@/ui/selection/useOptions'
import { SHOWN_TO } from './galleryFilters'

export type Values = Record<'section' | 'class' | 'batch' | 'faculty', Option[]> & {
  name: string
  /** This field stays empty, and only shows the errors of the pictures. */
  files: string
  eventFor: number
  eventDate?: Date
  eventDesc: string
}

export const EMPTY: Values = {
  name: '',
  files: '',
  eventFor: SHOWN_TO.all,
  section: [],
  class: [],
  batch: [],
  faculty: [],
  eventDesc: '',
}

/**
 * Spreading `false` adds no keys, so only the chosen audience is sent. With `eventFor` 3, sections
 * picked earlier stay in the form, but the body has just `user_id`. With 1 it has neither group.
 */
export const albumFields = (values: Values): NewAlbum => ({
  eventname: values.name,
  eventFor: values.eventFor,
  event_date: convertDate(values.eventDate),
  details: values.eventDesc,
  ...(values.eventFor === SHOWN_TO.batches && {
    section: idsOf(values.section),
    class: idsOf(values.class),
    batch_id: idsOf(values.batch),
  }),
  ...(values.eventFor === SHOWN_TO.employees && { user_id: idsOf(values.faculty) }),
})
