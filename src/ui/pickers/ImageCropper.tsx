/*
 * A full-screen dialog lays a movable frame over a photo and hands the chosen frame to its caller.
 * The outer component holds the frame as fractions of the photo and measures the free area,
 * without which the photo cannot be placed. The inner component converts the fractions to screen
 * points for drawing, and sends each drag through `dragFrame` to get new fractions. The caller
 * hears nothing during the drags: only the confirm button calls `onCrop`, while cancel just closes
 * the dialog.
 */
import { useState } from 'react'
import { Image, View, type GestureResponderEvent, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { closeModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'
import { dragFrame, WHOLE, type CropFrame, type Edge, type Size } from './cropFrame'
import { MODAL } from '../dialogs/modal'

export type ImageCropperParams = {
  /**
   * The width and height are used here only for scale and proportions, but the crop picker also
   * passes them to `toPixels`, so they must be the photo's real pixel size.
   */
  photo: Size & { uri: string }
  onCrop: (frame: CropFrame) => void
}

const TITLE = 'Crop your photo'
const GRIP = 44
const SIDES: Edge[] = ['left', 'top', 'right', 'bottom']
const CORNERS: Edge[][] = [
  ['left', 'top'],
  ['right', 'top'],
  ['left', 'bottom'],
  ['right', 'bottom'],
]
/**
 * Corners come last and so lie on top of the sides. In a frame 48 points wide, a corner grip
 * reaches 22 points inwards and the top side's grip begins at 2, so the corner wins the touch
 * where they overlap.
 */
const GRIPS = [...SIDES.map((side) => [side]), ...CORNERS]

/** The crop frame is moved by dragging it, and resized by its corners and sides. */
export default function ImageCropper({ modal }: { modal: { params: ImageCropperParams } }) {
  const { photo, onCrop } = modal.params
  const styles = useImageCropperStyle()
  const say = useSay()
  const { top, bottom } = useSafeAreaInsets()
  // This stays undefined until the first layout, and the photo is not drawn before that. A later
  // layout, as after a rotation, changes only the scale, since the frame is kept in fractions.
  const [room, setRoom] = useState<Size>()
  const [frame, setFrame] = useState(WHOLE)

  const close = () => closeModal(MODALS.imageCropper)
  function crop() {
    onCrop(frame)
    close()
  }

  return (
    <View
      style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}
      role="dialog"
      {...MODAL}
      aria-label={TITLE}
    >
      <View style={styles.bar}>
        <IconButton icon="xmark" label={say('cancel')} size={22} color={COLORS.white} onPress={close} />
        <AppText size={18} fontWeight="semiBold" color={COLORS.white}>
          {TITLE}
        </AppText>
        <IconButton icon="check" label={say('confirm')} size={22} color={COLORS.white} onPress={crop} />
      </View>
      <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
        {room && <FramedPhoto photo={photo} room={room} frame={frame} onChange={setFrame} />}
      </View>
    </View>
  )
}

type Props = { photo: ImageCropperParams['photo']; room: Size; frame: CropFrame; onChange: (frame: CropFrame) => void }

function FramedPhoto({ photo, room, frame, onChange }: Props) {
  const styles = useImageCropperStyle()
  // This holds the frame and the finger's position at the start of a drag. Each move is worked out
  // from that start and not from the previous move, so an edge that was stopped at the rim meets
  // the finger again when it comes back.
  const [from, setFrom] = useState({ frame, pageX: 0, pageY: 0 })
  // The smaller ratio lets the whole photo fit. The 66 points taken off leave at least 33 on each
  // side, enough for the 22 by which a grip sticks out at the rim. A photo of 3340 by 2000 in an
  // area of 400 by 600 gets min(0.1, 0.267) = 0.1 and is shown as 334 by 200.
  const scale = Math.min((room.width - GRIP * 1.5) / photo.width, (room.height - GRIP * 1.5) / photo.height)
  const shown = { width: photo.width * scale, height: photo.height * scale }
  // These are screen points from the photo's own top left corner, while `inRoom` has the same box
  // measured from the corner of the whole area.
  const kept = {
    left: frame.left * shown.width,
    top: frame.top * shown.height,
    width: (frame.right - frame.left) * shown.width,
    height: (frame.bottom - frame.top) * shown.height,
  }
  // A phone ignores touches outside a view's parent, so the frame and grips are laid out in the whole area.
  const origin = { left: (room.width - shown.width) / 2, top: (room.height - shown.height) / 2 }
  const inRoom = { ...kept, left: origin.left + kept.left, top: origin.top + kept.top }

  // Centres a grip on the edges it holds. Along each axis the share is 0 at the first edge, 1 at
  // the last and 0.5 when neither is held, so ['right'] gives 1 and 0.5, the middle of the right
  // side.
  function gripAt(held: Edge[]): ViewStyle {
    const share = (first: Edge, last: Edge) => (held.includes(first) ? 0 : held.includes(last) ? 1 : 0.5)
    return {
      left: inRoom.left + share('left', 'right') * kept.width - GRIP / 2,
      top: inRoom.top + share('top', 'bottom') * kept.height - GRIP / 2,
    }
  }

  // Makes the touch handlers for one set of edges. The frame itself passes all four sides, which
  // `dragFrame` treats as a move without resizing.
  const drags = (held: Edge[]) => ({
    onStartShouldSetResponder: () => true,
    // Refusing to give up the touch keeps a drag from being taken over by another view halfway.
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      setFrom({ frame, pageX, pageY })
    },
    onResponderMove: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      // `dragFrame` needs the shown size, not the photo's pixels, because the finger's way is
      // measured in screen points.
      onChange(dragFrame(from.frame, held, { x: pageX - from.pageX, y: pageY - from.pageY }, shown))
    },
  })

  // The photo is drawn twice: once whole and dimmed, and once at full strength inside the clipped
  // frame. The inner copy is shifted back by the frame's offset, so both copies coincide while the
  // frame moves. The outline and the inner copy ignore touches, which leaves them to the frame.
  return (
    <>
      <Image source={{ uri: photo.uri }} resizeMethod="resize" style={[styles.dropped, origin, shown]} />
      <View style={[styles.kept, inRoom]} testID="crop-frame" {...drags(SIDES)}>
        <View pointerEvents="none" style={[styles.placed, shown, { left: -kept.left, top: -kept.top }]}>
          <Image source={{ uri: photo.uri }} resizeMethod="resize" style={shown} />
        </View>
      </View>
      <View pointerEvents="none" style={[styles.outline, inRoom]} />
      {GRIPS.map((held) => (
        <View key={held.join()} testID={`crop-${held.join('-')}`} style={[styles.grip, gripAt(held)]} {...drags(held)}>
          <View style={held.length > 1 ? styles.corner : styles.side} />
        </View>
      ))}
    </>
  )
}

/**
 * Both components use these styles. `kept` must clip its content, since the copy inside it is as
 * large as the whole shown photo.
 */
const useImageCropperStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, userSelect: 'none' },
  bar: {
    height: 56,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  room: { flex: 1 },
  placed: { position: 'absolute' },
  dropped: { position: 'absolute', opacity: 0.4, backgroundColor: colors.white },
  kept: { position: 'absolute', overflow: 'hidden', backgroundColor: colors.white },
  outline: { position: 'absolute', borderWidth: 1.5, borderColor: colors.white },
  grip: { position: 'absolute', width: GRIP, height: GRIP, alignItems: 'center', justifyContent: 'center' },
  corner: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 3,
    borderColor: colors.white,
    backgroundColor: colors.primary,
  },
  side: {
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.primary,
  },
}))
