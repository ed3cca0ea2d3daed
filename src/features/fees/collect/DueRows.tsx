/*
 * Draws the editable rows of a fee receipt from a held ledger and sends each edit back as an
 * action. `DueRows` subscribes only to the keys of the rows, so it rebuilds the cards and pickers
 * when a row comes or goes, while each line and the total subscribe for themselves. An accepted
 * action replaces the ledger and wakes those whose selected value changed; a refused one leaves it
 * as it was.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { num } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { Picker } from '@/ui/pickers/Picker'
import { AmountCard, AmountLine } from '../AmountLine'
import { cardsOf, deductsDiscounts, discountTargets, dueOf, isByQuarter, labelOf, monthsOf, totals } from './ledger'
import type { Due, Ledger } from './ledger'
import { useLedger, type HeldLedger } from './useLedger'

/** This value changes when rows are added or removed, but not when an amount changes. */
const shapeOf = ({ selectedFees, discountEntries }: Ledger) =>
  JSON.stringify([selectedFees, discountEntries].map((rows) => rows.map(({ key }) => key)))

/**
 * Shows the months being paid, the one-time heads, the discounts and the total. Each line watches only its own amount.
 */
export const DueRows = memo(function DueRows({ held }: { held: HeldLedger }) {
  const say = useSay()
  // The returned text isn't needed, as the call is there to subscribe this component. Typing a
  // month's amount while discounts are listed also renders it, because that change empties
  // `discountEntries`.
  useLedger(held, shapeOf)
  const ledger = held.get()
  const { details, oneTimeFees, discountEntries } = ledger
  const { act } = held
  // A head that already has a discount is disabled, since `addDiscount` would replace its entry
  // with one that has no amount yet.
  const targets = discountTargets(ledger).map((row) => ({
    value: row.key,
    label: labelOf(row),
    isDisable: discountEntries.some(({ key }) => key === row.key),
  }))

  // The note depends only on `details` and `remaining_discount`, which no action changes, so it
  // doesn't go stale when this component skips a key press.
  function dueLine(row: Due) {
    const amt = row.remaining_discount
    const hasNote = deductsDiscounts(details) && num(amt) > 0
    const note = hasNote ? `Rs. ${say(['disc_auto_apply', { amt }])}` : undefined
    return <DueLine key={row.key} held={held} row={row} note={note} />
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
          label="fee.disc_for"
          placeholder="fee.select_disc"
          items={targets}
          extraData={discountEntries.map(labelOf)}
          onChangeText={(key) => act({ type: 'addDiscount', key })}
        />
      )}
      {discountEntries.length > 0 && (
        <AmountCard title={say('discount')}>
          {discountEntries.map((row) => (
            <DiscountLine key={row.key} held={held} row={row} />
          ))}
        </AmountCard>
      )}
      <Total held={held} />
    </>
  )
})

type LineProps = { held: HeldLedger; row: Due; note?: string }

/**
 * `row` can be older than the ledger, so the amount is looked up by key. The lookup may find
 * nothing once the row is removed, hence the `?.`. A one-time due has no month and gets no remove
 * handler.
 */
function DueLine({ held, row, note }: LineProps) {
  return (
    <AmountLine
      id={row.key}
      label={labelOf(row)}
      value={useLedger(held, (ledger) => dueOf(ledger, row.key)?.paying_amount)}
      note={note}
      onChange={(key, text) => held.act({ type: 'amount', key, text })}
      onRemove={row.month ? (key) => held.act({ type: 'remove', key }) : undefined}
    />
  )
}

/**
 * The amount comes from `discountEntries`, not `dueOf`, because an entry is a copy of its due and
 * only the copy receives `added_discount`.
 */
function DiscountLine({ held, row }: LineProps) {
  return (
    <AmountLine
      id={row.key}
      label={labelOf(row)}
      value={useLedger(held, (ledger) => ledger.discountEntries.find(({ key }) => key === row.key)?.added_discount)}
      onChange={(key, text) => held.act({ type: 'discount', key, text })}
      onRemove={(key) => held.act({ type: 'removeDiscount', key })}
    />
  )
}

/**
 * This takes the ledger as a prop without subscribing. That is enough because the selected months
 * change only when rows come or go, which renders the parent.
 */
function PeriodPicker({ ledger, act }: { ledger: Ledger; act: HeldLedger['act'] }) {
  const { details, isEdit, monthly, selectedFees } = ledger
  const byQuarter = isByQuarter(details)
  const [monthList, selectedMonths] = [monthsOf(monthly), monthsOf(selectedFees)]
  const periods = byQuarter
    ? (details.quarters ?? []).map(({ id, name, months }) => ({ value: id, label: name, months }))
    : monthList.map((month) => ({ value: month, label: month, months: [month] }))
  // A period without an open month is left out, and one selected month is enough to mark a whole
  // quarter. If Q1 covers May and June and only May is selected, Q1 counts as selected.
  const items = periods
    .filter(({ months }) => months.some((month) => monthList.includes(month)))
    .map((period) => ({ ...period, selected: period.months.some((month) => selectedMonths.includes(month)) }))
  return (
    <Picker
      label={byQuarter ? 'fee.payment_quarter' : 'fee.payment_month'}
      placeholder={byQuarter ? 'fee.select_quarter' : 'select_month'}
      items={items}
      extraData={items.filter(({ selected }) => selected).map(({ label }) => label)}
      isDisabled={isEdit}
      onChangeText={(value) => act({ type: 'addMonths', months: items.find((item) => item.value === value)!.months })}
    />
  )
}

function Total({ held }: { held: HeldLedger }) {
  // `totals` builds a new object on each call, so it runs on the selected ledger and not inside
  // the selector. A one-time head lowered to 50 under a discount of 200 counts as -150, which is
  // why the total shown below is kept from going under 0.
  const { totalAmount, nonLateFeesSum, lateFeesSum, oneTimeFeesSum } = totals(useLedger(held, (ledger) => ledger))
  const styles = useTotalStyle()
  const say = useSay()
  return (
    <>
      <AppTextInput
        label="wallet.total_amount"
        placeholder="fee.enter_pay_amt"
        showAsterisk
        editable={false}
        value={Math.max(totalAmount, 0)}
      />
      <View style={styles.sums}>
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
