/*
 * Renders one resource record as a card, from its subject and actions down to its dates and a
 * draft watermark. `useKind` turns `type` into the rights and the task and student flags that
 * decide which parts appear, while `isWhole` decides how much of them is shown. Viewing, editing
 * and deleting are left to the callbacks of the parent, whereas links and downloads are handled
 * here.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { ResourceRecord } from '@/api/endpoints/resources'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { isSet, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { RESOURCES_SEND_TYPE } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { copyText } from '@/device/clipboard'
import { downloadFile, openLink } from '@/device/links'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction, editAction, viewAction } from '@/ui/cards/actions'
import { Card } from '@/ui/cards/Card'
import { IconLine } from '@/ui/cards/IconLine'
import { IconRow } from '@/ui/cards/IconRow'
import { AppText } from '@/ui/controls/AppText'
import { FileItem } from '@/ui/controls/FileItem'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { isTaskKind, type Kind } from './kinds'
import { ResourceCounters } from './ResourceCounters'
import { useKind } from './useKind'

type Props = {
  item: ResourceRecord
  /**
   * Selects the rights that `may` checks and whether the card can have a due date. It falls back
   * to 'homework'.
   */
  type?: Kind
  /** With "view" the card shows the whole record and has no buttons. */
  from?: 'view' | 'other'
  /**
   * Only passed on to `ResourceCounters`, which isn't drawn for students whatever this says.
   */
  statusRemarkAccess?: boolean
  /**
   * Gets the whole record, whereas the edit and delete callbacks get only its id.
   */
  gotoResourceView?: (item: ResourceRecord) => void
  onPressEdit?: (id: Id) => void
  onPressDelete?: (id: Id) => void
}

/**
 * `on` gathers the three callbacks that aren't named here. They are called with `?.`, so a button
 * whose callback was left out does nothing.
 */
export function ResourceListingCard({ item, type = 'homework', from, statusRemarkAccess, ...on }: Props) {
  const styles = useResourceListingCardStyle()
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  // A missing right leaves a falsy entry in the list of actions instead of a button. Students may
  // download attachments even without `has_download`.
  const { isTask, isStudent, may } = useKind(type)
  // When this is false, the description is cut to three lines and one attachment stands for all.
  const isWhole = from === 'view'
  const { id, link } = item
  // With 4 files a listing shows the first one and "+3", which opens the record, and the whole
  // view lists all 4. A missing list counts as empty and hides the section with its label.
  const files = item.notes_attachments ?? []
  // Without a match this is `undefined`, and the line that uses it ends after the colon. That line
  // appears only in the whole view, and only if the attachment type is a task kind.
  const taskType = RESOURCES_SEND_TYPE.find(({ value }) => sameId(value, item.homework_type))
  const sent = showDate(item.work_date, `${DT_FORMAT}, ${DATE_FORMAT.HH_MM_A}`)
  // This is `false` for anything but a task, so the footer then shows the sent date alone. A task
  // with a due date reads as a range from `sent` to `due`.
  const due = isTask && showDate(item.submission_date, DT_FORMAT)
  // Shared by the view button and the "+n" control, so both lead to the same place.
  const open = () => on.gotoResourceView?.(item)

  // The check on `link` repeats the one around the button, because that narrowing doesn't reach
  // into this function. The toast waits for `copyText`, so a copy that reports no success stays
  // silent.
  async function copyLink() {
    if (link && (await copyText(link))) showToaster(say('link-copied'), 'S')
  }

  // The link and attachment sections vanish together with their labels, but description and batch
  // keep theirs even when the record has no text for them. The watermark is the last child, so it
  // is painted over the rest.
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <AppText size={16} fontWeight="semiBold" color={COLORS.primary} style={styles.grow}>
          {item.subject?.name}
        </AppText>
        {!isWhole && (
          <IconRow
            style={styles.buttons}
            actions={[
              viewAction(open),
              may('has_edit') && editAction(() => on.onPressEdit?.(id)),
              may('has_delete') && deleteAction(() => on.onPressDelete?.(id)),
            ]}
          />
        )}
      </View>
      <AppText fontWeight="medium">{`${say('title')} : ${item.title ?? ''}`}</AppText>
      {isWhole && isTaskKind(item.attachment_type) && (
        <AppText fontWeight="medium">{`${say(item.attachment_type)} : ${taskType?.label ?? ''}`}</AppText>
      )}
      <Labelled label={say('description')}>
        <AppText textTransform="capitalize" numberOfLines={isWhole ? undefined : 3}>
          {item.description}
        </AppText>
      </Labelled>
      {!!link && (
        <Labelled label={say('videolink')}>
          <View style={styles.line}>
            <Touch role="link" hitSlop={4} style={styles.grow} onPress={() => void openLink(link)}>
              <AppText color={COLORS.linkcolor} textTransform="lowercase">
                {link}
              </AppText>
            </Touch>
            <IconButton icon="copyIcon" label={say('copy')} size={18} onPress={copyLink} />
          </View>
        </Labelled>
      )}
      {files.length > 0 && (
        <Labelled label={say('attachment')}>
          {(isWhole ? files : files.slice(0, 1)).map((file) => (
            <View key={file.id} style={styles.line}>
              <FileItem
                name={file.filename}
                hasDownloadAccess={isStudent || may('has_download')}
                onFileDownloadPress={() => downloadFile(file.attachment_url)}
                style={styles.grow}
              />
              {!isWhole && files.length > 1 && (
                <Touch style={styles.more} onPress={open}>
                  <AppText fontWeight="semiBold" color={COLORS.primary}>{`+${files.length - 1}`}</AppText>
                </Touch>
              )}
            </View>
          ))}
        </Labelled>
      )}
      <Labelled label={say('batch')}>
        <AppText>{item.batch?.map(({ name }) => name).join(',')}</AppText>
      </Labelled>
      {!isStudent && <ResourceCounters item={item} isTask={isTask} statusRemarkAccess={statusRemarkAccess} />}
      <View style={styles.meta}>
        <AppText size={12} color={COLORS.muted}>
          {`${say('resources.assigned_by')} : ${item.created_by?.full_name || '-'}`}
        </AppText>
        <IconLine icon="calendarRegularIcon" text={`${say('date')} : ${sent}${due ? ` ${say('to')}  ${due}` : ''}`} />
      </View>
      {isSet(item.is_draft) && (
        <View style={styles.watermark}>
          <AppText size={72} fontWeight="bold" color={addAlphaToHex(COLORS.primary, 0.1)} style={styles.slanted}>
            {` ${say('resources.draft')} `}
          </AppText>
        </View>
      )}
    </Card>
  )
}

const Labelled = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={{ gap: 4 }}>
    <AppText size={12} color={COLORS.muted}>
      {label}
    </AppText>
    {children}
  </View>
)

/**
 * `watermark` covers the whole card, and its `pointerEvents: 'none'` lets presses reach the
 * buttons underneath. The hidden overflow of `card` cuts off the ends of the slanted word where
 * they stick out.
 */
const useResourceListingCardStyle = makeStyle(({ colors }) => ({
  card: { overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  buttons: { margin: -8 },
  more: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: addAlphaToHex(colors.primary, 0.12),
  },
  meta: { gap: 4, paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.antiFlashWhite },
  watermark: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  slanted: { transform: [{ rotate: '-45deg' }] },
}))
