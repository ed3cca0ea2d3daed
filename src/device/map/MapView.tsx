/*
 * Shows Google's street map on a phone if the build has a key, and otherwise the plain map with
 * the same props. A parent steers the street map through the ref, whose methods become camera
 * calls, while pins, path and vehicle arrive as props. A pin's picture is frozen shortly after
 * mounting. The vehicle keeps its own animated position, which glides to each new point.
 */
import { memo, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Image, Platform, StyleSheet } from 'react-native'
import NativeMap, { AnimatedRegion, Marker, MarkerAnimated, Polyline, PROVIDER_GOOGLE } from 'react-native-maps'
import { fitToCoordinatesParams, INITIAL_REGION } from '@/base/constants'
import { getEnvConfig } from '@/base/settings'
import { COLORS } from '@/base/theme'
import { bounded, FOLLOW_SPANS, GO_TO_MS, PATH_WIDTH, PIN, VEHICLE, ZOOM } from './geometry'
import type { MapProps, Pin, Vehicle } from './geometry'
import { PlainMap } from './PlainMap'

/**
 * An animated region has spans as well as a point. A marker has no extent, so they stay zero.
 */
const NO_SPANS = { latitudeDelta: 0, longitudeDelta: 0 }
const FIRST_DRAWING_MS = 500

/** The street map crashes without an API key, so a build that has none gets the plain map. */
export function MapView(props: MapProps) {
  const hasKey = getEnvConfig(Platform.OS === 'ios' ? 'MAPS_KEY_IOS' : 'MAPS_KEY_ANDROID')
  return hasKey ? <StreetMap {...props} /> : <PlainMap {...props} />
}

function StreetMap({ pins, vehicle, path, onReady, ref }: MapProps) {
  const map = useRef<NativeMap>(null)

  // Until the native map is mounted its ref is null, and these calls do nothing.
  useImperativeHandle(ref, () => ({
    fit: (points) => map.current?.fitToCoordinates(points, fitToCoordinatesParams),
    follow: (point, duration) => map.current?.animateToRegion({ ...point, ...FOLLOW_SPANS }, duration),
    // The step is relative, so the current camera must be read first. With the upper limit of
    // 16.7, a step of 1 from zoom 16 ends at 16.7. A camera that reports no zoom is left alone.
    zoomBy: (step) =>
      void map.current
        ?.getCamera()
        .then((camera) => camera.zoom && map.current?.animateCamera({ ...camera, zoom: bounded(camera.zoom + step) }))
        .catch((error) => console.log('ERROR [zoom] : ', error)),
    // The heading is read and passed back, so that a map the user has turned keeps its direction.
    goTo: (center) =>
      void map.current
        ?.getCamera()
        .then(({ heading }) => map.current?.animateCamera({ center, heading, zoom: ZOOM.most }, { duration: GO_TO_MS }))
        .catch((error) => console.log('ERROR [goToDriverCurrentPosition] : ', error)),
  }))

  return (
    <NativeMap
      ref={map}
      provider={PROVIDER_GOOGLE}
      googleRenderer="LATEST"
      initialRegion={INITIAL_REGION}
      minZoomLevel={ZOOM.least}
      maxZoomLevel={ZOOM.most}
      showsUserLocation={false}
      toolbarEnabled={false}
      style={styles.map}
      onMapReady={onReady}
    >
      {!!path?.length && <Polyline coordinates={path} strokeColor={COLORS.googleBlue600} strokeWidth={PATH_WIDTH} />}
      {pins.map((pin) => (
        <StillPin key={pin.key} pin={pin} />
      ))}
      {vehicle && <NavigationMarker {...vehicle} />}
    </NativeMap>
  )
}

/**
 * The memo compares the `pin` object by identity, so a pin is rendered again only when its object
 * is replaced or its own state changes.
 */
const StillPin = memo(function StillPin({ pin }: { pin: Pin }) {
  // The map takes a snapshot of a marker's view, which would be blank before the view's first drawing.
  const [isDrawn, setDrawn] = useState(false)
  useEffect(() => {
    // The timer is cleared on unmounting, so it can't set the state of a pin that is gone.
    const timer = setTimeout(() => setDrawn(true), FIRST_DRAWING_MS)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Marker coordinate={pin.at} anchor={PIN.anchor} tracksViewChanges={!isDrawn}>
      {pin.view}
    </Marker>
  )
})

function NavigationMarker({ at: { latitude, longitude }, heading, glide = 0, image, label }: Vehicle) {
  // The region is made once, at the first point, so the marker appears in place. Later points
  // reach it only through the animation below.
  const [place] = useState(() => new AnimatedRegion({ latitude, longitude, ...NO_SPANS }))
  const [isLoaded, setLoaded] = useState(false)
  // The effect depends on the numbers and not on the `at` object, so a new object with the same
  // coordinates doesn't restart the glide.
  useEffect(() => {
    // The library's types ask for a `toValue`, which it then takes from the region's fields.
    place.timing({ latitude, longitude, ...NO_SPANS, toValue: 0, duration: glide, useNativeDriver: false }).start()
  }, [place, latitude, longitude, glide])

  // The image points right, which is a heading of 90 degrees. A vehicle going north has heading 0,
  // is turned by -90 and so points up.
  return (
    <MarkerAnimated
      // The marker accepts an animated region, though its types don't say so.
      coordinate={place as never}
      anchor={VEHICLE.anchor}
      rotation={heading - 90}
      zIndex={9999}
      flat
      tracksViewChanges={!isLoaded}
      accessibilityLabel={label}
    >
      <Image
        source={image}
        resizeMode="contain"
        fadeDuration={0}
        style={styles.picture}
        onLoad={() => setLoaded(true)}
      />
    </MarkerAnimated>
  )
}

const styles = StyleSheet.create({ map: { flex: 1 }, picture: { width: VEHICLE.width, height: VEHICLE.height } })
