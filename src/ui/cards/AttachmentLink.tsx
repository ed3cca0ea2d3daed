/*
 * Draws a download link with an icon and a translated caption, and a press hands `url` to
 * `downloadFile`.
 */
import { StyleSheet } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { downloadFile } from '@/device/links'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

/**
 * An absent `url` doesn't hide the link, so a caller without an attachment must leave the
 * component out.
 */
export function AttachmentLink({ url }: { url?: string | null }) {
  return (
    <Touch role="link" hitSlop={8} style={styles.link} onPress={() => void downloadFile(url)}>
      <AppIcon name="downloadSolidIcon" size={16} color={COLORS.primary} />
      <AppText fontWeight="medium" color={COLORS.primary}>
        {useSay()('download_attachment')}
      </AppText>
    </Touch>
  )
}

/**
 * `alignSelf` keeps the link as wide as its content.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', minHeight: 30, flexDirection: 'row', alignItems: 'center', gap: 8 },
})
