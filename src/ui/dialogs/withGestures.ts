// These load as one chunk. A browser loads code shared by two lazy files at start, and the gesture libraries are heavy.
export { default as ColorPickerModal } from './ColorPickerModal'
export { default as ImageViewer } from './ImageViewer'
