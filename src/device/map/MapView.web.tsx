// The street map's library has no view for a browser.
export { PlainMap as MapView } from './PlainMap'
