import { useNavigation } from '@react-navigation/native'
import { isValidElement, useLayoutEffect, type ReactElement } from 'react'
import { ScrollView, View } from 'react-native'
import type { Maybe } from '@/base/present'
import type { Words } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { usePermissionAccess } from '@/session/rights/load'
import { addAction } from '../cards/actions'
import type { IconAction } from '../cards/IconRow'
import { FilterPanel } from '../filters/FilterPanel'
import type { Filters } from '../filters/useFilters'
import { useHeader } from '../hooks/useHeader'
import { CustomHeaderSearch } from '../pickers/CustomHeaderSearch'
import { FindBox } from '../pickers/OptionList'
import { PagedList, type PagedListProps } from './PagedList'
import type { Search } from './useSearch'

type HeadProps = {
  /** Without a title, as on a page of `TabPages`, the header isn't changed and the search box is above the rows. */
  title?: Words
  placeholder?: Words
  add?: Maybe<() => void>
  buttons?: Maybe<IconAction>[]
}

type Props<Row, On> = HeadProps &
  Omit<PagedListProps<Row, On>, 'onPull'> & {
    /**
     * This is the result of `useFilters`, or the screen's own panel.
     * It stays fixed above the rows, whereas `top` scrolls.
     */
    filters?: Maybe<Filters | ReactElement>
    /** A pull to refresh reloads the user's rights too. */
    reloadsRights?: boolean
  }

/** Draws a whole screen for any kind of list: the header, search, filters, rows and pager. */
export function ListScreen<Row, On extends object>(props: Props<Row, On>) {
  const { title, placeholder, add, buttons, filters, reloadsRights, ...rows } = props
  const styles = useListScreenStyle()
  const { getPermissionAccess } = usePermissionAccess()
  return (
    <View style={styles.screen}>
      <Head title={title} placeholder={placeholder} add={add} buttons={buttons} search={rows.list.search} />
      {!!filters && (
        <ScrollView style={styles.filters} keyboardShouldPersistTaps="handled" alwaysBounceVertical={false}>
          {isValidElement(filters) ? filters : <FilterPanel filters={filters as Filters} />}
        </ScrollView>
      )}
      <PagedList {...rows} onPull={reloadsRights ? getPermissionAccess : undefined} />
    </View>
  )
}

function Head({ title, placeholder = 'search_here', add, buttons = [], search }: HeadProps & { search?: Search }) {
  const navigation = useNavigation()
  const headerShown = title && !search
  useLayoutEffect(() => {
    if (headerShown !== undefined) navigation.setOptions({ headerShown })
  }, [navigation, headerShown])

  const actions = [...buttons, add && addAction(add)]
  if (!title) return search && <FindBox find={search} placeholder={placeholder} />
  return (
    <>
      <StackHeader title={title} buttons={search ? [] : actions} />
      {search && (
        <CustomHeaderSearch
          screenName={title}
          placeholder={placeholder}
          value={search.text}
          onChangeText={search.setText}
          buttons={actions}
        />
      )}
    </>
  )
}

function StackHeader({ title, buttons }: { title: Words; buttons: Maybe<IconAction>[] }) {
  useHeader(title, buttons)
  return null
}

const useListScreenStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.mainBg },
  // However many chips are open, the rows keep the larger part of a small screen.
  filters: { flexGrow: 0, flexShrink: 0, maxHeight: '40%' },
}))
