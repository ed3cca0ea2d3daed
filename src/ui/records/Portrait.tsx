/*
 * A centred column shows the avatar, the name and any extra lines. The same avatar element is used
 * with or without `press`, so only the wrapping button and its pen differ.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { present, type Maybe } from '@/base/present'
import { COLORS } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { UserAvatar } from '../controls/UserAvatar'

/**
 * Each line serves as its own React key, so two equal lines would clash. The pen is only a mark
 * inside the button and has no press of its own.
 */
type Props = {
  uri?: string | null
  gender?: string | null
  name: ReactNode
  /** This makes the photo a button. With `edits` it carries a pen. */
  press?: { label: string; edits: boolean; onPress: () => void }
  /** These lines stand under the name, and the empty ones are left out. */
  lines?: Maybe<string>[]
}

/**
 * The gender is lowercased before it goes to the avatar, so "F" and "f" give the same result.
 */
export function Portrait({ uri, gender, name, press, lines }: Props) {
  const photo = <UserAvatar uri={uri} gender={gender?.toLowerCase()} width={100} height={100} />
  return (
    <View style={styles.portrait}>
      {press ? (
        <Touch aria-label={press.label} onPress={() => press.onPress()}>
          {photo}
          {press.edits && (
            <View style={styles.pen}>
              <AppIcon name="penSolidIcon" size={12} color={COLORS.white} />
            </View>
          )}
        </Touch>
      ) : (
        photo
      )}
      <AppText size={20} fontWeight="bold" color={COLORS.black} style={[styles.centred, styles.name]}>
        {name}
      </AppText>
      {present(lines).map((line) => (
        <AppText key={line} color={COLORS.muted} style={styles.centred}>
          {line}
        </AppText>
      ))}
    </View>
  )
}

/**
 * The pen's radius is half its width of 32, which makes it a circle, and the offsets of -4 let it
 * overhang the photo's corner.
 */
const styles = StyleSheet.create({
  portrait: { alignItems: 'center', gap: 2, paddingBottom: 8 },
  pen: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: COLORS.white,
    backgroundColor: COLORS.primary,
  },
  name: { marginTop: 10 },
  centred: { maxWidth: '100%', textAlign: 'center' },
})
