import { NavigationContext } from '@react-navigation/native'
import { FlashList } from '@shopify/flash-list'
import { Activity, useCallback, useContext, useSyncExternalStore, type ComponentType, type ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, Platform, View, type ViewStyle } from 'react-native'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { EmptyView } from '../controls/EmptyView'
import { RefreshButton } from './RefreshButton'
import { TryAgain } from './TryAgain'
import type { Paged } from './usePagedList'

/** Whether the screen around is the one in front; always so outside of any, as in a sheet. */
function useInFront() {
  const navigation = useContext(NavigationContext)
  const watch = useCallback(
    (tell: () => void) => {
      const heard = navigation && [navigation.addListener('focus', tell), navigation.addListener('blur', tell)]
      return () => heard?.forEach((stop) => stop())
    },
    [navigation],
  )
  return useSyncExternalStore(watch, () => navigation?.isFocused() ?? true)
}

type Props<Row, On> = {
  list: Paged<Row>
  card: ComponentType<{ row: Row; index: number } & On>
  /** the card's handlers: a stable object */
  on?: On
  /** what the list holds, translated: "Sorry, we couldn't find any …" */
  empty?: string
  header?: ReactElement
  contentStyle?: ViewStyle
}

const NOTHING = {}
const idOf = (row: any, index: number) => String(row.id ?? index)

export function PagedList<Row, On extends object = object>({
  list,
  card: Card,
  on = NOTHING as On,
  ...look
}: Props<Row, On>) {
  const { empty, header, contentStyle } = look
  const style = usePagedListStyle()
  const { t } = useTranslation()
  const inFront = useInFront()
  const { rows, status, refreshing, ended, more, reload } = list
  const drawCard = useCallback(
    ({ item, index }: { item: Row; index: number }) => <Card row={item} index={index} {...on} />,
    [Card, on],
  )
  const foot =
    status === 'failed' ? (
      <TryAgain onPress={more} />
    ) : status === 'loading' && !refreshing ? (
      <ActivityIndicator color={COLORS.primary} style={style.spinner} aria-label="Loading" />
    ) : ended && rows.length ? (
      <AppText color={COLORS.text} style={style.end}>
        {t('no_more_records')}
      </AppText>
    ) : null

  return (
    <View style={style.fill}>
      <RefreshButton onPress={reload} isBusy={refreshing} />
      {/* a covered page has no height in a browser: the list would draw every row */}
      <Activity mode={inFront || Platform.OS !== 'web' ? 'visible' : 'hidden'}>
        <FlashList
          data={rows}
          keyExtractor={idOf}
          renderItem={drawCard}
          onEndReached={status === 'failed' || !rows.length ? undefined : more}
          onEndReachedThreshold={0.4}
          onRefresh={reload}
          refreshing={refreshing}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={contentStyle}
          ListHeaderComponent={header}
          ListEmptyComponent={status === 'ready' ? <EmptyView actionName={empty} /> : null}
          ListFooterComponent={foot}
        />
      </Activity>
    </View>
  )
}

const usePagedListStyle = makeStyle(() => ({
  fill: { flex: 1 },
  spinner: { padding: 24 },
  end: { padding: 24, textAlign: 'center' },
}))
