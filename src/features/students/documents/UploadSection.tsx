/*
 * Draws the pick area and, once a file is chosen, that file's icon and name with a button to
 * remove it. The selection belongs to the parent: it comes in as `files`, and changes go out
 * through `onSelect`, with an empty array for a removal.
 */
import { View } from 'react-native'
import type { IconName } from '@/base/icons'
import { actOn, useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { FieldFrame } from '@/ui/controls/FieldFrame'
import { IconButton, Touch } from '@/ui/controls/Touch'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { usePickFiles } from '@/ui/pickers/usePickFiles'

type Props = { label?: Words; files?: PickedFile[]; onSelect: (files: PickedFile[]) => void; error?: Words }

/**
 * The cases are tried in order: no file, then a PDF by its `fileType`, then the MIME type. So
 * `image/png` gets the picture icon and `text/plain` the question mark, both in gray.
 */
function iconOf(file?: PickedFile): [IconName, string] {
  if (!file) return ['uploadSolidIcon', COLORS.text]
  if (file.fileType === 'pdf') return ['filePdfSolidIcon', 'red']
  return [file.type.startsWith('image/') ? 'fileImageSolidIcon' : 'fileCircleQuestionSolidIcon', 'gray']
}

/** The user chooses one picture or PDF in this dashed area. */
export function UploadSection({ label, files = [], onSelect, error }: Props) {
  const styles = useUploadSectionStyle()
  const say = useSay()
  // `as const` keeps the entries as the literals `'images'` and `'pdf'`; without it they would
  // widen to `string`.
  const documentOptions = { accept: ['images' as const, 'pdf' as const], allowMultiSelection: false }
  const pick = usePickFiles({ files, onSelect, mode: 'custom', documentOptions })
  // This is undefined for an empty list, and that alone switches the icon, border, text and remove
  // button between the two states.
  const [file] = files
  const [icon, color] = iconOf(file)

  // The frame gets no label because the area shows it, until a file's name takes its place.
  return (
    <FieldFrame label={null} error={error} style={styles.frame}>
      {() => (
        <View>
          <Touch style={[styles.area, file && styles.filled]} onPress={pick}>
            <AppIcon name={icon} size={file ? 45 : 40} color={color} />
            <AppText
              fontWeight="medium"
              numberOfLines={1}
              ellipsizeMode="middle"
              color={file ? COLORS.black : COLORS.text}
            >
              {file?.name ?? (label && say(label))}
              <AppText color={COLORS.toastError}>*</AppText>
            </AppText>
          </Touch>
          {file && (
            <IconButton
              icon="closeIcon"
              label={say(actOn('delete', file.name))}
              size={14}
              color={COLORS.black}
              style={styles.remove}
              onPress={() => onSelect([])}
            />
          )}
        </View>
      )}
    </FieldFrame>
  )
}

/**
 * `filled` follows `area` in the style array, so its border width and colour win, while the dashed
 * style stays.
 */
const useUploadSectionStyle = makeStyle(({ colors }) => ({
  frame: { marginBottom: 20 },
  area: {
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.text,
  },
  filled: { borderWidth: 1.5, borderColor: colors.primary },
  remove: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: colors.platinumGray,
  },
}))
