/*
 * Lists the notices that reached one person, as a paged, searchable list with a tab for each kind
 * of notice when there are several. A single list serves every tab: the chosen tab sets the `type`
 * in the request body, and the same page element is drawn under whichever tab is open. Pressing a
 * card opens the detail screen with both the id and the record.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { useGetNoticeHistoryMutation, type NoticeRecord } from '@/api/endpoints/notices'
import type { DataTablesQuery } from '@/api/paged'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { usePermissionAccess } from '@/session/rights/load'
import { usePlace } from '@/session/scope'
import { viewAction } from '@/ui/cards/actions'
import { Card } from '@/ui/cards/Card'
import { Enter } from '@/ui/controls/Enter'
import { TabPages } from '@/ui/controls/TabPages'
import { PagedList, type CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { CustomHeaderSearch } from '@/ui/pickers/CustomHeaderSearch'
import { BoxedHtml, NoticeHead } from './pieces'

/**
 * `order.column` is an index into `columns`: 0 is the id and 1 is `create_at`, so the sort is by
 * creation time, latest first. Putting another column before `create_at` would change the sort.
 */
const NEWEST_FIRST: DataTablesQuery = {
  order: [{ column: 1, dir: 'desc' }],
  columns: [
    { data: 'id', name: '' },
    ...['create_at', 'title', 'description'].map((data) => ({ data, name: `notes.${data}` })),
    { data: 'created_by', name: 'createdBy', searchable: false, orderable: false, search: { value: '', regex: false } },
  ],
}

/**
 * No heading is passed, so NoticeHead sets the view button at the end of the head instead of on a
 * heading line.
 */
const NoticeHistoryCard = ({
  row,
  gotoNoticeView,
}: CardProps<NoticeRecord, { gotoNoticeView: (item: NoticeRecord) => void }>) => (
  <Enter by="left">
    <Card>
      <NoticeHead notice={row} actions={[viewAction(() => gotoNoticeView(row))]} />
      <BoxedHtml label="title" html={row.title} />
      <BoxedHtml label="description" html={row.description} />
    </Card>
  </Enter>
)

/**
 * `kinds` needs at least one entry, because the request reads `kinds[tab]` from the first render
 * on.
 */
type Props = {
  title: Words
  userType: 'students' | 'users'
  id: Id
  /** These kinds of notice are shown. With more than one, each gets a tab. */
  kinds: { kind: number; title: Words }[]
}

export function NoticeHistory({ title, userType, id, kinds }: Props) {
  const place = usePlace()
  const { navigate } = useNavigation()
  const { getPermissionAccess } = usePermissionAccess()
  // An index into `kinds`, not a kind itself.
  const [tab, setTab] = useState(0)
  // The body is rebuilt on each render from the current tab. For a student, tab 0 asks for school
  // notices and tab 1 for class notices.
  const list = usePagedList({
    call: useGetNoticeHistoryMutation(),
    body: { ...place, user_type: userType, type: kinds[tab]!.kind, ids: [id], ...NEWEST_FIRST },
    read: 'nested',
    search: { wait: 500, lower: true },
  })

  // `showsEnd` compares the loaded rows with the server's total, which may come as text. Before a
  // reply the total is undefined, `Number` makes it NaN, and NaN equals nothing, so the end isn't
  // announced early.
  const page = (
    <PagedList
      list={list}
      card={NoticeHistoryCard}
      on={{
        // The record travels along with the id so that the detail screen can show it even when its
        // own load fails.
        gotoNoticeView: (item: NoticeRecord) => navigate(ROUTES.noticeShow, { id: item.id, type: 'notice', item }),
      }}
      empty="noticeHistory.title"
      showsEnd={list.rows.length === Number(list.reply?.data?.original?.recordsTotal)}
      onPull={getPermissionAccess}
    />
  )
  // `list.search` is asserted to exist because the list above was created with a `search` setting;
  // removing that setting would break this header.
  return (
    <View style={{ flex: 1, backgroundColor: COLORS.mainBg }}>
      <CustomHeaderSearch screenName={title} value={list.search!.text} onChangeText={list.search!.setText} />
      {kinds.length > 1 ? (
        <TabPages fresh tabs={kinds.map(({ title }) => ({ title, page }))} onChange={setTab} />
      ) : (
        page
      )}
    </View>
  )
}
