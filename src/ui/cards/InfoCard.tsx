import type { ReactNode } from 'react'
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native'
import { present, type Maybe } from '@/base/present'
import { COLORS, makeStyle } from '@/base/theme'
import { Touch } from '../controls/Touch'
import { Card } from './Card'
import { IconRow, type IconAction } from './IconRow'
import { LabelRows, type LabelRow } from './LabelRows'
import { Plain } from './Plain'

type Props = {
  title: ReactNode
  subtitle?: ReactNode
  /** This is shown before the title, such as a picture, an initial or a checkbox. */
  lead?: ReactNode
  /** This is shown after the title, such as a `Badge`, an `AppSwitch` or an amount. */
  badge?: ReactNode
  rows?: Maybe<LabelRow>[]
  children?: ReactNode
  /** This shares the card's last line with the actions. */
  foot?: ReactNode
  actions?: Maybe<IconAction>[]
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export function InfoCard({ title, subtitle, lead, badge, rows, children, foot, actions, onPress, style }: Props) {
  const styles = useInfoCardStyle()
  const hasActions = present(actions).length > 0
  const names = (
    <>
      <Plain size={16} fontWeight="semiBold" color={COLORS.black}>
        {title}
      </Plain>
      <Plain color={COLORS.muted} style={styles.small}>
        {subtitle}
      </Plain>
    </>
  )
  const card = (
    <Card style={style}>
      <View style={styles.line}>
        {lead}
        {onPress ? (
          <Touch style={styles.grow} onPress={() => onPress()}>
            {names}
          </Touch>
        ) : (
          <View style={styles.grow}>{names}</View>
        )}
        {!!badge && (
          <View style={styles.badge}>
            <Plain size={16} fontWeight="semiBold" color={COLORS.black}>
              {badge}
            </Plain>
          </View>
        )}
      </View>
      {rows && present(rows).length > 0 && <LabelRows rows={rows} />}
      {children}
      {(hasActions || !!foot) && (
        <View style={[styles.line, styles.foot, hasActions && styles.tight]}>
          <View style={styles.grow}>
            <Plain color={COLORS.muted} style={styles.small}>
              {foot}
            </Plain>
          </View>
          {actions && <IconRow actions={actions} style={styles.actions} />}
        </View>
      )}
    </Card>
  )
  if (!onPress) return card

  // The whole card can be pressed, but only the title has the button role, because a screen reader can't reach a button
  // inside another.
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={({ pressed }) => pressed && styles.pressed}
      onPress={() => onPress()}
    >
      {card}
    </Pressable>
  )
}

const useInfoCardStyle = makeStyle(({ colors, fs }) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1 },
  small: { fontSize: fs(14) },
  badge: { maxWidth: '40%' },
  foot: { paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.antiFlashWhite },
  // The buttons bring their own padding, which would double the card's.
  tight: { paddingTop: 4, marginBottom: -10 },
  actions: { flexShrink: 1, flexWrap: 'wrap', justifyContent: 'flex-end', marginRight: -8 },
  pressed: { opacity: 0.7 },
}))
