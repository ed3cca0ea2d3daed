/*
 * Draws one notice as a card: head, boxed title and description, reader counters and attachments.
 * `from` picks between two forms: 'view' drops the action buttons and draws the full set of files,
 * while the default keeps the buttons and draws the first file with a count of the rest. The card
 * holds no state and hands presses to the callbacks it was given, so the screen around it decides
 * what opening, editing or deleting does.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { NoticeRecord } from '@/api/endpoints/notices'
import type { Id } from '@/base/people'
import type { Maybe } from '@/base/present'
import { NOTICE_TYPES } from '@/base/tables'
import { COLORS, makeStyle } from '@/base/theme'
import { downloadFile } from '@/device/links'
import { deleteAction, editAction, viewAction } from '@/ui/cards/actions'
import { Card } from '@/ui/cards/Card'
import { IconLine } from '@/ui/cards/IconLine'
import { LabelBox } from '@/ui/cards/LabelBox'
import { AppText } from '@/ui/controls/AppText'
import { FileItem } from '@/ui/controls/FileItem'
import { Touch } from '@/ui/controls/Touch'
import { kindOf } from '../kinds'
import { BoxedHtml, NoticeHead } from './pieces'
import { readersOf } from './readers'

/**
 * Viewing hands over the whole record, so the next screen has something to show before or without
 * a reply. Editing and deleting hand over just the id.
 */
export type NoticeActions = {
  gotoNoticeView?: (item: NoticeRecord) => void
  onPressEdit?: Maybe<(id: Id) => void>
  onPressDelete?: Maybe<(id: Id) => void>
}

type Props = NoticeActions & { item: NoticeRecord; from?: 'other' | 'view' }

export function NoticeCard({ item, from = 'other', gotoNoticeView, onPressEdit, onPressDelete }: Props) {
  const styles = useNoticeCardStyle()
  const { t } = useTranslation()
  const inList = from !== 'view'
  // A record without attachments counts as an empty list, so the length tests below need no null
  // check.
  const files = item.notes_attachments ?? []
  // Shared by the view button and the "+N" badge, so both lead to the same place.
  const open = () => gotoNoticeView?.(item)
  // A missing edit or delete handler leaves a falsy entry here in place of a button, which the
  // `Maybe` entries of NoticeHead's `actions` allow.
  const actions = [
    viewAction(open),
    onPressEdit && editAction(() => onPressEdit(item.id)),
    onPressDelete && deleteAction(() => onPressDelete(item.id)),
  ]

  // Kinds count from 1 and NOTICE_TYPES from 0, so kind 2 takes its heading from entry 1; a kind
  // must have an entry in that table. With three files in a list, the first is drawn with a "+2"
  // badge that opens the notice. Attachment addresses can carry `&amp;`, which is turned back into
  // `&` so that their query parameters stay separate.
  return (
    <Card>
      <NoticeHead
        notice={item}
        heading={t(NOTICE_TYPES[kindOf(item) - 1]!.label)}
        actions={inList ? actions : undefined}
      />
      <BoxedHtml label="title" html={item.title} maxHeight={250} />
      {!!item.description && <BoxedHtml label="description" html={item.description} />}
      {readersOf(item).map(({ label, total, read, unread }) => (
        <View key={label} style={styles.row}>
          <AppText size={13} fontWeight="medium" color={COLORS.muted} style={styles.label}>
            {`${t(label)}:`}
          </AppText>
          <IconLine icon="user" label={t('total')} text={total} style={styles.figure} />
          <IconLine icon="showEye" label={t('read')} text={read} style={styles.figure} />
          <IconLine icon="hideEye" label={t('not_read')} text={unread} style={styles.figure} />
        </View>
      ))}
      {files.length > 0 && (
        <LabelBox label="attachment">
          {(inList ? files.slice(0, 1) : files).map(({ id, filename, attachment_url }) => (
            <View key={id} style={styles.row}>
              <FileItem
                name={filename}
                style={styles.figure}
                onFileDownloadPress={() => downloadFile(attachment_url?.replaceAll('&amp;', '&'))}
              />
              {inList && files.length > 1 && (
                <Touch style={styles.more} onPress={open}>
                  <AppText size={12} fontWeight="semiBold" color={COLORS.white}>{`+${files.length - 1}`}</AppText>
                </Touch>
              )}
            </View>
          ))}
        </LabelBox>
      )}
    </Card>
  )
}

/**
 * `row` serves both counters and files. The label takes 30% of it and the `flex: 1` figures share
 * what is left equally, which keeps the columns of the student and employee rows in line.
 */
const useNoticeCardStyle = makeStyle(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { width: '30%' },
  figure: { flex: 1 },
  more: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.primary,
  },
}))
