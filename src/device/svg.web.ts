// The browser draws SVG itself, and the phones' drawing library would double the app's first load.
export const Svg = 'svg'
export const G = 'g'
export const Path = 'path'
export const Rect = 'rect'
export const Circle = 'circle'
