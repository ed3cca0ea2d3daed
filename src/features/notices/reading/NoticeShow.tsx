/*
 * Shows one notice in detail and, to those who may see them, its viewers. The route can bring an
 * id, a record, both or nothing; the record fetched by id is laid over the one that was passed.
 * The result is an empty view without an id, a blank screen while loading, the card alone, or the
 * viewers under a card that can be folded away.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { useShowNoticeMutation, type NoticeRecord } from '@/api/endpoints/notices'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { makeStyle } from '@/base/theme'
import { useScope } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { EmptyView } from '@/ui/controls/EmptyView'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { DetailsToggle } from '@/ui/records/DetailsToggle'
import { KIND, kindOf } from '../kinds'
import { NoticeCard } from './NoticeCard'
import { Viewers } from './Viewers'

type Props = StaticScreenProps<{ id?: Id; type?: string; item?: NoticeRecord } | undefined>

export default function NoticeShow({ route }: Props) {
  // A link may open this screen without params, and the empty object keeps the destructuring from
  // throwing.
  const { id, type, item } = route.params ?? {}
  const styles = useNoticeShowStyle()
  const { t } = useTranslation()
  const { isStudent } = useAuthState()
  const { branch_id, student_id: studentId } = useScope()
  const bottom = useBottomInset()
  const word = t(type || 'notice')
  useHeader(['resources.details_of_resource', { type: word }])

  // Students don't get the viewers, and neither does a passed notice for the whole school. Without
  // a passed record, just the student test counts.
  const hasViewers = !isStudent && !(item && kindOf(item) === KIND.school)
  const [isOpen, setOpen] = useState(false)
  // Without an id the argument is undefined and no request goes out.
  const detail = useLoad(useShowNoticeMutation(), id ? { id, branch_id, studentId } : undefined)
  const stored = detail.data?.data
  // Fetched fields win over passed ones of the same name, and fields that just the passed record
  // has are kept.
  const notice = stored ? { ...item, ...stored } : item

  // The early returns stand below the hooks, because React needs the same hooks to run in the same
  // order on every render.
  if (!id) return <EmptyView actionName={{ text: word }} />
  if (detail.isLoading) return <View style={styles.screen} />

  const card = notice && <NoticeCard item={notice} from="view" />
  // After a failed load the passed record, if there is one, is still shown with the retry below
  // it.
  if (!hasViewers || !stored)
    return (
      <ScrollView style={styles.screen} contentContainerStyle={[styles.page, { paddingBottom: 16 + bottom }]}>
        {card}
        {!stored && <TryAgain load={detail} />}
      </ScrollView>
    )

  // `stored` is certain to exist here, so the kind comes from the server's record. A notice for
  // employees leaves out the student tab.
  return (
    <View style={styles.screen}>
      <DetailsToggle isOpen={isOpen} onChange={setOpen} />
      {isOpen && (
        <ScrollView style={styles.details} contentContainerStyle={styles.page}>
          {card}
        </ScrollView>
      )}
      <Viewers id={id} hasStudents={kindOf(stored) !== KIND.employees} />
    </View>
  )
}

const useNoticeShowStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.mainBg },
  page: { padding: 16 },
  // A long notice scrolls by itself, so that the viewers stay within reach.
  details: { flexGrow: 0, flexShrink: 0, maxHeight: '50%' },
}))
