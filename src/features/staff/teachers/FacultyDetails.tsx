/*
 * Lists the teachers as cards that unfold to show contact facts and the subjects they teach. The
 * screen loads the whole list at once and passes the fold state down through `on`, so the cards
 * hold no state of their own. A press on a card reports its id, and the card redraws as open when
 * the shared list of ids contains it.
 */
import { View } from 'react-native'
import { useLazyGetFacultyDetailsQuery, type FacultyDetailsRecord } from '@/api/endpoints/staff'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { FoldArrow } from '@/ui/controls/FoldArrow'
import { Touch } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useUnfolded, type Unfolded } from '@/ui/lists/useUnfolded'
import { useWholeList } from '@/ui/lists/useWholeList'

export default function FacultyDetails() {
  // The query takes an empty body, and `read` picks the rows out of the reply.
  const list = useWholeList({ call: useLazyGetFacultyDetailsQuery(), body: {}, read: (reply) => reply.data })
  return <ListScreen list={list} card={TeacherCard} on={useUnfolded()} empty="faculty_details" />
}

function TeacherCard({ row, unfolded, toggle }: CardProps<FacultyDetailsRecord, Unfolded>) {
  const styles = useFacultyDetailsStyle()
  // The fold state hangs on the row's id and not on its position, so it stays with the teacher
  // when the list changes.
  const isOpen = unfolded.includes(row.id)
  // A teacher without subjects may come with null here. The empty list lets the length check below
  // hide the whole block.
  const lessons = row.user_subject ?? []
  // The keys double as the titles on the screen and as React keys, and they appear in the order
  // written here. A fact with no value is skipped when the rows are drawn, so a teacher with just
  // an email gets one row.
  const facts = Object.entries({
    Section: row.section?.name,
    Number: row.whatsup_number,
    Email: row.email,
    Batch: row.batch?.name,
  })
  // The whole card is the press target, the unfolded part included, so a press on the details
  // folds the card again.
  return (
    <Touch aria-expanded={isOpen} opacity={0.8} onPress={() => toggle(row.id)}>
      <Card>
        <View style={styles.head}>
          <UserAvatar uri={row.profile} gender={row.gender} height={62} width={62} />
          <View style={styles.grow}>
            <AppText size={15} fontWeight="medium" color={COLORS.black} textTransform="capitalize">
              {row.full_name}
            </AppText>
            {!!row.qualification && (
              <AppText size={13} color={COLORS.muted} textTransform="capitalize">
                {row.qualification}
              </AppText>
            )}
          </View>
          <FoldArrow isOpen={isOpen} />
        </View>
        {isOpen && facts.map(([title, desc]) => !!desc && <RowItem key={title} title={title} desc={desc} />)}
        {isOpen && lessons.length > 0 && (
          <View style={styles.lessons}>
            <View style={[styles.row, styles.heading]}>
              {['Subjects', 'Batches'].map((heading) => (
                <AppText key={heading} fontWeight="medium" color={COLORS.primary}>
                  {heading}
                </AppText>
              ))}
            </View>
            {lessons.map(({ subject, batch }, index) => (
              <RowItem key={index} title={subject?.name} desc={batch?.name} />
            ))}
          </View>
        )}
      </Card>
    </Touch>
  )
}

/**
 * Serves both the facts and the lessons. A lesson without a batch still keeps its line, with the
 * subject on the left and nothing on the right.
 */
function RowItem({ title, desc }: { title?: string; desc?: string }) {
  const styles = useFacultyDetailsStyle()
  return (
    <View style={styles.row}>
      <AppText color={COLORS.muted} textTransform="capitalize" style={styles.title}>
        {title}
      </AppText>
      <AppText color={COLORS.black} textTransform="capitalize" style={styles.desc}>
        {desc}
      </AppText>
    </View>
  )
}

/**
 * The title may take up to 65% of the width and the value gets the rest. `flex: 1` with `minWidth:
 * 0` lets a long value wrap instead of pushing the title out. The headings reuse `row`, so they
 * sit at the same two edges as the columns below them.
 */
const useFacultyDetailsStyle = makeStyle(({ colors }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  title: { maxWidth: '65%' },
  desc: { flex: 1, minWidth: 0, textAlign: 'right' },
  lessons: { gap: 6, padding: 10, borderRadius: 10, backgroundColor: colors.mainBg },
  heading: { paddingBottom: 6, borderBottomWidth: 1, borderBottomColor: colors.platinumGray },
}))
