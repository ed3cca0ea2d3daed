import { memo } from 'react'
import { View } from 'react-native'
import { ACCESS_LIST } from '@/base/accessKeys'
import { isSet } from '@/base/format'
import type { AccessFlag, Id, PermissionEntry } from '@/base/people'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { CheckBox } from '@/ui/controls/CheckBox'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'

type Props = {
  row: PermissionEntry
  index: number
  isOpen: boolean
  toggle: (id: Id) => void
  tick: (id: Id, flag: AccessFlag) => void
}

export const ModuleRow = memo(function ModuleRow({ row, index, isOpen, toggle, tick }: Props) {
  const look = useModuleRowStyle()
  return (
    <Enter by="left" index={index}>
      <Card style={look.card}>
        <Touch aria-expanded={isOpen} style={look.head} onPress={() => toggle(row.id)}>
          <AppText fontWeight="medium" color={COLORS.black} style={look.text}>
            {row.name}
          </AppText>
          <AppIcon name={isOpen ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'} size={13} color={COLORS.primary} />
        </Touch>
        {isOpen && (
          <View style={look.flags}>
            {ACCESS_LIST.map(({ label, value: flag }) => (
              <Touch
                key={flag}
                role="checkbox"
                aria-checked={isSet(row[flag])}
                style={look.flag}
                onPress={() => tick(row.id, flag)}
              >
                <CheckBox on={isSet(row[flag])} />
                <AppText color={COLORS.label} style={look.text}>
                  {label}
                </AppText>
              </Touch>
            ))}
          </View>
        )}
      </Card>
    </Enter>
  )
})

const useModuleRowStyle = makeStyle(({ colors }) => ({
  card: { gap: 0, paddingVertical: 0 },
  head: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 6 },
  text: { flex: 1 },
  flags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: 6,
    borderTopWidth: 1,
    borderTopColor: colors.antiFlashWhite,
  },
  flag: { width: '50%', minHeight: 42, flexDirection: 'row', alignItems: 'center', gap: 8 },
}))
