/*
 * Draws the student's homework, assignments and classwork as cards, narrowed by tab, period and
 * subject. The three choices are state of the section and go into the body of one request, whose
 * reply is then filtered by kind once more. The subject list has a load of its own, which the
 * subject picker reads when it opens. A tap on a card opens the resource with the whole row as a
 * parameter, while a long title folds and unfolds inside its card.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import {
  useDashboardStudentNotesMutation,
  useGetSubjectListForStudentMutation,
  type DashboardNote,
} from '@/api/endpoints/dashboards'
import { branchAndYear } from '@/api/replies'
import { showDate, type DateRange } from '@/base/dates'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useScope } from '@/session/scope'
import { Touch } from '@/ui/controls/Touch'
import { pickOne } from '@/ui/dialogs/questions'
import { FilterField, PeriodField } from '../FilterField'
import { daysOf, fromToday, joined, listOf } from '../lines'
import { CardText, AccentLine } from '../pieces'
import { useSectionLoad } from '../useSectionLoad'
import { CardHead, useCardStyle } from './CardHead'
import { cardColors, type CardColors } from './palette'
import type { SectionProps } from './slots'
import { SectionCards, StudentSection } from './StudentSection'
import { TabRow } from './TabRow'

/**
 * The kind serves as the tab's key, the attachment_type of the request, the filter on the reply,
 * the word in the heading and the type given to the listing. The feature is only for the check of
 * rights.
 */
const TABS = [
  { kind: 'homework', feature: 'student_homework', label: 'homework', icon: 'examIcon' },
  { kind: 'assignment', feature: 'student_assignment', label: 'assignment', icon: 'assignmentIcon2' },
  { kind: 'classwork', feature: 'student_classwork', label: 'classwork', icon: 'classworkIcon2' },
] as const
const SHORT = 100

export function ResourceSection({ refreshCount, hasStudAccess }: SectionProps) {
  const tabs = TABS.filter(({ feature }) => hasStudAccess(feature))
  const scope = useScope()
  const styles = useResourceSectionStyle()
  const { frame } = useCardStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  // The first permitted tab starts selected, so a student with the right to classwork alone starts
  // there. The fallback gives the state a valid kind when no tab is permitted.
  const [kind, setKind] = useState(tabs[0]?.kind ?? 'homework')
  // The word 'today' is stored instead of a range, so that each render works out the current day
  // anew. Undefined means that the period was cleared, and both days are then sent as empty
  // strings.
  const [chosen, setPeriod] = useState<DateRange | 'today' | undefined>('today')
  const period = chosen === 'today' ? fromToday() : chosen
  const [subject, setSubject] = useState<{ value: Id; label: string }>()

  const [askSubjects] = useGetSubjectListForStudentMutation()
  // This load shares its trigger with chooseSubject, which can therefore ask again by itself when
  // no list has arrived.
  const subjects = useSectionLoad([askSubjects], (place) => place)
  const [work_date, submission_date] = daysOf(period)
  const load = useSectionLoad(
    useDashboardStudentNotesMutation(),
    (place) => ({
      ...place,
      attachment_type: kind,
      subject_id: subject?.value ?? null,
      work_date,
      submission_date,
    }),
    refreshCount,
  )
  // A row of another kind is left out even if the reply contains it, so that the cards agree with
  // the selected tab.
  const rows = listOf(load.data?.data).filter(({ attachment_type }) => attachment_type === kind)

  // The reload also covers a tap on the current tab, where neither the state nor the request body
  // changes.
  function showKind(tapped: typeof kind) {
    setKind(tapped)
    load.reload()
  }

  // The loaded list is used when there is one; otherwise the picker waits for a new request.
  // Closing the picker without a choice keeps the former subject, because only the clear button
  // sets it to undefined.
  async function chooseSubject() {
    const reply = subjects.data ?? (await askSubjects(branchAndYear(scope))).data
    const items = listOf(reply?.data).map((row) => ({ value: row.subject_id, label: row.subject_name }))
    const picked = await pickOne({ title: 'select_subject', items, selected: subject?.value })
    if (picked) setSubject(picked)
  }

  const onViewAll = () => navigate(ROUTES.resourceListing, { type: kind })

  return (
    <StudentSection heading={{ title: `${say('todays')} ${say(kind)}`, onViewAll }}>
      <View style={styles.filters}>
        <PeriodField period={period} onChoose={setPeriod} onClear={() => setPeriod(undefined)} style={styles.period} />
        <FilterField
          label="subject"
          value={subject?.label}
          onPress={chooseSubject}
          onClear={() => setSubject(undefined)}
          style={styles.subject}
        />
      </View>
      <View style={frame}>
        <TabRow tabs={tabs} current={kind} onTap={showKind} idleIcon={false} />
        <SectionCards load={load} emptyWord={kind}>
          {rows.map((row, i) => (
            <ResourceCard key={i} row={row} {...cardColors(kind, i)} />
          ))}
        </SectionCards>
      </View>
    </StudentSection>
  )
}

function ResourceCard({ row, background, accent }: CardColors & { row: DashboardNote }) {
  const { DT_FORMAT } = useAccess()
  const { card } = useCardStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  // Without a submission date the line holds the work date alone. With both, the word for 'to'
  // stands between them.
  const submission = showDate(row.submission_date, DT_FORMAT)
  const days = joined([showDate(row.work_date, DT_FORMAT), submission && `${say('to')} ${submission}`], ' ')
  return (
    // The card has the role of a link, because a button may not contain another button.
    <Touch
      role="link"
      style={[card, { backgroundColor: background }]}
      onPress={() => navigate(ROUTES.resourceView, { id: row.id, type: row.attachment_type, item: row })}
    >
      <CardHead name={row.subject_name} accent={accent}>
        {!!row.description && <FoldedText text={row.title ?? ''} accent={accent} />}
      </CardHead>
      <AccentLine icon="calendarRegularIcon" accent={accent} text={days} />
      <AccentLine icon="userSolidIcon" accent={accent} text={row.created_by} numberOfLines={1} />
    </Touch>
  )
}

/**
 * Shows a title of up to SHORT letters as plain text, and a longer one with a switch. Each card
 * holds its own open state, which is lost when the card is removed during a load.
 */
function FoldedText({ text, accent }: { text: string; accent: string }) {
  const say = useSay()
  const [isOpen, setOpen] = useState(false)
  // Spreading splits by code point, so the cut can't halve an emoji: 100 emojis of two units each
  // have a length of 200 but count as 100 letters and stay whole. The text must be a string, since
  // spreading null or a number throws.
  const letters = [...text]
  if (letters.length <= SHORT) return <CardText>{text}</CardText>
  return (
    <Touch aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
      <CardText>
        {isOpen ? text : letters.slice(0, SHORT).join('')}{' '}
        <CardText size={15} color={accent}>
          {isOpen ? say('show_less') : `... ${say('show_more')}`}
        </CardText>
      </CardText>
    </Touch>
  )
}

const useResourceSectionStyle = makeStyle(() => ({
  filters: { flexDirection: 'row', justifyContent: 'space-between' },
  period: { width: '60%' },
  subject: { width: '38%' },
}))
