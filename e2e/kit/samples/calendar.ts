import { getEnvConfig } from '@/base/settings'
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const event = { eventId: 2, eventname: 'Sports day' }
const slides = `http://demo.${getEnvConfig('API_DOMAIN')}/slides`
const images = [1, 2, 3].map((id) => ({ id, event_id: 1, attachment_url: `${slides}/${id}` }))

export const calendar: Samples = {
  calendar: { as },
  calendarList: { as, params: { from: 'event', onRefreshCalendar: hear } },
  addCalendarEvent: { as, params: { from: 'event', updatePage: hear } },
  calendarEvents: { as },
  holidays: { as },
  gallery: { as },
  addEventGallery: { as, params: { onRefresh: hear } },
  galleryEvent: { as, params: { event, onRefresh: hear } },
  studentGalleryEvent: { as: 'student', params: { event } },
  dragGalleryImage: {
    as,
    params: { event: { eventId: 1, eventname: 'Mobile Slider' }, images, getEventDetails: hear },
  },
}
