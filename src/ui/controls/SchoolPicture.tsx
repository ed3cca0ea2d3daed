import { Image, type ImageProps, type ImageURISource } from 'react-native'
import { sanitizeUrl } from '@/base/format'

/** Draws a picture at the address that the school's reply gives, which can't always be used as it is written there. */
export function SchoolPicture({ source, ...image }: ImageProps) {
  const { uri } = source as ImageURISource
  return <Image {...image} source={uri ? { ...(source as ImageURISource), uri: sanitizeUrl(uri) } : source} />
}
