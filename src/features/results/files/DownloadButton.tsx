/*
 * Draws a square download button whose spoken label joins the word for download with the file's
 * name.
 */
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { IconButton } from '@/ui/controls/Touch'

/** `name` tells a screen reader which file it is. */
export function DownloadButton({ name, onPress }: { name?: string | null; onPress: () => void }) {
  const styles = useDownloadButtonStyle()
  const label = `${useSay()('download')} ${name ?? ''}`
  // The press event is not passed on, so `onPress` runs without arguments. With the hit slop, the
  // 38-point button reacts over 50 points each way.
  return (
    <IconButton
      icon="downloadSolidIcon"
      label={label}
      size={16}
      color={COLORS.white}
      hitSlop={6}
      style={styles.button}
      onPress={() => onPress()}
    />
  )
}

const useDownloadButtonStyle = makeStyle(({ colors }) => ({
  button: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.primary,
  },
}))
