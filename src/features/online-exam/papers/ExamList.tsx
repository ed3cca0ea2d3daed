/*
 * Lists the exams of one subject and batch as folding cards, with the question papers of each exam
 * as rows that can be downloaded. The subject and batch come from the route, and usePapers adds
 * the branch and year and decides whether papers can be deleted. The loaded exams are turned into
 * sections, which Accordion draws along with the loading outcome.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { ScrollView } from 'react-native'
import { isNotRefused } from '@/api/call'
import { useDeleteExamPaperMutation, useLazyExamBatchSubjectQuery } from '@/api/endpoints/onlineExams'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { downloadFile } from '@/device/links'
import { FileItem } from '@/ui/controls/FileItem'
import { useAction } from '@/ui/hooks/useAction'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { useHeader } from '@/ui/hooks/useHeader'
import { Accordion } from './Accordion'
import { paperName } from './paperRules'
import { usePapers } from './usePapers'

export default function ExamList({ route }: StaticScreenProps<{ subjectId: Id; batchId: Id; subjectName: string }>) {
  const { subjectId, batchId, subjectName } = route.params
  const styles = useExamListStyle()
  const say = useSay()
  const paddingBottom = useBottomInset()
  const { place, mayManage } = usePapers()
  // The title is put together from the subject's name and a translated word, so it is passed as
  // finished text and not as a key.
  useHeader({ text: `${subjectName} ${say('exam_list')}` })
  const exams = useLoad(useLazyExamBatchSubjectQuery(), { ...place, batch_id: batchId, subject_id: subjectId })
  const [remove] = useAction(useDeleteExamPaperMutation(), {
    confirm: 'paper.sure_to_delete_exam_paper',
    accept: isNotRefused,
    ok: 'paper.exam_paper_delete_success',
  })

  // While there is no data this stays undefined, and Accordion falls back to no sections. An exam
  // without papers may carry null, which becomes an empty row list, so its card still appears and
  // shows the empty view inside. The name of a file is the part of its path after the last slash,
  // shortened with a limit of 40.
  const sections = exams.data?.data?.map(({ name, exam_question_paper }) => ({
    title: name,
    rows: (exam_question_paper ?? []).map(({ id, question_paper, question }) => (
      <FileItem
        key={id}
        name={paperName(question_paper)}
        style={styles.file}
        isDeletable={mayManage}
        onFileDownloadPress={() => downloadFile(question)}
        onDelete={() => remove({ id })}
      />
    )),
  }))

  return (
    <ScrollView style={styles.page} contentContainerStyle={{ paddingBottom }}>
      <Accordion load={exams} sections={sections} empty="exam_paper" />
    </ScrollView>
  )
}

const useExamListStyle = makeStyle(({ colors }) => ({
  page: { backgroundColor: colors.mainBg },
  file: { marginBottom: 8 },
}))
