/*
 * Draws a card with a translated label above its value. A component given as the value is rendered
 * in place of the text, and an empty value, including the number 0, becomes a dash.
 */
import { memo, type ComponentType } from 'react'
import { View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, makeStyle, SHADOW } from '@/base/theme'
import { AppText } from './AppText'

/**
 * Pass a component that is defined outside the parent's render. One created during a render is a
 * new type each time, so React would mount it afresh and drop its state.
 */
type Props = {
  label: Words
  /** The value is either a text or a component that renders it. */
  value?: string | number | ComponentType | null
  isShow?: boolean
  shadow?: boolean
}

/** Shows one label with its value. A detail screen stacks several of these. */
export const StudentRowItem = memo(function StudentRowItem({ label, value: Value, isShow = true, shadow }: Props) {
  // The hooks run before the `isShow` check because React needs the same hooks in the same order
  // at every render.
  const styles = useStudentDetailsStyle()
  const say = useSay()
  if (!isShow) return null
  return (
    <View style={[styles.card, shadow ? styles.raised : styles.outlined]}>
      <AppText style={styles.label}>{say(label)}</AppText>
      {typeof Value === 'function' ? (
        <Value />
      ) : (
        <AppText fontWeight="medium" style={styles.value}>
          {Value || '-'}
        </AppText>
      )}
    </View>
  )
})

const useStudentDetailsStyle = makeStyle(({ colors, fs }) => ({
  card: { marginVertical: 8, paddingVertical: 10, paddingHorizontal: 14, gap: 2, backgroundColor: colors.white },
  outlined: { borderWidth: 0.5, borderColor: colors.text, borderRadius: 8 },
  raised: {
    borderRadius: 16,
    boxShadow: `0 -3px 4.59px ${addAlphaToHex(colors.primary, 0.58)}, ${SHADOW.shadow2.boxShadow}`,
  },
  label: { fontSize: fs(14), color: colors.text },
  value: { fontSize: fs(15), color: colors.black },
}))
