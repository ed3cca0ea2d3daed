/*
 * Lists the subjects that have exam papers, each as a folding card whose rows are batches.
 * Pressing a batch opens the exam list for that subject and batch, handing over the ids and the
 * subject's name through the route. Students see only rows of their own batches, and users who may
 * manage papers get an upload button in the header. Pulling the page down reloads both the papers
 * and the user's permissions.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useLazyExamPapersQuery, type PaperBatch } from '@/api/endpoints/onlineExams'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { FromNotification } from '@/base/notificationRoutes'
import { ROUTES } from '@/base/routes'
import { COLORS, makeStyle } from '@/base/theme'
import { usePermissionAccess } from '@/session/rights/load'
import { useAuthState } from '@/session/useAuthState'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { useHeader } from '@/ui/hooks/useHeader'
import { PullPage } from '@/ui/lists/PullPage'
import { Accordion } from './Accordion'
import { usePapers } from './usePapers'

type Props = StaticScreenProps<{ metaData?: FromNotification } | undefined>

export default function ExamPaper(_props: Props) {
  const styles = useExamPaperStyle()
  const { navigate } = useNavigation()
  const { user, isStudent } = useAuthState()
  const { place, mayManage } = usePapers()
  const { getPermissionAccess } = usePermissionAccess()
  useHeader('exam_papers', [
    mayManage && { icon: 'uploadSolidIcon', label: 'add', onPress: () => navigate(ROUTES.addExamPaper) },
  ])
  const papers = useLoad(useLazyExamPapersQuery(), place)

  // The permission request isn't awaited, so the papers don't wait for it.
  function pull() {
    papers.reload()
    void getPermissionAccess()
  }

  // A student's `batch_id` may be one id or a list, and `flat` brings both to a list: 7 becomes
  // [7], and [7, 9] stays as it is. Anyone who isn't a student passes at the first test.
  const isShown = (batch: PaperBatch) => !isStudent || [user?.batch_id].flat().some((id) => sameId(id, batch.id))
  const drawBatch = ({ id, name, subjectId, subName }: PaperBatch) => (
    <Touch
      key={id}
      style={styles.batch}
      onPress={() => navigate(ROUTES.examList, { subjectId, batchId: id, subjectName: subName })}
    >
      <AppText color={COLORS.label} style={styles.name}>
        {name}
      </AppText>
      <AppIcon name="chevronRightSolidIcon" size={12} color={COLORS.text} />
    </Touch>
  )
  // The filter works on rows and not on subjects, so a subject with no batch of the student's
  // keeps its card, which then shows the empty view.
  const sections = papers.data?.map(({ subjectName, batches }) => ({
    title: subjectName,
    rows: batches.filter(isShown).map(drawBatch),
  }))

  return (
    <PullPage onPull={pull} style={styles.page}>
      <Accordion load={papers} sections={sections} empty="subject_papers" />
    </PullPage>
  )
}

const useExamPaperStyle = makeStyle(({ colors }) => ({
  page: { backgroundColor: colors.mainBg },
  batch: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: colors.brightGray,
  },
  name: { flex: 1 },
}))
