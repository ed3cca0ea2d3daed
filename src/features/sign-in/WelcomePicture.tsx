/*
 * Draws a picture on a canvas of 400 by 400 units, which the view box scales to the given size.
 * Later shapes cover earlier ones, so the order runs from the backdrop through the side wings and
 * the main building to the book and the children. The right half reuses the left: `translate(400
 * 0) scale(-1 1)` sends x to 400 - x, so the wing from 88 to 168 appears again from 232 to 312.
 */
import type { ReactNode } from 'react'
import { COLORS } from '@/base/theme'
import { Circle, G, Path, Rect, Svg } from '@/device/svg'

/**
 * These colours are read from the theme once, when the module loads. The ones below are fixed, so
 * a change of the theme reaches the roofs and the clothes but not the walls.
 */
const { primary, lightPrimary, white } = COLORS
const INK = '#27304A'
const SUN = '#FFC94D'
const WALL = '#FFF6E6'
const WING = '#FBE5C0'
const CORAL = '#F2785C'
const SKIN = '#D9986B'
const LEAF = '#4DB68A'

/**
 * The place of the spread matters: a `fill` written after it replaces the 'none' from here, as the
 * white circle of the clock does.
 */
const line = (stroke: string, strokeWidth: number) =>
  ({ stroke, strokeWidth, fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' }) as const

/**
 * The path starts at the origin, so a scale written after the translation enlarges the cloud
 * around its starting point: `translate(78 126) scale(1.15)` still starts at 78, 126.
 */
const Cloud = ({ at }: { at: string }) => (
  <Path transform={at} d="M0 0a11 11 0 0 1 2-22 17 17 0 0 1 32-5 14 14 0 0 1 14 27z" fill={white} />
)

/**
 * `x` and `y` give the upper left corner of a pane 20 wide. The front's two windows span 174 to
 * 194 and 206 to 226, which is even about the middle at 200.
 */
const Window = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect width={20} height={24} rx={3} fill={primary} opacity={0.55} />
    <Path d="M10 0v24M0 11h20" {...line(WALL, 2)} />
  </G>
)

/** This draws the left side's decoration, which is mirrored for the right side. */
const Side = () => (
  <>
    <Rect x={88} y={190} width={80} height={112} fill={WING} />
    <Path d="M78 194l16-28h74v28z" fill={primary} />
    <Path d="M78 194l16-28h74v28z" fill={INK} opacity={0.25} />
    {[100, 128].flatMap((x) => [208, 248].map((y) => <Window key={`${x} ${y}`} x={x} y={y} />))}
    <Path d="M60 196c16 0 27 32 27 50s-11 28-27 28-27-10-27-28 11-50 27-50z" fill={LEAF} />
    <Path d="M60 306v-68m0 22l11-11" {...line('#2C7F60', 4)} />
  </>
)

/** The `children` of this waving child are its clothes and its hair. */
const Child = ({ at, bag, children }: { at: string; bag: string; children: ReactNode }) => (
  <G transform={at}>
    <Rect x={4} y={-66} width={22} height={34} rx={9} fill={bag} />
    <Path d="M-7-28v24M7-28v24M-12-60l-13-8-5-15" {...line(SKIN, 7)} />
    <Path d="M-6-2h-6M6-2h6" {...line(INK, 7)} />
    <Rect x={-14} y={-67} width={28} height={34} rx={9} fill={white} />
    <Circle cy={-82} r={16} fill={SKIN} />
    {children}
    <Path d="M13-58l4 20" {...line(SKIN, 7)} />
    <Path d="M-7-82v1M5-82v1" {...line(INK, 3)} />
    <Path d="M-5-75q4 4 8 0" {...line(INK, 1.8)} />
  </G>
)

/** The picture shows a school on an open book, in the school's own colours. */
export const WelcomePicture = ({ width, height }: { width: number; height: number }) => (
  <Svg width={width} height={height} viewBox="0 0 400 400" aria-hidden>
    <Circle cx={200} cy={196} r={176} fill={lightPrimary} opacity={0.55} />
    <Circle cx={292} cy={100} r={28} fill={SUN} />
    <Cloud at="translate(288 134)" />
    <Cloud at="translate(78 126) scale(1.15)" />

    <Side />
    <G transform="translate(400 0) scale(-1 1)">
      <Side />
    </G>
    <Path d="M200 104V54" {...line(INK, 3)} />
    <Path d="M201 55h33l-8 10 8 10h-33z" fill={CORAL} />
    <Path d="M158 312V146l42-38 42 38v166z" fill={WALL} />
    <Path d="M152 151l48-44 48 44" {...line(primary, 12)} />
    <Circle cx={200} cy={160} r={17} {...line(primary, 3)} fill={white} />
    <Path d="M200 150v10l7 5" {...line(INK, 2.5)} />
    <Window x={174} y={196} />
    <Window x={206} y={196} />
    <Path d="M179 312v-50a21 21 0 0 1 42 0v50z" fill={CORAL} />
    <Path d="M200 241v70M194 276v6M206 276v6" {...line(WALL, 2)} />

    <Path d="M22 312L6 372q104-20 174 8 20 12 40 0 70-28 174-8l-16-60z" {...line(primary, 6)} fill={primary} />
    <Path d="M34 298l-17 63q108-22 183 13 75-35 183-13l-17-63z" fill={WING} />
    <Path d="M200 304q-66-24-160-10l-14 55q106-20 174 19 68-39 174-19l-14-55q-94-14-160 10z" fill={white} />
    <Path d="M200 305v61M56 312q20-3 40-3M52 328q20-3 40-3M344 312q-20-3-40-3M348 328q-20-3-40-3" {...line(WING, 3)} />

    <Child at="translate(134 338)" bag={SUN}>
      <Path d="M-14-38h28v18H2l-2-6-2 6h-12zM-3-66h6l1 14-4 5-4-5z" fill={primary} />
      <Path d="M-16-84c-5-21 36-24 32 3l-5-9q-13 4-24-1z" fill={INK} />
    </Child>
    <Child at="translate(266 338) scale(-1 1)" bag={CORAL}>
      <Path d="M-10-66h4v9H6v-9h4l2 22 7 24h-38l7-24z" fill={primary} />
      <Path d="M-17-80c-4-27 38-27 34 0q-12-3-19-12-5 8-15 12z" fill={INK} />
      <Circle cx={-16} cy={-97} r={7} fill={INK} />
      <Circle cx={16} cy={-97} r={7} fill={INK} />
    </Child>
  </Svg>
)
