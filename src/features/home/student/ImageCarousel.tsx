/*
 * Shows the pictures of events in a strip that moves on by itself, with a dot for each. The timer,
 * the dots and the user's finger just scroll the strip; `follow` then derives the current picture
 * from the offset. So the scroll position decides which dot is marked, where the timer goes next
 * and which pictures are loaded.
 */
import { useEffect, useRef, useState } from 'react'
import { ScrollView, View, type NativeScrollEvent } from 'react-native'
import { useDashboardEventsMutation } from '@/api/endpoints/dashboards'
import { useSay } from '@/base/texts/words'
import { makeStyle, useFrame } from '@/base/theme'
import { SchoolPicture } from '@/ui/controls/SchoolPicture'
import { Touch } from '@/ui/controls/Touch'
import { viewImages } from '@/ui/dialogs/questions'
import { listOf } from '../lines'
import { useSectionLoad } from '../useSectionLoad'
import type { SectionProps } from './slots'
import { StudentSection } from './StudentSection'

const SHOWS_FOR = 3000
const MARGIN = 6
/**
 * One scroll step: a picture plus its margin on both sides. On a 400 wide screen that is 400 - 40
 * + 12 = 372, of which the box takes 360. `Strip` and the style both use it, and their screen
 * widths must agree or the offsets drift from the pictures.
 */
const pageWidth = (screen: number) => screen - 40 + 2 * MARGIN

export function ImageCarousel({ refreshCount }: SectionProps) {
  const load = useSectionLoad(
    useDashboardEventsMutation(),
    ({ branch_id, academic_year_id }) => ({ branch_id, academic_year: academic_year_id }),
    refreshCount,
  )
  // An event without a picture adds an empty array, which `flatMap` drops.
  const images = listOf(load.data?.data).flatMap(({ attachment_url }) => attachment_url || [])
  return (
    <StudentSection optional={{ load, isEmpty: !images.length }} delay={0}>
      <Strip images={images} />
    </StudentSection>
  )
}

function Strip({ images }: { images: string[] }) {
  const styles = useImageCarouselStyle()
  const page = pageWidth(useFrame().width)
  const say = useSay()
  const strip = useRef<ScrollView>(null)
  const [current, setCurrent] = useState(0)
  // A picture is fetched only when it is about to be shown.
  const [reached, setReached] = useState(0)
  const count = images.length

  // The timer starts anew when `current` changes, so a picture the user swiped to gets its full 3
  // seconds. The remainder leads back to the start: at index 2 of 3, (2 + 1) % 3 = 0.
  useEffect(() => {
    const timer = setInterval(() => strip.current?.scrollTo({ x: ((current + 1) % count) * page }), SHOWS_FOR)
    return () => clearInterval(timer)
  }, [current, count, page])

  function follow({ contentOffset }: NativeScrollEvent) {
    // Rounding switches at half a page: with 372 wide pages an offset of 200 is picture 1. The
    // bounds catch a bounce past either end, where -200 would give -1.
    const shown = Math.min(count - 1, Math.max(0, Math.round(contentOffset.x / page)))
    setCurrent(shown)
    // This index does not fall when the user scrolls back, so loaded pictures stay mounted. At the
    // start pictures 0 and 1 are.
    setReached((furthest) => Math.max(furthest, shown))
  }

  return (
    <View>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
      >
        {images.map((uri, i) => (
          <Touch key={i} aria-label={`${say('image')} ${i + 1}`} opacity={1} onPress={() => viewImages([uri], 0)}>
            <View style={styles.box}>
              {i <= reached + 1 && <SchoolPicture source={{ uri }} style={styles.image} />}
            </View>
          </Touch>
        ))}
      </ScrollView>
      <View role="radiogroup" style={styles.dots}>
        {images.map((_uri, i) => (
          <Touch
            key={i}
            role="radio"
            aria-label={`${say('image')} ${i + 1}`}
            aria-checked={i === current}
            style={styles.dotRoom}
            onPress={() => strip.current?.scrollTo({ x: i * page })}
          >
            <View style={[styles.dot, i === current && styles.currentDot]} />
          </Touch>
        ))}
      </View>
    </View>
  )
}

const useImageCarouselStyle = makeStyle(({ colors, width }) => ({
  box: {
    width: pageWidth(width) - 2 * MARGIN,
    height: 160,
    marginHorizontal: MARGIN,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.brightGray,
  },
  image: { flex: 1 },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginBottom: -12 },
  dotRoom: { paddingHorizontal: 4, paddingVertical: 12 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#E0E0E0' },
  currentDot: { backgroundColor: '#1976D2' },
}))
