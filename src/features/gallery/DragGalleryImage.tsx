/*
 * Lets the user change the order of an album's images by dragging cards in a scrolling list. The
 * images come in through the route, and `useImageOrder` holds the order that is shown. When a drag
 * ends, the grid hands over the full list in its new order, and the hook takes it from there. The
 * hook also receives the opener's `getEventDetails`.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated, { useAnimatedRef, useAnimatedStyle } from 'react-native-reanimated'
import Sortable, { useItemContext } from 'react-native-sortables'
import type { AlbumImage } from '@/api/endpoints/gallery'
import { capitalised } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { InfoView } from '@/ui/controls/InfoView'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { useHeader } from '@/ui/hooks/useHeader'
import type { AlbumCard } from './albums'
import { GalleryImage } from './GalleryImage'
import { useImageOrder } from './useImageOrder'

type Props = StaticScreenProps<{ event: AlbumCard; images?: AlbumImage[]; getEventDetails?: () => void }>

/**
 * The animated style below runs on the UI thread and captures what it uses. Two plain strings are
 * captured here in place of the whole colour table.
 */
const { primary, white } = COLORS

/**
 * Keys are made from the image id, not the position, so a card keeps its identity while it moves.
 * The grid needs them as strings.
 */
const keyOf = ({ id }: AlbumImage) => String(id)
/**
 * It stands outside the component so that the grid gets the same function on each render. The
 * number is the position plus one, so index 0 shows 1.
 */
const drawCard = ({ item, index }: { item: AlbumImage; index: number }) => <OrderCard image={item} number={index + 1} />

export default function DragGalleryImage({ route }: Props) {
  // Without images in the route the grid starts empty.
  const { event, images: given = [], getEventDetails } = route.params
  const styles = useDragGalleryImageStyle()
  const inset = useBottomInset()
  // The scroll view and the grid share this ref, which lets the grid scroll the page when a card
  // is dragged to its edge.
  const page = useAnimatedRef<Animated.ScrollView>()
  const [images, drop] = useImageOrder(given, getEventDetails)
  useHeader({ text: capitalised(event.eventname) })

  // Gestures need this root view around them. A drag starts after the finger has rested for 150
  // ms, and moving more than 10 points before that cancels it, so a normal swipe still scrolls the
  // page.
  return (
    <GestureHandlerRootView style={styles.screen}>
      <View style={styles.banner}>
        <InfoView type="info" message="long_press_image_to_change_order" />
      </View>
      <Animated.ScrollView ref={page} contentContainerStyle={{ padding: 16, paddingBottom: 16 + inset }}>
        <Sortable.Grid
          data={images}
          keyExtractor={keyOf}
          renderItem={drawCard}
          rowGap={12}
          scrollableRef={page}
          dragActivationDelay={150}
          dragActivationFailOffset={10}
          activeItemScale={1}
          inactiveItemOpacity={1}
          enableActiveItemSnap={false}
          onDragEnd={({ data }) => drop(data)}
        />
      </Animated.ScrollView>
    </GestureHandlerRootView>
  )
}

function OrderCard({ image, number }: { image: AlbumImage; number: number }) {
  const styles = useDragGalleryImageStyle()
  const say = useSay()
  // This context exists just inside an item of the sortable grid, so the card can't be drawn
  // elsewhere.
  const { isActive } = useItemContext()
  // `isActive` is a shared value, so the border changes colour during a drag without a React
  // render. At rest the border is white like the card, and its constant width keeps the contents
  // from shifting.
  const border = useAnimatedStyle(() => ({ borderColor: isActive.value ? primary : white }))
  return (
    <Animated.View accessible role="img" aria-label={say(['image_number', { number }])} style={[styles.card, border]}>
      <GalleryImage imageUrl={image.attachment_url} width={140} height={100} />
      <View style={styles.badge}>
        <AppText size={13} fontWeight="medium" color={COLORS.primary} selectable={false}>
          {number}
        </AppText>
      </View>
    </Animated.View>
  )
}

const useDragGalleryImageStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.mainBg },
  banner: { padding: 16, paddingBottom: 0 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 8,
    borderWidth: 1,
    borderRadius: 12,
    backgroundColor: colors.white,
    ...SHADOW.shadow1,
  },
  badge: {
    width: 30,
    height: 30,
    marginRight: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.primary,
  },
}))
