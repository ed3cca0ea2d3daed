/*
 * Draws pins, a path and a vehicle on plain ground. Places are projected to points at the lowest
 * zoom, and the animated `centre` tells which of them lies in the middle of the view. Both the
 * drag and the ref's methods move `centre`, which needs no new render, while a change of zoom
 * renders everything at the new scale. Fitting needs the measured size, so `onReady` is called
 * only after a layout has supplied it.
 */
import { memo, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Animated, Easing, Image, PanResponder, StyleSheet, View, type LayoutRectangle } from 'react-native'
import { fitToCoordinatesParams } from '@/base/constants'
import { COLORS } from '@/base/theme'
import { Path, Svg } from '../svg'
import {
  bounded,
  boxOf,
  cameraFor,
  FOLLOW_SPANS,
  GO_TO_MS,
  PATH_WIDTH,
  PIN,
  project,
  scaleAt,
  VEHICLE,
  ZOOM,
} from './geometry'
import type { MapProps, Pin, Point, Vehicle, XY } from './geometry'

/**
 * Without a duration the value jumps, which also stops an animation still running on it.
 */
function move(place: Animated.ValueXY, toValue: XY, duration = 0) {
  if (!duration) return place.setValue(toValue)
  // A drag has to know at once where the camera is, which the native driver can't tell.
  Animated.timing(place, { toValue, duration, easing: Easing.linear, useNativeDriver: false }).start()
}

/**
 * Positions stay in unscaled points and are multiplied only here. At zoom 15 the scale is 2, so a
 * centre with x 100 shifts the world by -200.
 */
const shifted = ({ x, y }: Animated.ValueXY, scale: number) => [
  { translateX: Animated.multiply(x, scale) },
  { translateY: Animated.multiply(y, scale) },
]

/**
 * The responder is made once and outlives renders, so it can't read the scale from a render's
 * closure. `setScale` hands it the current one.
 */
function makeDrag(centre: Animated.ValueXY) {
  let [start, scale] = [{ x: 0, y: 0 }, 1]
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Touching the map during a glide stops it, and the drag starts from the place reached.
    onPanResponderGrant: () => centre.stopAnimation((at) => (start = at)),
    // `dx` and `dy` count from the start of the gesture, in screen points. At scale 2, dragging 50
    // to the right moves the centre 25 to the left.
    onPanResponderMove: (_event, { dx, dy }) => centre.setValue({ x: start.x - dx / scale, y: start.y - dy / scale }),
  })
  return { panHandlers, setScale: (next: number) => void (scale = next) }
}

/** This map has no streets: it draws the pins, vehicle and path to scale, and needs no API key and no network. */
export function PlainMap({ pins, vehicle, path, onReady, ref }: MapProps) {
  const [centre] = useState(() => new Animated.ValueXY())
  const [drag] = useState(() => makeDrag(centre))
  const [zoom, setZoom] = useState(ZOOM.least)
  const size = useRef({ width: 0, height: 0 })
  const scale = scaleAt(zoom)
  useEffect(() => drag.setScale(scale), [drag, scale])

  useImperativeHandle(ref, () => ({
    // A single point has a box without size, which gives an infinite scale, and the limit turns
    // that into the closest zoom.
    fit(points) {
      const { left, right, top, bottom } = fitToCoordinatesParams.edgePadding
      const { width, height } = size.current
      const camera = cameraFor(points, { width: width - left - right, height: height - top - bottom })
      setZoom(camera.zoom)
      move(centre, camera.centre)
    },
    zoomBy: (step) => setZoom((old) => bounded(old + step)),
    goTo(point) {
      setZoom(ZOOM.most)
      move(centre, project(point), GO_TO_MS)
    },
    follow({ latitude, longitude }, duration = GO_TO_MS) {
      // These are two opposite corners of the area to show: for latitude 22.3 they lie at 22.29539
      // and 22.30461. Only the zoom is taken from them.
      const corners = [-0.5, 0.5].map((side) => ({
        latitude: latitude + side * FOLLOW_SPANS.latitudeDelta,
        longitude: longitude + side * FOLLOW_SPANS.longitudeDelta,
      }))
      setZoom(cameraFor(corners, size.current).zoom)
      move(centre, project({ latitude, longitude }), duration)
    },
  }))

  function measured(layout: LayoutRectangle) {
    // A covered screen has no size in a browser.
    if (!layout.height) return
    // The size must be stored before `onReady`, because the parent may call `fit` from there.
    size.current = layout
    onReady()
  }

  return (
    <View
      testID="map"
      style={styles.ground}
      onLayout={(event) => measured(event.nativeEvent.layout)}
      {...drag.panHandlers}
    >
      <Animated.View style={[styles.world, { transform: shifted(centre, -scale) }]}>
        {!!path?.length && <Trail path={path} scale={scale} />}
        <Pins pins={pins} scale={scale} />
        {vehicle && <MovingVehicle {...vehicle} scale={scale} />}
      </Animated.View>
    </View>
  )
}

/**
 * The scale spreads the pins without enlarging them, since it changes their positions and not
 * their views.
 */
const Pins = memo(function Pins({ pins, scale }: { pins: Pin[]; scale: number }) {
  return pins.map(({ key, at, view }) => {
    const { x, y } = project(at)
    // The anchor lies 70 from the left and 20 from the top of a pin's view, and that spot must
    // land on the place.
    const place = { left: x * scale - PIN.width * PIN.anchor.x, top: y * scale - PIN.height * PIN.anchor.y }
    return (
      <View key={key} style={[styles.placed, place]}>
        {view}
      </View>
    )
  })
})

function Trail({ path, scale }: { path: Point[]; scale: number }) {
  const points = path.map(project).map(({ x, y }) => ({ x: x * scale, y: y * scale }))
  const box = boxOf(points)
  // The box is widened by the stroke's width on each side, or the line would be cut off at the
  // edges.
  const [left, top] = [box.left - PATH_WIDTH, box.top - PATH_WIDTH]
  // The points (0, 0) and (10, 5) give "8.0 8.0L18.0 13.0", to which the path adds the opening
  // "M".
  const line = points.map(({ x, y }) => `${(x - left).toFixed(1)} ${(y - top).toFixed(1)}`).join('L')
  return (
    <View testID="path" style={[styles.placed, { left, top }]}>
      <Svg width={box.width + 2 * PATH_WIDTH} height={box.height + 2 * PATH_WIDTH}>
        <Path
          d={`M${line}`}
          fill="none"
          stroke={COLORS.googleBlue600}
          strokeWidth={PATH_WIDTH}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  )
}

/**
 * The animated place is unscaled, so a zoom during a glide needs no new animation. The rotation
 * must come after the shifts, or the vehicle would move along its own turned axes.
 */
function MovingVehicle({ at, heading, glide, image, label, scale }: Vehicle & { scale: number }) {
  const { x, y } = project(at)
  const [place] = useState(() => new Animated.ValueXY({ x, y }))
  useEffect(() => move(place, { x, y }, glide), [place, x, y, glide])
  return (
    <Animated.View
      role="img"
      aria-label={label}
      style={[styles.vehicle, { transform: [...shifted(place, scale), { rotate: `${heading - 90}deg` }] }]}
    >
      <Image source={image} resizeMode="contain" style={styles.picture} />
    </Animated.View>
  )
}

/**
 * The world's origin sits in the middle of the ground, and ignoring the pointer there lets drags
 * reach the ground's handlers. The vehicle's offsets of -32 and -12 put its anchor on that origin.
 */
const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden', userSelect: 'none', backgroundColor: '#e9efe6' },
  world: { position: 'absolute', left: '50%', top: '50%', pointerEvents: 'none' },
  placed: { position: 'absolute' },
  vehicle: { position: 'absolute', left: -VEHICLE.width * VEHICLE.anchor.x, top: -VEHICLE.height * VEHICLE.anchor.y },
  picture: { width: VEHICLE.width, height: VEHICLE.height },
})
