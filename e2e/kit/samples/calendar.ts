import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const event = { eventId: 2, eventname: 'Sports day' }
// The kit doesn't know the school's address here, so the cards show without their pictures.
const images = [1, 2, 3].map((id) => ({ id, event_id: 1, attachment_url: '' }))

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
