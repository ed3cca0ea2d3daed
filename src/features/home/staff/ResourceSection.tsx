/*
 * Lists video link resources in a card, with a button for the link and a cell for the attached
 * files. The rows are fetched page by page through `usePagedList` for the current branch and
 * academic year, and `StaffSection` draws them. A press acts on the link or the files, not on the
 * row as a whole.
 */
import { View } from 'react-native'
import { useGetNewResourceListMutation, type ResourceRecord } from '@/api/endpoints/resources'
import { fileTypeOf } from '@/base/files'
import { navigation } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { openLink } from '@/device/links'
import { useScope } from '@/session/scope'
import { AppIcon } from '@/ui/controls/AppIcon'
import { Enter } from '@/ui/controls/Enter'
import { RenderFileIcon } from '@/ui/controls/RenderFileIcon'
import { Touch } from '@/ui/controls/Touch'
import { usePagedList } from '@/ui/lists/usePagedList'
import type { SectionProps } from '../HomePage'
import { listOf } from '../lines'
import { Line, Pill } from '../pieces'
import { StaffSection, type Table } from './StaffSection'

/**
 * This one value is the request's attachment type, the type given to both screens, and the word
 * for the title and the empty state. A change must suit all of these.
 */
const KIND = 'videolink'

const gotoResourceListing = () => navigation.navigate(ROUTES.resourceListing, { type: KIND })
const gotoView = (item: ResourceRecord) =>
  navigation.navigate(ROUTES.resourceView, { id: item.id, type: KIND, item, onRefresh: () => {} })

function Link({ row }: { row: ResourceRecord }) {
  const styles = useResourceSectionStyle()
  return (
    <Pill label="click" style={styles.link} onPress={() => openLink(row.link)}>
      <AppIcon name="link" size={9} color={COLORS.white} />
    </Pill>
  )
}

/**
 * A single file shows its name and opens directly. With three files, the cell shows the first
 * one's icon and "+2", and a press opens the resource's own screen. Without files the cell stays
 * empty.
 */
function Files({ row }: { row: ResourceRecord }) {
  const styles = useResourceSectionStyle()
  const [first, ...others] = listOf(row.notes_attachments)
  if (!first) return null
  return (
    <Touch
      hitSlop={6}
      style={styles.files}
      onPress={() => (others.length ? gotoView(row) : openLink(first.attachment_url))}
    >
      <View style={styles.badge}>
        <RenderFileIcon extension={fileTypeOf(first.filename)} color={COLORS.white} />
      </View>
      <Line size={12} color={COLORS.googleBlue500} style={styles.fileName}>
        {others.length ? `+${others.length}` : first.filename}
      </Line>
    </Touch>
  )
}

const TABLE: Table<ResourceRecord> = {
  zebra: 0.3,
  columns: [
    { title: 'title', width: 43, Cell: ({ row }) => <Line fontWeight="semiBold">{row.title}</Line> },
    { title: 'link', width: 23, align: 'flex-start', Cell: Link },
    { title: 'images', width: 30, Cell: Files },
  ],
}

export function ResourceSection({ refreshCount }: SectionProps) {
  const { branch_id: branchId, academic_year_id: academicYear } = useScope()
  const list = usePagedList({
    call: useGetNewResourceListMutation(),
    body: { isSilent: true, academicYear, attachmentType: KIND, branchId, isDraft: 0 },
    // The list counts in rows and the request in pages from 1, so with a length of 10, start 0
    // gives page 1 and start 20 gives page 3. `start` must be a multiple of `length`, or the page
    // would be a fraction.
    page: ({ start, length }) => ({ page: start / length + 1 }),
    // The rows may come as a plain array or grouped under keys. Groups such as {a: [r1, r2], b:
    // [r3]} become [r1, r2, r3], and a plain array passes through unchanged. A missing reply gives
    // no rows and a total of 0.
    read: (reply) => ({ rows: listOf(Object.values(reply?.data?.data ?? {}).flat()), total: reply?.data?.total ?? 0 }),
    clearOn: refreshCount,
  })
  return (
    <Enter delay={700}>
      <StaffSection
        icon="circlePlay"
        title={KIND}
        emptyWord={KIND}
        height={400}
        onViewAll={gotoResourceListing}
        list={list}
        table={TABLE}
      />
    </Enter>
  )
}

/**
 * `fileName` takes the room that the 30 point badge leaves.
 */
const useResourceSectionStyle = makeStyle(({ colors }) => ({
  link: { maxWidth: '100%', gap: 3, paddingHorizontal: 7 },
  files: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badge: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlphaToHex(colors.googleBlue500, 0.5),
  },
  fileName: { flex: 1 },
}))
