/*
 * Samples for the calendar, holiday and gallery routes. Most open as the admin, and the parameters
 * carry the event or images that a screen would otherwise get from the one before it.
 */
import { getEnvConfig } from '@/base/settings'
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const event = { eventId: 2, eventname: 'Sports day' }
const slides = `http://demo.${getEnvConfig('API_DOMAIN')}/slides`
/**
 * Makes three images with the ids 1 to 3 and addresses ending in the same number. Their event_id
 * is 1, so the sample that uses them passes event 1 and not the event 2 above.
 */
const images = [1, 2, 3].map((id) => ({ id, event_id: 1, attachment_url: `${slides}/${id}` }))

export const calendar = {
  calendar: { as, shows: 'Book fair' },
  calendarList: { as, params: { from: 'event', onRefreshCalendar: hear }, shows: 'Science fair' },
  addCalendarEvent: { as, params: { from: 'event', updatePage: hear }, shows: 'Reference Link' },
  calendarEvents: { as, shows: 'Science fair' },
  holidays: { as, shows: 'Republic Day' },
  gallery: { as, shows: 'Science fair' },
  addEventGallery: { as, params: { onRefresh: hear }, shows: 'Event Description' },
  galleryEvent: { as, params: { event, onRefresh: hear }, shows: 'Image 1' },
  studentGalleryEvent: { as: 'student', params: { event }, shows: 'Image 1' },
  dragGalleryImage: {
    as,
    params: { event: { eventId: 1, eventname: 'Mobile Slider' }, images, getEventDetails: hear },
    shows: 'Image 3',
  },
} satisfies Samples
