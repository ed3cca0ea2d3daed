import type { ReactElement, Ref } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { INITIAL_REGION } from '@/base/constants'

export type Point = { latitude: number; longitude: number }

/** A pin's view has the size of `PIN`, and is placed on its point by `PIN`'s anchor. */
export type Pin = { key: string; at: Point; view: ReactElement }

/** The vehicle's image points to the right. It moves to a new point in `glide` ms, or at once without that. */
export type Vehicle = { at: Point; heading: number; glide?: number; image: ImageSourcePropType; label: string }

export type MapHandle = {
  fit(points: Point[]): void
  zoomBy(step: number): void
  /** Centres on a point at the closest zoom. */
  goTo(point: Point): void
  /** Shows the streets around a point. */
  follow(point: Point, duration?: number): void
}

export type MapProps = { pins: Pin[]; vehicle?: Vehicle; path?: Point[]; onReady: () => void; ref: Ref<MapHandle> }

export const ZOOM = { least: 14, most: 16.7 }
export const GO_TO_MS = 300
export const FOLLOW_SPANS = { latitudeDelta: 0.00922, longitudeDelta: 0.00421 }
export const PIN = { width: 140, height: 64, anchor: { x: 0.5, y: 20 / 64 } }
export const VEHICLE = { width: 64, height: 20, anchor: { x: 0.5, y: 0.6 } }
export const PATH_WIDTH = 8

export type XY = { x: number; y: number }

// In the Mercator projection of street maps the world is 256 points wide at zoom 0, and doubles with each step.
const WORLD = 256 * 2 ** ZOOM.least
const mercator = ({ latitude, longitude }: Point) => ({
  x: (longitude / 360) * WORLD,
  y: (-Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360)) / (2 * Math.PI)) * WORLD,
})

/** Projects a place to its offset from the school's town, in points at the lowest zoom. */
export function project(point: Point): XY {
  const [at, origin] = [mercator(point), mercator(INITIAL_REGION)]
  return { x: at.x - origin.x, y: at.y - origin.y }
}

export const scaleAt = (zoom: number) => 2 ** (zoom - ZOOM.least)
export const bounded = (zoom: number) => Math.min(ZOOM.most, Math.max(ZOOM.least, zoom))

export function boxOf(points: XY[]) {
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)]
  const [left, top] = [Math.min(...xs), Math.min(...ys)]
  return { left, top, width: Math.max(...xs) - left, height: Math.max(...ys) - top }
}

/** Finds the closest camera that fits all points into `room`, within the zoom limits. */
export function cameraFor(points: Point[], room: { width: number; height: number }) {
  const { left, top, width, height } = boxOf(points.map(project))
  const scale = Math.min(Math.max(1, room.width) / width, Math.max(1, room.height) / height)
  return { centre: { x: left + width / 2, y: top + height / 2 }, zoom: bounded(ZOOM.least + Math.log2(scale)) }
}
