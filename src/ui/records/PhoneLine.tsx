import { StyleSheet } from 'react-native'
import { openPhone } from '@/device/links'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { COLORS } from '../theme'

/** A number that is dialled when it is pressed. */
export const PhoneLine = ({ number }: { number: string | number }) => (
  <Touch role="link" hitSlop={8} style={styles.line} onPress={() => void openPhone(number)}>
    <AppIcon name="phoneSolidIcon" color={COLORS.toastSuccess} />
    <AppText size={15} fontWeight="medium" color={COLORS.black}>
      +91 {number}
    </AppText>
  </Touch>
)

const styles = StyleSheet.create({
  line: { height: 28, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8 },
})
