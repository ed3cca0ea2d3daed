import { memo, useState } from 'react'
import { ActivityIndicator, StyleSheet, View, type DimensionValue } from 'react-native'
import { COLORS } from '@/base/theme'
import { SchoolPicture } from '@/ui/controls/SchoolPicture'

type Props = { imageUrl: string; width: DimensionValue; height: number }

/** A spinner covers the picture until it has loaded or failed. */
export const GalleryImage = memo(function GalleryImage({ imageUrl, width, height }: Props) {
  // A list recycles its tiles, so the state records which URL has loaded.
  const [loaded, setLoaded] = useState<string>()
  const isLoading = !!imageUrl && loaded !== imageUrl
  return (
    <View style={{ width, height, backgroundColor: COLORS.brightGray }}>
      <SchoolPicture
        source={{ uri: imageUrl }}
        resizeMethod="resize"
        style={{ flex: 1, opacity: isLoading ? 0 : 1 }}
        onLoadEnd={() => setLoaded(imageUrl)}
      />
      {isLoading && <ActivityIndicator size="large" color={COLORS.primary} style={StyleSheet.absoluteFill} />}
    </View>
  )
})
