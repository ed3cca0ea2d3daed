/*
 * Pages through pictures on the full screen, starting at a given index. The gallery owns the
 * swipes and zooming and reports each page change, which updates the counter and the arrow key
 * handler. Each page first asks for its picture's real size, then draws it as large as the screen
 * allows. Closing is left wholly to the caller's `onClose`.
 */
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Image, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { fitContainer, Gallery, useImageResolution, type GalleryRefType } from 'react-native-zoom-toolkit'
import { sanitizeUrl } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, useFrame } from '@/base/theme'
import { watchArrows } from '@/device/dialogKeys'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'
import { MODAL } from './modal'

export type ImageViewerParams = {
  images?: { url: string }[]
  /** This is the index of the page shown first. */
  inx?: number
  /**
   * Required, because the close button does nothing but call it.
   */
  onClose: () => void
  /** This handles the phone's back button, which otherwise does nothing. */
  onBack?: () => void
}

/** Shows pictures full screen. A swipe turns to the next one, and a pinch or double tap zooms. */
export default function ImageViewer({ modal }: { modal: { params: ImageViewerParams } }) {
  const { images = [], inx = 0, onClose } = modal.params
  const styles = useImageViewerStyle()
  const say = useSay()
  const { top, bottom } = useSafeAreaInsets()
  const pager = useRef<GalleryRefType>(null)
  // Zero-based, like `inx`; the counter adds one.
  const [page, setPage] = useState(inx)

  // The handler closes over `page`, so it is set up anew after each turn. On page 2 a step of 1
  // asks for page 3. With a stale page, repeated presses would keep asking for the same one.
  useEffect(() => watchArrows((step) => pager.current?.setIndex(page + step)), [page])

  return (
    <View style={styles.screen} role="dialog" {...MODAL} aria-label={say('view_image')}>
      {images.length > 0 && (
        <GestureHandlerRootView>
          <Gallery
            ref={pager}
            data={images}
            initialIndex={inx}
            windowSize={3}
            gap={16}
            maxScale={4}
            renderItem={renderPage}
            onIndexChange={setPage}
          />
        </GestureHandlerRootView>
      )}
      {images.length > 1 && (
        <AppText color={COLORS.white} style={[styles.count, { top: top + 16 }]}>
          {page + 1} / {images.length}
        </AppText>
      )}
      <IconButton
        icon="xmark"
        label={say('cancel')}
        size={20}
        color={COLORS.white}
        style={[styles.close, { bottom: bottom + 30 }]}
        onPress={onClose}
      />
    </View>
  )
}

/**
 * Stands in both for an entry with an empty address and for a picture whose size can't be read.
 */
const NO_PICTURE = <AppIcon name="fileImageSolidIcon" size={64} color={COLORS.modalClose} />

/**
 * Defined outside the component, so the gallery gets the same function on every render. The hooks
 * sit in `Picture` because this is a plain render function.
 */
const renderPage = ({ url }: { url: string }) => (url ? <Picture uri={sanitizeUrl(url)} /> : NO_PICTURE)

function Picture({ uri }: { uri: string }) {
  const say = useSay()
  const frame = useFrame()
  // The size has to be known before drawing, since the layout below depends on the proportions.
  const { isFetching, resolution } = useImageResolution({ uri })
  if (isFetching) return <ActivityIndicator size="large" color={COLORS.primary} />
  if (!resolution) return NO_PICTURE
  // A picture of 4000 by 2000 has the ratio 2, so in a frame of 400 by 800 it becomes 400 by 200.
  // The frame comes from a hook, so the size follows a change of the window.
  const size = fitContainer(resolution.width / resolution.height, frame)
  return <Image source={{ uri }} style={size} resizeMode="contain" alt={say('image')} aria-label={say('image')} />
}

const useImageViewerStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1 },
  count: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: 12,
    paddingVertical: 2,
    borderRadius: 14,
    backgroundColor: colors.blackTrans800,
  },
  close: {
    position: 'absolute',
    alignSelf: 'center',
    width: 35,
    height: 35,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.modalClose,
  },
}))
