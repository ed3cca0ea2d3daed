import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import { showDate } from '@/base/dates'
import { extensionOf } from '@/base/files'
import { sanitizeUrl } from '@/base/format'
import { COLORS, makeStyle } from '@/base/theme'
import { downloadFile } from '@/device/links'
import { useAccess } from '@/session/rights/useAccess'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import type { Maybe } from '../present'
import { InfoCard } from './InfoCard'

type Props = {
  name?: string | null
  createdAt?: string | null
  url?: string | null
  /** Its extension decides between a thumbnail and an icon. */
  fileName?: string | null
  onDelete?: Maybe<() => void>
}

/** A document that the school keeps for a student or an employee. */
export function DocumentCard({ name, createdAt, url, fileName, onDelete }: Props) {
  const style = useDocumentCardStyle()
  const { t } = useTranslation()
  const { DT_FORMAT } = useAccess()
  const uri = sanitizeUrl(url ?? '')
  const extension = extensionOf(fileName ?? '')
  const isPdf = extension === 'pdf'

  return (
    <InfoCard
      lead={
        uri && ['jpeg', 'jpg', 'png'].includes(extension) ? (
          <Image source={{ uri }} style={style.picture} />
        ) : (
          <View style={style.picture}>
            <AppIcon
              name={isPdf ? 'filePdfSolidIcon' : 'fileCircleQuestionSolidIcon'}
              size={44}
              color={isPdf ? 'red' : 'gray'}
            />
          </View>
        )
      }
      title={
        <AppText size={15} fontWeight="semiBold" color={COLORS.black} textTransform="capitalize">
          {name}
        </AppText>
      }
      subtitle={`${t('created_at')} : ${showDate(createdAt, DT_FORMAT)}`}
      actions={[
        { icon: 'downloadSolidIcon', label: 'download', onPress: () => downloadFile(uri) },
        onDelete && { icon: 'trashSolidIcon', label: 'delete', color: COLORS.deleteRed, onPress: onDelete },
      ]}
    />
  )
}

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
