// Fetched as one: what two lazy files share is loaded at a browser's start, and the gesture libraries are heavy.
export { default as ColorPickerModal } from './ColorPickerModal'
export { default as ImageViewer } from './ImageViewer'
