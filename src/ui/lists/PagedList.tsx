import { FlashList, type FlashListRef } from '@shopify/flash-list'
import {
  Activity,
  memo,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
  type ComponentType,
  type ReactElement,
  type Ref,
} from 'react'
import { ActivityIndicator, Platform, View, type ViewStyle } from 'react-native'
import type { Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { KeyboardScroll } from '@/device/KeyboardScroll'
import type { IconAction } from '../cards/IconRow'
import { AppText } from '../controls/AppText'
import { EmptyView } from '../controls/EmptyView'
import { IconButton } from '../controls/Touch'
import { useBottomInset } from '../hooks/useBottomInset'
import { useHandlers } from '../hooks/useHandlers'
import { useInFront } from '../hooks/useInFront'
import { keysOf, type List } from './list'
import { listCell } from './ListCell'
import { Pagination } from './Pagination'
import { RefreshButton } from './RefreshButton'
import { SwipeRow, useSkipHint } from './SwipeRow'
import { TryAgain } from './TryAgain'

/**
 * A hidden FlashList can't be scrolled. It keeps drawing the positions that it last showed, and throws if one of them no
 * longer exists. This key changes when the list starts again or loses rows while it is hidden, so that it is remounted.
 */
function useListKey(count: number, isHidden: boolean, resultOf?: string) {
  const [last, setLast] = useState({ count, isHidden, resultOf, key: 0 })
  if (isHidden !== last.isHidden || count !== last.count || resultOf !== last.resultOf) {
    const isOther = (count < last.count || resultOf !== last.resultOf) && (isHidden || last.isHidden)
    setLast({ count, isHidden, resultOf, key: last.key + (isOther ? 1 : 0) })
  }
  return last.key
}

export type CardProps<Row, On = object> = { row: Row; index: number } & On

export type PagedListProps<Row, On> = {
  list: List<Row>
  card: ComponentType<CardProps<NoInfer<Row>, NoInfer<On>>>
  /**
   * These props are passed to every card, and need no memo. A card renders again when a value here changes, but not
   * when a function does, so pass the ticked ids rather than an `isTicked` function.
   */
  on?: On
  /** These words complete the sentence "Sorry, we couldn't find any …". */
  empty: Words
  /** This message replaces that whole sentence. */
  emptyMessage?: Words
  /** This is shown above the first row, and scrolls with the rows. */
  top?: Maybe<ReactElement>
  /** This is shown below the last row, and scrolls with the rows. */
  bottom?: Maybe<ReactElement>
  /** A swipe uncovers these actions behind a row. The first row shows them once, as a hint. */
  swipe?: (row: NoInfer<Row>) => Maybe<IconAction>[]
  /** When this is set, a growing list ends with "No More Records". */
  showsEnd?: boolean
  /** A button that leads back to the top shows once the list is scrolled this far. */
  toTopAfter?: number

  /** This is called on a pull to refresh, in addition to the reload. */
  onPull?: () => void
  /** The cards are laid out as a grid with this many columns. */
  columns?: number
  /** This replaces the margins that the list gives each card and `top`. */
  rowStyle?: ViewStyle
  /** The rows hold unsaved input, so there is no pull to refresh, and the focused field stays above the keyboard. */
  holdsInput?: boolean
  ref?: Ref<ListHandle>
}

export type ListHandle = { scrollToTop(): void; scrollToRow(index: number): void }

const StillCard = memo(function StillCard({ card: Card, ...props }: { card: ComponentType<object> }) {
  return <Card {...props} />
})

// FlashList would hold the former first row in place, and so hide a new row above it.
const FROM_THE_TOP = { disabled: true }

/** Draws the rows of any kind of list, with its spinner, empty view, "Try Again" and pager. */
export function PagedList<Row, On extends object = object>({ ref, ...props }: PagedListProps<Row, On>) {
  const { list, card, empty, top, swipe, showsEnd = true, toTopAfter, onPull, holdsInput } = props
  const { rows, status, reason, refreshing, ended, more, pager, resultOf, idOf } = list
  const styles = usePagedListStyle()
  const { rowStyle = styles.row } = props
  const say = useSay()
  const isHidden = !useInFront() && Platform.OS === 'web'
  const listKey = useListKey(rows.length, isHidden, resultOf)
  const keys = useMemo(() => keysOf(rows, idOf), [rows, idOf])
  const inset = useBottomInset()
  const on = useHandlers(props.on ?? {})

  const skipHint = useSkipHint()
  const scroller = useRef<FlashListRef<Row>>(null)
  const [isFarDown, setFarDown] = useState(false)
  const scrollToTop = () => scroller.current?.scrollToOffset({ offset: 0, animated: true })
  const scrollToRow = (index: number) => void scroller.current?.scrollToIndex({ index, animated: false })
  useImperativeHandle(ref, () => ({ scrollToTop, scrollToRow }))
  // A search scrolls away from the list's end before its reply arrives, or the second page would be requested at once.
  const searched = list.search?.text
  useEffect(() => void scroller.current?.scrollToOffset({ offset: 0, animated: false }), [resultOf, searched])

  const [isPulled, setPulled] = useState(false)
  function pull() {
    setPulled(true)
    list.refresh()
    onPull?.()
  }
  function endReached() {
    setPulled(false)
    more()
  }

  function scrolled(offset: number) {
    setFarDown(offset > (toTopAfter ?? Infinity))
    // Once the list is scrolled, its first row would give the hint out of sight or under the finger.
    if (swipe && offset > 0) skipHint()
  }

  function drawRow({ item: row, index }: { item: Row; index: number }) {
    const drawn = <StillCard card={card as ComponentType<object>} {...{ ...on, row, index }} />
    return (
      <View style={rowStyle}>
        {swipe ? (
          <SwipeRow id={keys[index]} actions={swipe(row)} hint={index === 0}>
            {drawn}
          </SwipeRow>
        ) : (
          drawn
        )}
      </View>
    )
  }

  const tryAgain = status === 'failed' && <TryAgain load={{ reload: more, reason }} isAlone={!rows.length} />
  // Whoever pulls is at the list's top, and wouldn't see a failure at its end.
  const atTop = isPulled && tryAgain
  const foot =
    status === 'loading' && !refreshing ? (
      <ActivityIndicator color={COLORS.primary} style={styles.spinner} aria-label={say('loading')} />
    ) : showsEnd && ended && rows.length ? (
      <AppText color={COLORS.text} style={styles.end}>
        {say('no_more_records')}
      </AppText>
    ) : null

  return (
    <View style={styles.fill}>
      {!holdsInput && <RefreshButton onPress={pull} isBusy={refreshing} />}
      <View style={styles.fill}>
        {/* A covered page has no height in a browser, where the list would then draw every row. */}
        <Activity mode={isHidden ? 'hidden' : 'visible'}>
          <FlashList
            key={listKey}
            ref={scroller}
            data={rows}
            numColumns={props.columns}
            // When the rows go while the list is covered, FlashList still asks for the keys of their positions.
            keyExtractor={(_, index) => keys[index] ?? `at ${index}`}
            renderItem={drawRow}
            CellRendererComponent={listCell()}
            onEndReached={status === 'failed' || !rows.length ? undefined : endReached}
            onEndReachedThreshold={0.5}
            onRefresh={holdsInput ? undefined : pull}
            renderScrollComponent={holdsInput ? KeyboardScroll : undefined}
            refreshing={refreshing}
            onScroll={({ nativeEvent }) => scrolled(nativeEvent.contentOffset.y)}
            maintainVisibleContentPosition={FROM_THE_TOP}
            keyboardShouldPersistTaps="handled"
            // A keyboard can scroll rows without buttons only if the list itself takes the focus.
            tabIndex={Platform.OS === 'web' ? 0 : undefined}
            contentContainerStyle={styles.rows}
            ListHeaderComponent={
              top || atTop ? (
                <View style={rowStyle}>
                  {atTop}
                  {top}
                </View>
              ) : null
            }
            ListEmptyComponent={
              status === 'ready' ? <EmptyView actionName={empty} extraMessage={props.emptyMessage} /> : null
            }
            ListFooterComponent={
              <View style={{ paddingBottom: 12 + (pager ? 0 : inset) }}>
                {!atTop && tryAgain}
                {foot}
                {props.bottom || null}
              </View>
            }
          />
        </Activity>
        {isFarDown && (
          <IconButton
            icon="chevronUpSolidIcon"
            label={say('scroll_to_top')}
            color={COLORS.white}
            style={[styles.toTop, { marginBottom: pager ? 0 : inset }]}
            onPress={scrollToTop}
          />
        )}
      </View>
      {pager && <Pagination {...pager} />}
    </View>
  )
}

const usePagedListStyle = makeStyle(({ colors }) => ({
  fill: { flex: 1 },
  rows: { paddingTop: 6 },
  row: { paddingHorizontal: 16, paddingVertical: 6 },
  spinner: { padding: 24 },
  end: { padding: 24, textAlign: 'center' },
  toTop: {
    position: 'absolute',
    right: 16,
    bottom: 40,
    width: 45,
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: colors.primary,
    ...SHADOW.shadow2,
  },
}))
