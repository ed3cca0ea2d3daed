/*
 * Searches students by text across the chosen branches and years, and lists what is found page by
 * page. What the user types is held apart from what is searched, and a timer carries the one over
 * to the other. The search text and the area together form the request body, so a change in either
 * alters the request. The latest reply also supplies the total and the rights that the cards need,
 * and a press on a card's action goes to useVisit.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { Outcome } from '@/api/call'
import { useStudentGlobalSearchMutation, type StudentSearchRow } from '@/api/endpoints/students'
import { textOf, type ApiError } from '@/api/errors'
import type { ServerReply } from '@/api/replies'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { usePermissionAccess } from '@/session/rights/load'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { Touch } from '@/ui/controls/Touch'
import { PagedList } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { AreaSelectors } from './AreaSelectors'
import { StudentsSearchCard } from './StudentsSearchCard'
import { useSearchArea } from './useSearchArea'
import { useVisit } from './useVisit'

/**
 * A new key mounts Search anew, which drops its text, its chosen area and the copy of the session
 * that useSearchArea took. Without a date the key stays 0 and the state survives a render.
 */
export default function GlobalSearch({ route }: StaticScreenProps<{ date?: Date } | undefined>) {
  // The tab bar passes a new date at each press, which starts the search afresh.
  return <Search key={Number(route.params?.date ?? 0)} />
}

/**
 * The server's reply sits in error.data when the request failed and in data otherwise, so a
 * refusal is told in both cases. One without a message stays silent.
 */
function tellRefusal({ data, error }: Outcome) {
  const reply = (error ? (error as ApiError).data : data) as ServerReply | undefined
  if (reply?.status === false && textOf(reply.message)) showToaster(textOf(reply.message), 'E')
}

function Search() {
  const styles = useGlobalSearchStyle()
  const say = useSay()
  const { top } = useSafeAreaInsets()
  const { getPermissionAccess } = usePermissionAccess()
  const area = useSearchArea()
  const onPressAction = useVisit()

  const [text, setText] = useState('')
  const [search, setSearch] = useState('')
  useEffect(() => {
    // A single letter would find nearly everyone, so it leaves the results as they are.
    if (text.length === 1) return
    // Each change clears the timer before, so only a pause of half a second starts a search. Going
    // from 'ir' to 'i' cancels a pending search for 'ir', and an emptied field clears the search
    // after the same pause.
    const timer = setTimeout(() => setSearch(text.toLocaleLowerCase()), 500)
    return () => clearTimeout(timer)
  }, [text])

  const [send] = useStudentGlobalSearchMutation()
  // Returns the request itself and not the promise made by then, so the list receives just what
  // send gave.
  function ask(body: Parameters<typeof send>[0]) {
    const request = send(body)
    void request.then(tellRefusal)
    return request
  }
  // Mind the names: current_branch_id takes the chosen branches, while the branch_id added below
  // is the session's branch.
  const where = {
    academic_year_id: area.years.map(({ id }) => id),
    current_branch_id: area.branches.map(({ id }) => id),
  }
  // There is no body until the area has loaded, as a search without years would cover all of them.
  // In idOf, student 7 of branch 1 in year 3 becomes '7 1 3', which keeps apart the rows of one
  // student in several years.
  const list = usePagedList({
    call: [ask],
    body: search && !area.isLoading ? { ...where, search, branch_id: area.branchId } : undefined,
    page: ({ start }) => ({ start, length: 10 as const }),
    read: ({ data }): { rows: StudentSearchRow[]; total?: number } => ({
      rows: data?.data?.original?.data ?? [],
      total: data?.data?.original?.recordsTotal,
    }),
    // A student has the same id in every year.
    idOf: ({ id, branch_id, academic_year_id }) => `${id} ${branch_id} ${academic_year_id}`,
  })
  const found = list.reply?.data

  // Serves both as Cancel and as the list's refresh, which therefore empties the search instead of
  // repeating it. The search is cleared directly, without waiting for the timer.
  function onClearAll() {
    Keyboard.dismiss()
    setText('')
    setSearch('')
    area.reset()
  }

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.head}>
        <View style={styles.line}>
          <AppTextInput
            type="searchBox"
            showIcon
            label={null}
            placeholder="gl_search.search-students"
            value={text}
            onChangeText={setText}
            style={styles.grow}
          />
          {!!text && (
            <Touch hitSlop={10} onPress={onClearAll}>
              <AppText fontWeight="medium" color={COLORS.primary}>
                {say('cancel')}
              </AppText>
            </Touch>
          )}
        </View>
        <AreaSelectors area={area} />
        <AppText
          fontWeight="semiBold"
          color={COLORS.black}
        >{`${say('results')} (${found?.data?.original?.recordsTotal ?? 0})`}</AppText>
      </View>
      <PagedList
        list={{ ...list, refresh: onClearAll }}
        onPull={getPermissionAccess}
        card={StudentsSearchCard}
        on={{ permission: found?.permission, onPressAction }}
        empty="stud.stud_data"
        top={
          !text &&
          !search && (
            <View style={styles.hint}>
              <AppText size={18} fontWeight="medium" color={COLORS.black}>
                {say('gl_search.to-search-student')}
              </AppText>
              <AppText size={12} color={COLORS.muted} style={styles.centred}>
                {say('gl_search.enter-student-details')}
              </AppText>
            </View>
          )
        }
      />
    </View>
  )
}

const useGlobalSearchStyle = makeStyle(({ colors, hp }) => ({
  screen: { flex: 1, backgroundColor: colors.white },
  head: { gap: 12, padding: 16, paddingBottom: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  hint: { alignItems: 'center', gap: 4, paddingTop: hp(140) },
  centred: { textAlign: 'center' },
}))
