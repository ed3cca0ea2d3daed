/*
 * Draws the slides and the portrait in code and serves them as PNG pictures. A picture is a list
 * of shapes, painted in order so that later ones cover earlier ones. The paint function asks each
 * shape how far every pixel lies outside it, blends the colours, and packs the rows into PNG
 * chunks. A finished picture is kept, so each scene is painted once and then served from memory.
 */
import { crc32, deflateSync } from 'node:zlib'
import { make } from './people'
import { NOT_FOUND, Served, type Call, type Routes } from './routes'

const WIDTH = 750
const HEIGHT = 320

/** A shape is a colour, and a function that says how far outside the shape a point lies. */
type Shape = [color: number, outside: (x: number, y: number) => number]

/**
 * The result is negative inside the disc, 0 on its edge and positive beyond it, as paint expects
 * of every shape.
 */
const disc = (color: number, cx: number, cy: number, r: number): Shape => [
  color,
  (x, y) => Math.sqrt((x - cx) ** 2 + (y - cy) ** 2) - r,
]
/**
 * The four values are the distances beyond each side, and the largest decides, so a point is
 * inside only when all are negative. With left 0 and width 10, a point at x = 12 is 2 outside.
 */
const box = (color: number, left: number, top: number, width: number, height: number): Shape => [
  color,
  (x, y) => Math.max(left - x, x - left - width, top - y, y - top - height),
]
/** A gable's tip is `height` above its base, or below it when that is negative. */
const gable = (color: number, cx: number, base: number, half: number, height: number): Shape => [
  color,
  (x, y) => Math.max((y - base) * Math.sign(height), 0.7 * (Math.abs(x - cx) - half * (1 + (y - base) / height))),
]
/**
 * Since y grows downwards, the result is negative below the wavy line, and the hill fills
 * everything down to the lower edge.
 */
const hill = (color: number, top: number, wave: number): Shape => [color, (x, y) => top + 14 * Math.sin(x / wave) - y]

const WHITE = 0xffffff
const BRIGHT = [0xee4e5c, 0xffc71e, 0x2196f3, 0x34a758, 0x8e7cc3]
/**
 * The crown's size sets the rest: with r = 44 the trunk is 66 high, and the main disc's centre is
 * 83.6 above the ground.
 */
const tree = (x: number, ground: number, r: number) => [
  box(0x8a5a3b, x - r / 7, ground - 1.5 * r, r / 3.5, 1.5 * r),
  disc(0x2f8f4e, x, ground - 1.9 * r, r),
  disc(0x45a863, x - r / 4, ground - 2.1 * r, 0.6 * r),
]
const cloud = (x: number, y: number) => [
  disc(WHITE, x, y, 26),
  disc(WHITE, x - 32, y + 8, 18),
  disc(WHITE, x + 32, y + 8, 18),
]
/**
 * The sky fills the whole picture, so it must come first or it would hide the other shapes.
 */
const day = (sky: number) => [box(sky, 0, 0, WIDTH, HEIGHT), disc(0xffd95a, 660, 70, 38), ...cloud(110, 70)]
const meadow = [hill(0x9bd37f, 225, 90), hill(0x74bd62, 262, 140)]

/** The scenes show the school, its sports day and its tree planting. */
const SCENES: Shape[][] = [
  [
    ...day(0xbfe4fa),
    ...meadow,
    box(0xc1583b, 190, 132, 370, 16),
    box(0xfdf1dc, 200, 148, 350, 132),
    box(0xfce0b8, 325, 105, 100, 175),
    gable(0xc1583b, 375, 106, 66, 56),
    disc(WHITE, 375, 140, 18),
    box(0x333333, 373, 128, 3, 14),
    box(0x333333, 373, 139, 12, 3),
    box(0x8a5a3b, 353, 215, 44, 65),
    ...make(8, (i) => box(0x6db6e8, [218, 272, 444, 498][i % 4]!, i < 4 ? 168 : 222, 34, 34)),
    ...tree(110, 290, 44),
    ...tree(640, 285, 38),
  ],
  [
    ...day(0xd3f0f7),
    hill(0x9bd37f, 190, 110),
    box(0xd9694a, 0, 230, WIDTH, 90),
    ...make(3, (i) => box(WHITE, 0, 236 + 30 * i, WIDTH, 3)),
    ...make(15, (i) => gable(BRIGHT[i % 5]!, 25 + 50 * i, 0, 21, -36)),
    ...[1, 0, 2].flatMap((step, i) => [
      box([0xfdf1dc, WHITE, 0xfce0b8][i]!, 255 + 80 * i, 190 + 22 * step, 80, 80 - 22 * step),
      gable(BRIGHT[i * 2]!, 295 + 80 * i, 190 + 22 * step, 24, 70),
      disc(0xc98d5f, 295 + 80 * i, 122 + 22 * step, 17),
    ]),
  ],
  [...day(0xffe9c9), ...cloud(430, 50), ...meadow, ...make(6, (i) => tree(70 + 115 * i, 300, 16 + 8 * i)).flat()],
]

const PORTRAIT: Shape[] = [
  box(0xfff2cc, 0, 0, WIDTH, HEIGHT),
  disc(0x34a758, 375, 385, 150),
  disc(0x33261d, 375, 128, 92),
  disc(0xe0a878, 375, 160, 80),
  disc(0xa0522d, 375, 180, 32),
  disc(0xe0a878, 375, 168, 36),
  ...[345, 405].map((x) => disc(0x33261d, x, 148, 8)),
]

/**
 * The address uses the host that the caller used, so the picture is asked of the same school name.
 */
export const portraitUrl = ({ headers }: Call) => `http://${headers.host ?? 'demo.localhost'}/slides/portrait`

/**
 * A PNG chunk is a length, a name, the data and a checksum. The two empty stretches of four bytes
 * make room for the first and the last.
 */
function chunk(name: string, data: Buffer) {
  const bytes = Buffer.concat([Buffer.alloc(4), Buffer.from(name), data, Buffer.alloc(4)])
  // The length counts the data alone, without the name or the checksum.
  bytes.writeUInt32BE(data.length)
  // The checksum covers the name and the data but not the length, hence the cut of four bytes at
  // both ends.
  bytes.writeUInt32BE(crc32(bytes.subarray(4, -4)), bytes.length - 4)
  return bytes
}

/** The shapes are painted as a PNG, because a phone's image view can't show vector pictures. */
function paint(shapes: Shape[]) {
  // Each row of a PNG begins with a filter byte.
  const row = 1 + 3 * WIDTH
  // The zeros also serve as the filter bytes, where 0 means that a row is stored unfiltered.
  const pixels = Buffer.alloc(row * HEIGHT)
  for (const [color, outside] of shapes) {
    for (let y = 0; y < HEIGHT; y++) {
      for (let x = 0; x < WIDTH; x++) {
        // Measured at the pixel's centre, this smooths the edges: 0.5 or more inside gives full
        // cover, the edge itself gives 0.5, and 0.5 or more outside gives none.
        const cover = Math.min(1, 0.5 - outside(x + 0.5, y + 0.5))
        // Far outside a shape the cover is negative, and the test keeps such values out of the
        // blend.
        for (let channel = 0; cover > 0 && channel < 3; channel++) {
          const at = y * row + 1 + 3 * x + channel
          // The shift picks red, green and blue in turn: 0x2f8f4e gives 0x2f, 0x8f and 0x4e. A
          // cover of 0.25 with 200 over 0 stores 50.
          pixels[at] = pixels[at]! * (1 - cover) + ((color >> (16 - 8 * channel)) & 255) * cover
        }
      }
    }
  }
  // Width and height take four bytes each, highest first: 750 is 0, 0, 2, 238. The two leading
  // zeros are fixed, so neither size may reach 65,536.
  const header = Buffer.from([0, 0, WIDTH >> 8, WIDTH & 255, 0, 0, HEIGHT >> 8, HEIGHT & 255, 8, 2, 0, 0, 0])
  const chunks = [chunk('IHDR', header), chunk('IDAT', deflateSync(pixels)), chunk('IEND', Buffer.alloc(0))]
  return new Served('image/png', Buffer.concat([Buffer.from('89504e470d0a1a0a', 'hex'), ...chunks]))
}

/**
 * The key is the scene's array itself, so a scene changed after its first painting would still
 * show the old picture.
 */
const painted = new Map<Shape[], Served>()

function picture(scene: Shape[]) {
  // Painting visits 240,000 pixels for each shape, so it waits until a picture is first asked for.
  if (!painted.has(scene)) painted.set(scene, paint(scene))
  return painted.get(scene)
}

/** Any number gives one of the scenes. */
export const slide = (number: number) => picture(SCENES[number % SCENES.length]!)

export const slides = (): Routes => ({
  'GET slides/:number': ({ params }) => {
    // Addresses count from 1. Zero, a number past the last scene, or a word other than "portrait"
    // finds nothing and gives NOT_FOUND.
    const scene = params.number === 'portrait' ? PORTRAIT : SCENES[Number(params.number) - 1]
    return scene ? picture(scene) : NOT_FOUND
  },
})
