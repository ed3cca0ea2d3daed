/*
 * Lays out a ranks screen as a search header above two tabs. It holds no state: the list with its
 * search, the filters and the tick store come in as props, and typing or changing tab goes back
 * out through `search.setText` and `onTab`. Rows are drawn by StudentRankListCard, which receives
 * the ticks through the list.
 */
import type { ReactElement } from 'react'
import { View } from 'react-native'
import type { RankListRow } from '@/api/endpoints/results'
import type { Maybe } from '@/base/present'
import { COLORS } from '@/base/theme'
import type { IconAction } from '@/ui/cards/IconRow'
import { TabPages } from '@/ui/controls/TabPages'
import { RankListFilter } from '@/ui/filters/FilterChips'
import { FilterPanel, type FilterPanelProps } from '@/ui/filters/FilterPanel'
import type { List } from '@/ui/lists/list'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { Search } from '@/ui/lists/useSearch'
import { CustomHeaderSearch } from '@/ui/pickers/CustomHeaderSearch'
import type { RankTab } from './rankQuery'
import { StudentRankListCard, type Ticks } from './StudentRankListCard'

type Props = Pick<FilterPanelProps, 'filters' | 'open'> & {
  list: List<RankListRow> & { search: Search }
  /**
   * The tab's position becomes the query type: index 0 gives 'class' and index 1 gives 'batch', so
   * the order of the tabs matters.
   */
  onTab: (tab: RankTab) => void
  buttons?: Maybe<IconAction>[]
  top?: Maybe<ReactElement>
  /**
   * Without a tick store the cards show no tick box.
   */
  ticks?: Ticks
}

/** Both tabs show the same page, so its state lives in the screen. */
export function RankPage({ list: { search, ...list }, filters, open, onTab, buttons, top, ticks }: Props) {
  // `search` is split off in the parameters because the header uses it; the rest of the list goes
  // to ListScreen.
  const page = (
    <ListScreen
      filters={<FilterPanel filters={filters} open={open} chip={RankListFilter} />}
      top={top}
      list={list}
      card={StudentRankListCard}
      on={{ ticks }}
      empty="data"
    />
  )
  return (
    <View style={{ flex: 1, backgroundColor: COLORS.mainBg }}>
      <CustomHeaderSearch
        screenName="student_rank_list"
        value={search.text}
        onChangeText={search.setText}
        buttons={buttons}
      />
      <TabPages
        fresh
        tabs={[
          { title: 'class_wise', page },
          { title: 'batch_wise', page },
        ]}
        onChange={(index) => onTab(index ? 'batch' : 'class')}
      />
    </View>
  )
}
