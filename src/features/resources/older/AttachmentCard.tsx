/*
 * Shows one entry of the older resources screen: its texts and dates, its files to download, its
 * link, and a foot with the submit button and the sender. The row comes from notesOf, which gives
 * video links and other notes the same shape. Whether work may still be handed in is worked out on
 * the press and passed to the next screen.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { downloadFile, openLink } from '@/device/links'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { Card } from '@/ui/cards/Card'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { FileItem } from '@/ui/controls/FileItem'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import { takesFiles, type Kind } from '../kinds'
import { maySubmit, type DayNote } from './olderRules'

export function AttachmentCard({ row, type }: CardProps<DayNote, { type: Kind }>) {
  const styles = useAttachmentCardStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  const { noteId, link, userName } = row
  // Without a note id there is nothing to hand work in for, so the press does nothing. When
  // maySubmit says no, the button still opens the screen, which learns of it through
  // isAllowToSubmit.
  const submit = () => noteId && navigate(ROUTES.sendResources, { type, noteId, isAllowToSubmit: maySubmit(row) })

  // The sender's initial is taken by spreading the name, which splits it by code points. Indexing
  // the string would cut a character made of two code units in half.
  return (
    <Card>
      <CapitalisedTitle>{row.header}</CapitalisedTitle>
      <AppText textTransform="capitalize">{row.note}</AppText>
      <AppText size={12} color={COLORS.muted}>
        {`${say('work_date')} : ${row.workDate ?? ''}`}
      </AppText>
      <AppText size={12} color={COLORS.muted}>
        {`${say('sub_date')} : ${row.submissionDate ?? ''}`}
      </AppText>
      {row.file?.map(({ fileName, fileURL }, at) => (
        <FileItem key={at} name={fileName} onFileDownloadPress={() => downloadFile(fileURL)} />
      ))}
      {!!link && (
        <Touch role="link" onPress={() => void openLink(link)}>
          <AppText color={COLORS.linkcolor} textTransform="capitalize">
            {link}
          </AppText>
        </Touch>
      )}
      <View style={styles.foot}>
        {takesFiles(type) && (
          <AppButton label="submit" labelColor={COLORS.white} fontSize={13} style={styles.submit} onPress={submit} />
        )}
        {!!userName && (
          <AppText fontWeight="semiBold" color={COLORS.white} textTransform="capitalize" style={styles.initial}>
            {[...userName][0]}
          </AppText>
        )}
        <AppText size={12} textTransform="capitalize" style={styles.name}>
          {userName}
        </AppText>
      </View>
    </Card>
  )
}

/**
 * The initial sits in a circle: width and line height are both 28, and the radius is half of that.
 * Its automatic left margin pushes it and the name to the right end, whether or not there is a
 * submit button.
 */
const useAttachmentCardStyle = makeStyle(({ colors }) => ({
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  submit: { width: 'auto', height: 38, marginVertical: 0, paddingHorizontal: 18 },
  initial: {
    width: 28,
    lineHeight: 28,
    marginLeft: 'auto',
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: colors.primary,
  },
  name: { flexShrink: 1 },
}))
