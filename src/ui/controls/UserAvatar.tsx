/*
 * Draws a person's photo, or a drawn avatar in its place, with a green dot when `isActive` is set.
 * The whole is hidden from screen readers, so the name has to be given by the text around it.
 */
import { memo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { IMAGES } from '@/base/images'
import { COLORS, useResponsiveScreen } from '@/base/theme'
import { SchoolPicture } from './SchoolPicture'

type Props = {
  uri?: string | null
  /** The height and width are in design points. */
  height: number
  width: number
  radius?: number
  gender?: string | null
  isActive?: boolean
}

/** A drawn boy or girl stands in when the photo is missing or fails to load. */
export const UserAvatar = memo(function UserAvatar({ uri, height, width, radius, gender, isActive }: Props) {
  const { hp } = useResponsiveScreen()
  // This holds the address that failed and not a mere flag, so a different `uri` gets its own
  // attempt without a reset.
  const [broken, setBroken] = useState<string>()
  // A missing gender and 'm' give the boy, and any other text gives the girl.
  const drawn = gender && gender !== 'm' ? IMAGES.girlAvatar : IMAGES.boyAvatar
  return (
    <View style={{ height: hp(height), width: hp(width) }} aria-hidden>
      <SchoolPicture
        testID="avatar"
        source={uri && uri !== broken ? { uri } : drawn}
        resizeMode="cover"
        onError={() => uri && setBroken(uri)}
        style={[styles.picture, { borderRadius: radius || height }]}
      />
      {isActive && <View style={styles.dot} />}
    </View>
  )
})

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%', overflow: 'hidden', backgroundColor: COLORS.antiFlashWhite },
  dot: {
    position: 'absolute',
    right: -1,
    bottom: 5,
    width: 11,
    height: 11,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: COLORS.white,
    backgroundColor: COLORS.green,
  },
})
