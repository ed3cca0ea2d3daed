/*
 * Draws a row of tabs and reports taps, while the caller keeps the selection. The tab whose kind
 * equals the current one is highlighted, so an undefined current leaves all of them idle. A tap on
 * the selected tab is reported too, which lets a caller use it to reload.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { IconName } from '@/base/icons'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { Touch } from '@/ui/controls/Touch'
import { CardText } from '../pieces'

type Props<Kind> = {
  tabs: readonly { kind: Kind; label: string; icon: IconName }[]
  current: Kind | undefined
  onTap: (kind: Kind) => void
  /** When this is set, the tabs that aren't selected show their icons too. */
  idleIcon?: boolean
}

/**
 * Kind is inferred from the tabs, so a caller with a constant list gets its own union of kinds in
 * onTap instead of a plain string.
 */
export function TabRow<Kind extends string>({ tabs, current, onTap, idleIcon = true }: Props<Kind>) {
  const styles = useTabRowStyle()
  const { wp } = useResponsiveScreen()
  const { t } = useTranslation()
  return (
    <View role="tablist" style={styles.row}>
      {tabs.map(({ kind, label, icon }) => {
        const isCurrent = kind === current
        return (
          <Touch
            key={kind}
            role="tab"
            aria-selected={isCurrent}
            style={[styles.tab, isCurrent && styles.current]}
            onPress={() => onTap(kind)}
          >
            {(isCurrent || idleIcon) && (
              <AppIcon name={icon} size={wp(17)} color={isCurrent ? COLORS.primary : COLORS.text} />
            )}
            <CardText fontWeight="medium" color={isCurrent ? COLORS.black : COLORS.text} numberOfLines={1}>
              {t(label)}
            </CardText>
          </Touch>
        )
      })}
    </View>
  )
}

/**
 * Each tab has a bottom border of 3, transparent when idle, so selecting one changes a colour and
 * moves nothing. The top padding of 3 balances that border and keeps the label centred, with 48 -
 * 3 - 3 = 42 left for it at the minimum height.
 */
const useTabRowStyle = makeStyle(({ colors, wp }) => ({
  row: { flexDirection: 'row', paddingHorizontal: wp(12), borderBottomWidth: 1, borderColor: colors.brightGray },
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: wp(8),
    minHeight: 48,
    paddingTop: 3,
    borderBottomWidth: 3,
    borderColor: colors.transparent,
  },
  current: { borderColor: colors.primary },
}))
