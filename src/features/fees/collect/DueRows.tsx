import { View } from 'react-native'
import { num } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { useHandlers } from '@/ui/lists/useHandlers'
import { Picker } from '@/ui/pickers/Picker'
import { AmountCard, AmountLine } from '../AmountLine'
import { cardsOf, deductsDiscounts, discountTargets, isByQuarter, labelOf, monthsOf, totals } from './ledger'
import type { Action, Due, Ledger } from './ledger'

type Props = { ledger: Ledger; act: (action: Action) => void }

/** The months being paid, the one-time heads, the discounts and their total. */
export function DueRows({ ledger, act }: Props) {
  const { details, oneTimeFees, discountEntries } = ledger
  const say = useSay()
  const on = useHandlers({
    changeFees: (key: string, text: string) => act({ type: 'amount', key, text }),
    removeFees: (key: string) => act({ type: 'remove', key }),
    changeDiscount: (key: string, text: string) => act({ type: 'discount', key, text }),
    removeDiscount: (key: string) => act({ type: 'removeDiscount', key }),
  })
  const targets = discountTargets(ledger).map((row) => ({
    value: row.key,
    label: labelOf(row),
    isDisable: discountEntries.some(({ key }) => key === row.key),
  }))

  function dueLine(row: Due) {
    const amt = row.remaining_discount
    const hasNote = deductsDiscounts(details) && num(amt) > 0
    return (
      <AmountLine
        key={row.key}
        id={row.key}
        label={labelOf(row)}
        value={row.paying_amount}
        note={hasNote ? `Rs. ${say(['disc_auto_apply', { amt }])}` : undefined}
        onChange={on.changeFees}
        onRemove={row.month ? on.removeFees : undefined}
      />
    )
  }

  return (
    <>
      <PeriodPicker ledger={ledger} act={act} />
      {cardsOf(ledger).map(({ title, rows }) => (
        <AmountCard key={title} title={title}>
          {rows.map(dueLine)}
        </AmountCard>
      ))}
      {oneTimeFees.length > 0 && <AmountCard title={say('fee.onetime_fees')}>{oneTimeFees.map(dueLine)}</AmountCard>}
      {targets.length + discountEntries.length > 0 && (
        <Picker
          label={say('fee.disc_for')}
          placeholder={say('fee.select_disc')}
          items={targets}
          extraData={discountEntries.map(labelOf)}
          onChangeText={(key) => act({ type: 'addDiscount', key })}
        />
      )}
      {discountEntries.length > 0 && (
        <AmountCard title={say('discount')}>
          {discountEntries.map((row) => (
            <AmountLine
              key={row.key}
              id={row.key}
              label={labelOf(row)}
              value={row.added_discount}
              onChange={on.changeDiscount}
              onRemove={on.removeDiscount}
            />
          ))}
        </AmountCard>
      )}
      <Total {...totals(ledger)} />
    </>
  )
}

function PeriodPicker({ ledger: { details, isEdit, monthly, selectedFees }, act }: Props) {
  const say = useSay()
  const byQuarter = isByQuarter(details)
  const [monthList, selectedMonths] = [monthsOf(monthly), monthsOf(selectedFees)]
  const periods = byQuarter
    ? (details.quarters ?? []).map(({ id, name, months }) => ({ value: id, label: name, months }))
    : monthList.map((month) => ({ value: month, label: month, months: [month] }))
  const items = periods
    .filter(({ months }) => months.some((month) => monthList.includes(month)))
    .map((period) => ({ ...period, selected: period.months.some((month) => selectedMonths.includes(month)) }))
  return (
    <Picker
      label={say(byQuarter ? 'fee.payment_quarter' : 'fee.payment_month')}
      placeholder={say(byQuarter ? 'fee.select_quarter' : 'select_month')}
      items={items}
      extraData={items.filter(({ selected }) => selected).map(({ label }) => label)}
      isDisabled={isEdit}
      onChangeText={(value) => act({ type: 'addMonths', months: items.find((item) => item.value === value)!.months })}
    />
  )
}

function Total({ totalAmount, nonLateFeesSum, lateFeesSum, oneTimeFeesSum }: ReturnType<typeof totals>) {
  const look = useTotalStyle()
  const say = useSay()
  return (
    <>
      <AppTextInput
        label={say('wallet.total_amount')}
        placeholder={say('fee.enter_pay_amt')}
        showAsterisk
        editable={false}
        value={Math.max(totalAmount, 0)}
      />
      <View style={look.sums}>
        <AppText color={COLORS.text}>{`Rs.${nonLateFeesSum} ${say('fee.actual_amt')} `}</AppText>
        {lateFeesSum > 0 && <AppText color={COLORS.text}>{`+ Rs.${lateFeesSum} ${say('late_fees')}`}</AppText>}
        {oneTimeFeesSum > 0 && (
          <AppText color={COLORS.text}>{`+ Rs.${oneTimeFeesSum} ${say('fee.onetime_fees')}`}</AppText>
        )}
      </View>
    </>
  )
}

const useTotalStyle = makeStyle(() => ({
  sums: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4, marginTop: -6, marginBottom: 14 },
}))
