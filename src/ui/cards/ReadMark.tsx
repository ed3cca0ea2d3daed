import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'

type Props = { isRead: boolean; style?: StyleProp<ViewStyle> }

/** One tick means that it was sent to the person, and two that they have read it. */
export const ReadMark = ({ isRead, style }: Props) => (
  <View accessible role="img" aria-label={useSay()(isRead ? 'read' : 'not_read')} style={style}>
    <AppIcon name={isRead ? 'checkDouble' : 'check'} color={isRead ? COLORS.tickColor : COLORS.text} />
  </View>
)
