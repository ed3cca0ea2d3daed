/*
 * Draws one row for a file: an icon picked by the extension of its name, the name cut to one line,
 * a download button and, if `isDeletable` is set, a delete button. A press goes to the parent's
 * callbacks and does nothing when the callback is missing. A missing name becomes an empty text,
 * both on the row and in the buttons' spoken labels.
 */
import { memo } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { extensionOf } from '@/base/files'
import type { IconName } from '@/base/icons'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from './AppIcon'
import { AppText } from './AppText'
import { IconButton } from './Touch'

/**
 * The first pattern that matches wins. `^` and `$` make it cover the whole extension, so a longer
 * one that merely contains `pdf` isn't taken for a PDF.
 */
const PICTURES: [RegExp, IconName, string][] = [
  [/^pdf$/, 'filePdfSolidIcon', 'red'],
  [/^doc$/, 'fileWordSolidIcon', '#72a4f7'],
  [/^xlsx$/, 'xls', 'green'],
  [/^(jpe?g|png|webp|heic)$/, 'fileImageSolidIcon', 'gray'],
]

type Props = {
  name?: string | null
  onFileDownloadPress?: () => void
  hasDownloadAccess?: boolean
  isDeletable?: boolean
  onDelete?: () => void
  style?: StyleProp<ViewStyle>
}

/** Shows one attachment of a card, with buttons to download or delete it. */
export const FileItem = memo(function FileItem({ hasDownloadAccess = true, isDeletable, style, ...file }: Props) {
  const styles = useFileItemStyle()
  const say = useSay()
  const name = file.name ?? ''
  // The extension `png` reaches the fourth entry and gives the image icon in gray. Without a match
  // `find` returns undefined and the empty array steps in, so the icon falls back to the question
  // mark and `fill` stays undefined.
  const [, icon = 'fileCircleQuestionSolidIcon', fill] = PICTURES.find(([is]) => is.test(extensionOf(name))) ?? []
  // The two buttons are too close together for a wider touch target at their sides.
  const button = {
    size: 14,
    color: COLORS.white,
    hitSlop: { top: 8, bottom: 8 },
    style: [styles.button, !hasDownloadAccess && styles.pale],
  }
  return (
    <View style={[styles.row, style]}>
      <AppIcon name={icon} color={fill} />
      <AppText size={12} numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      <IconButton
        {...button}
        icon="downloadSolidIcon"
        label={say(actOn('download', name))}
        disabled={!hasDownloadAccess}
        onPress={() => file.onFileDownloadPress?.()}
      />
      {isDeletable && (
        <IconButton
          {...button}
          icon="trashSolidIcon"
          label={say(actOn('delete', name))}
          onPress={() => file.onDelete?.()}
        />
      )}
    </View>
  )
})

const useFileItemStyle = makeStyle(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    padding: 6,
    paddingLeft: 10,
    borderRadius: 8,
    backgroundColor: colors.culturedGray,
  },
  name: { flex: 1 },
  button: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.primary,
  },
  pale: { backgroundColor: colors.lightPrimary },
}))
