/*
 * Lists the people a notice is meant for, with a mark for who has read it, in a tab for employees
 * and, where the notice has them, one for students. The two lists call the same endpoint
 * separately, each with its own paging. They share one search text and one read filter, so a
 * change to either applies to both tabs.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useGetNoticeViewersMutation, type NoticeViewer } from '@/api/endpoints/notices'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { READ_STATUS } from '@/base/tables'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { InfoCard } from '@/ui/cards/InfoCard'
import { ReadMark } from '@/ui/cards/ReadMark'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { TabPages } from '@/ui/controls/TabPages'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { pickOne, viewImages } from '@/ui/dialogs/questions'
import { PagedList, type CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { useSearch } from '@/ui/lists/useSearch'

/**
 * The picker value that stands for no filter. It is kept as a number so that it can be compared
 * with the other statuses, and is swapped for an empty string in the request.
 */
const ALL = 2

/**
 * The avatar can be pressed just when there is an image to enlarge. A person without a roll number
 * gets no subtitle, and `num` lets `is_view` arrive as 1 or '1'.
 */
function ViewerCard({ row: { name, image, gender, roll_no, is_view } }: CardProps<NoticeViewer>) {
  const say = useSay()

  const avatar = <UserAvatar uri={image} gender={gender} height={40} width={40} />
  return (
    <InfoCard
      title={name}
      subtitle={roll_no ? `${say('roll_no')} ${roll_no}` : undefined}
      lead={
        image ? (
          <Touch aria-label={say(actOn('view', name))} onPress={() => viewImages([image])}>
            {avatar}
          </Touch>
        ) : (
          avatar
        )
      }
      badge={<ReadMark isRead={num(is_view) === 1} />}
    />
  )
}

export function Viewers({ id, hasStudents }: { id: Id; hasStudents: boolean }) {
  const styles = useViewersStyle()
  const say = useSay()
  // The input is bound to `search.text`, while the requests read `search.wanted`; binding requests
  // to the raw text would bypass the wait.
  const search = useSearch({ wait: 500 })
  const [status, setStatus] = useState<number>(ALL)

  // The part of the body that both lists share, so the read filter can't differ between the tabs.
  const asked = { id, per_page: 10, isSilent: true, read_status: status === ALL ? '' : status }
  // Hooks can't be called conditionally, so this list exists even for a notice without students.
  // Its body is then undefined and its tab is left out below.
  const students = usePagedList({
    call: useGetNoticeViewersMutation(),
    body: hasStudents ? { ...asked, user_type: 'students', student_name: search.wanted } : undefined,
    // The endpoint has a separate page parameter for each group, which lets one list move on
    // without moving the other.
    page: ({ page }) => ({ student_page: page }),
    // A reply without data gives no rows and a total of 0. The count passes through `num` because
    // it may come as text.
    read: ({ data }) => ({ rows: data?.students ?? [], total: num(data?.students_count) }),
  })
  // Differs from the student list in the user type, the name of the search field and the keys that
  // are read from the reply.
  const users = usePagedList({
    call: useGetNoticeViewersMutation(),
    body: { ...asked, user_type: 'users', faculty_name: search.wanted },
    page: ({ page }) => ({ user_page: page }),
    read: ({ data }) => ({ rows: data?.users ?? [], total: num(data?.users_count) }),
  })

  // Closing the picker without a choice keeps the current status. The test is on the choice object
  // and not on its value, so a status of 0 can still be chosen.
  async function chooseStatus() {
    const choice = await pickOne({ title: 'select_read_status', items: READ_STATUS, selected: status })
    if (choice) setStatus(choice.value)
  }

  // While a filter is on, the funnel turns white on the primary colour, so a shortened list can be
  // told from a full one. `hasStudents` puts `false` in place of the student tab when there is
  // none.
  return (
    <>
      <View style={styles.bar}>
        <AppTextInput
          type="search"
          showIcon
          label={null}
          placeholder="notices.search-viewers"
          value={search.text}
          onChangeText={search.setText}
          style={styles.search}
        />
        <IconButton
          icon="filter"
          label={say('select_read_status')}
          color={status === ALL ? COLORS.primary : COLORS.white}
          hitSlop={0}
          style={[styles.funnel, status !== ALL && styles.narrowed]}
          onPress={chooseStatus}
        />
      </View>
      <TabPages
        tabs={[
          hasStudents && { title: 'student', page: <PagedList list={students} card={ViewerCard} empty="student" /> },
          { title: 'employee', page: <PagedList list={users} card={ViewerCard} empty="employee" /> },
        ]}
      />
    </>
  )
}

const useViewersStyle = makeStyle(({ colors }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 4,
    backgroundColor: colors.white,
  },
  search: { flex: 1 },
  funnel: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.inputBg,
  },
  narrowed: { backgroundColor: colors.primary },
}))
