/*
 * Builds the card of one document on top of `InfoCard`, with a preview in front, the name and
 * creation date beside it, and buttons for download and deletion. `DocumentPreview` chooses
 * between picture and icon, and can also be used without the card. Both get the same `url`
 * unchanged.
 */
import { View } from 'react-native'
import { showDate } from '@/base/dates'
import type { FileKind } from '@/base/files'
import type { Maybe } from '@/base/present'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { downloadFile, isWebAddress } from '@/device/links'
import { useAccess } from '@/session/rights/useAccess'
import { AppIcon } from '../controls/AppIcon'
import { SchoolPicture } from '../controls/SchoolPicture'
import { deleteAction, downloadAction } from './actions'
import { CapitalisedTitle } from './Capitalised'
import { InfoCard } from './InfoCard'

type Props = {
  name?: string | null
  /**
   * Undefined leaves out the date line, but null keeps it and goes to `showDate`.
   */
  createdAt?: string | null
  url?: string | null
  kind?: FileKind
  /**
   * Without this handler the card offers only the download.
   */
  onDelete?: Maybe<() => void>
}

export function DocumentCard({ name, createdAt, url, kind, onDelete }: Props) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()

  return (
    <InfoCard
      lead={<DocumentPreview url={url} kind={kind} />}
      title={<CapitalisedTitle>{name}</CapitalisedTitle>}
      subtitle={createdAt !== undefined && `${say('created_at')} : ${showDate(createdAt, DT_FORMAT)}`}
      actions={[downloadAction(() => downloadFile(url)), onDelete && deleteAction(onDelete)]}
    />
  )
}

/** A picture with a web address is shown as a thumbnail. Any other document gets an icon. */
export function DocumentPreview({ url, kind }: Pick<Props, 'url' | 'kind'>) {
  const styles = useDocumentCardStyle()
  const isPdf = kind === 'pdf'
  // An image that fails this test falls through to the icon, and as it isn't a PDF it gets the
  // gray question mark.
  if (kind === 'image' && url && isWebAddress(url))
    return <SchoolPicture source={{ uri: url }} style={styles.picture} />
  return (
    <View style={styles.picture}>
      <AppIcon
        name={isPdf ? 'filePdfSolidIcon' : 'fileCircleQuestionSolidIcon'}
        size={44}
        color={isPdf ? 'red' : 'gray'}
      />
    </View>
  )
}

/**
 * Thumbnail and icon box share this style, so both take 72 by 72.
 */
const useDocumentCardStyle = makeStyle(({ colors }) => ({
  picture: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.lightGray,
  },
}))
