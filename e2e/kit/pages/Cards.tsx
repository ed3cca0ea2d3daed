import { useState } from 'react'
import { decoded } from '@/base/decoded'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { AppSwitch } from '@/ui/cards/AppSwitch'
import { Badge } from '@/ui/cards/Badge'
import { Card } from '@/ui/cards/Card'
import type { IconAction } from '@/ui/cards/IconRow'
import { InfoCard } from '@/ui/cards/InfoCard'
import { LabelRows } from '@/ui/cards/LabelRows'
import { StatTiles, type Tile } from '@/ui/cards/StatTiles'
import { AppText } from '@/ui/controls/AppText'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { FormPage } from '@/ui/forms/FormPage'
import { useAnswers } from '../Openers'

const LONG = 'The annual inter-school science and mathematics exhibition of the western district'
const { p, a, l } = ATTENDANCE_COLORS
const TILES: Tile[] = [
  { label: 'total', value: '₹ 1245000', tint: p.color },
  { label: 'paid', value: '₹ 845000', tint: l.color },
  { label: 'unpaid', value: 0, tint: a.color },
]

export function Cards() {
  const [answers, hear] = useAnswers()
  const [isOn, setOn] = useState(true)
  const actions: IconAction[] = [
    { icon: 'showEye', label: 'view', onPress: () => hear('view') },
    { icon: 'downloadSolidIcon', label: 'download', disabled: true, onPress: () => hear('download') },
    { icon: 'trashSolidIcon', label: 'delete', color: COLORS.deleteRed, onPress: () => hear('delete') },
  ]
  return (
    <FormPage style={{ gap: 12, backgroundColor: COLORS.mainBg }}>
      <InfoCard
        title={decoded('Maria D&#039;Souza')}
        subtitle="1-A"
        lead={<UserAvatar height={44} width={44} gender="f" />}
        badge={<AppSwitch label="status" value={isOn} onChange={setOn} />}
        rows={[
          ['subject', 'Mathematics'],
          ['total', 0],
          ['status', <Badge key="status" label="active" tint={p.color} />],
          false,
        ]}
        foot="05-03-2026"
        actions={actions}
        onPress={() => hear('card')}
      />
      <StatTiles tiles={TILES} />
      <StatTiles tiles={[...TILES, { label: { text: 'Discount' }, value: '₹ 12500', tint: COLORS.info }]} />
      <InfoCard
        title={LONG}
        subtitle={LONG}
        badge={<Badge label={{ text: 'Waiting for the principal' }} tint={l.color} />}
        rows={[
          [{ text: LONG }, LONG],
          ['subject', LONG.replaceAll(' ', '')],
        ]}
        actions={actions}
      />
      <InfoCard title={null} subtitle={null} rows={[['subject', null]]} actions={[false]} />
      <StatTiles
        across={2}
        tiles={[
          { label: { text: LONG }, value: '₹ 123456789012345.67', tint: COLORS.crAmount, icon: 'wallet' },
          { label: 'total', value: null, tint: COLORS.dbAmount, icon: 'moneyBill' },
        ]}
      />
      <Card>
        <LabelRows rows={[['class', '8-B']]} />
        <AppSwitch showLabel label={{ text: LONG }} value={!isOn} onChange={(value) => setOn(!value)} />
      </Card>
      <AppText testID="heard">{answers.join()}</AppText>
    </FormPage>
  )
}
