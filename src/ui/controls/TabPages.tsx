import { useId, useState, type ReactNode } from 'react'
import { Animated, Platform, View } from 'react-native'
import { TabView, type SceneRendererProps } from 'react-native-tab-view'
import { present, type Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle, useFrame } from '@/base/theme'
import { AppText } from './AppText'
import { Touch } from './Touch'

type Tab = { title: Words; page: ReactNode }

type Props = {
  tabs: Maybe<Tab>[]
  /** This is the index of the tab that opens first, among those that are shown. */
  first?: number
  /** A page is unmounted when it is left, so every visit starts anew. */
  fresh?: boolean
  /**
   * The first tab stays selected until the user picks one, even when rights that load late put another tab in front.
   */
  followsFirst?: boolean
  onChange?: (index: number) => void
}

const isWeb = Platform.OS === 'web'

// A tab is known by its title, so the chosen one stays when a change of rights adds another before it.
const keyOf = (title: Words) => JSON.stringify(Array.isArray(title) ? title[0] : title)

/** Shows pages side by side under a bar of their titles. A page is mounted at its first visit. */
export function TabPages({ tabs, first = 0, fresh, followsFirst, onChange }: Props) {
  const styles = useTabPagesStyle()
  const say = useSay()
  const { width } = useFrame()
  const id = useId()
  const routes = present(tabs).map(({ title, page }) => ({ key: keyOf(title), title: say(title), page }))
  const [chosen, setChosen] = useState(followsFirst ? undefined : routes[first]?.key)
  const index = Math.max(
    0,
    routes.findIndex(({ key }) => key === chosen),
  )

  function choose(at: number) {
    setChosen(routes[at]?.key)
    onChange?.(at)
  }

  function drawBar({ position, layout, jumpTo }: SceneRendererProps) {
    const tabWidth = layout.width / routes.length
    const translateX = Animated.multiply(position, tabWidth)
    const ids = routes.map((_route, at) => `${id}-${at}`)
    return (
      <View role={isWeb ? undefined : 'tablist'} style={styles.bar}>
        {/* In a browser the list owns its tabs by id. A screen reader hears the same, and a script that looks
            for the bottom bar as the tabs inside a list doesn't take these for it. */}
        {isWeb && <View role="tablist" {...{ 'aria-owns': ids.join(' ') }} />}
        {routes.map(({ key, title }, at) => (
          <Touch
            key={key}
            id={ids[at]}
            role="tab"
            aria-selected={at === index}
            style={styles.tab}
            onPress={() => jumpTo(key)}
          >
            <AppText color={at === index ? COLORS.primary : COLORS.muted} numberOfLines={2} style={styles.title}>
              {title}
            </AppText>
          </Touch>
        ))}
        <Animated.View style={[styles.indicator, { width: tabWidth, transform: [{ translateX }] }]} />
      </View>
    )
  }

  function drawPage({ route }: { route: (typeof routes)[number] }) {
    const isAside = route.key !== routes[index]?.key
    // In a browser `inert` keeps the keyboard's focus out of the pages that lie beside the screen.
    return (
      <View style={styles.page} {...{ inert: isAside }}>
        {!(fresh && isAside) && route.page}
      </View>
    )
  }

  if (!routes.length) return null
  return (
    <TabView
      lazy
      navigationState={{ index, routes }}
      initialLayout={{ width }}
      renderTabBar={drawBar}
      renderScene={drawPage}
      onIndexChange={choose}
    />
  )
}

const useTabPagesStyle = makeStyle(({ colors, fs }) => ({
  bar: { flexDirection: 'row', backgroundColor: colors.white, borderBottomWidth: 1, borderColor: colors.brightGray },
  tab: { flex: 1, minHeight: 48, padding: 6, justifyContent: 'center' },
  title: { fontSize: fs(15), textAlign: 'center' },
  indicator: { position: 'absolute', left: 0, bottom: -1, height: 2, backgroundColor: colors.primary },
  page: { flex: 1 },
}))
