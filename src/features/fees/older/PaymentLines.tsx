/*
 * Edits the amounts of a payment: the fee lines being paid and the discounts. Nothing is stored
 * here; the parent owns the `Payment`, and each edit goes up through `onChange` as just the fields
 * that changed. Both editors draw their rows with `Lines`, which identifies a line by its key.
 */
import type { ComponentProps } from 'react'
import type { LegacyFeeItem } from '@/api/endpoints/fees'
import { AMOUNT } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { Picker } from '@/ui/pickers/Picker'
import { AmountCard, AmountLine } from '../AmountLine'
import { labelOf, lineOf, typed } from './payment'
import type { Line, Payment } from './payment'

/**
 * `onChange` receives a partial payment, so the parent must merge it into the current one rather
 * than replace it.
 */
type Props = { payment: Payment; onChange: (fields: Partial<Payment>) => void }

/**
 * Returns a new array and leaves the old one as it was, as React state needs.
 */
const without = (lines: Line[], key: string) => lines.filter((line) => line.key !== key)

/**
 * Typing and removing both send the whole new `rows` list, with the other lines unchanged.
 */
export const PaidLines = ({ payment: { rows }, onChange }: Props) => (
  <Lines
    lines={rows}
    onChange={(key, text) => onChange({ rows: typed(rows, key, text, true) })}
    onRemove={(key) => onChange({ rows: without(rows, key) })}
  />
)

/** A school that itemises its fees passes `items`, each of which can have a discount. Others have a single discount. */
export function Discounts({ payment, items, onChange }: Props & { items?: LegacyFeeItem[] }) {
  const { discounts } = payment
  // These are the possible discount lines, one for each fee item and with no amount yet. Picking
  // one appends it to `discounts`, and its entry is disabled from then on, so a key cannot be
  // picked twice. With A chosen, picking B gives [A, B] and the picker shows B, the last one;
  // removing B brings it back to A. In the single discount field, text that fails `AMOUNT` is not
  // passed on, so the old value stays.
  const targets = (items ?? []).map((item) => lineOf(item, ''))
  return (
    <>
      {items ? (
        <Picker
          label="fee.select_disc"
          placeholder="fee.disc_category"
          items={targets.map((line) => ({
            value: line.key,
            label: labelOf(line, ' fees'),
            isDisable: discounts.some(({ key }) => key === line.key),
          }))}
          value={discounts.at(-1)?.key}
          setSelected={false}
          onChangeText={(key) => onChange({ discounts: [...discounts, ...targets.filter((line) => line.key === key)] })}
        />
      ) : (
        <AppTextInput
          label="discount"
          placeholder="fee.enter_disc"
          type="amount"
          value={payment.tuitionDisc}
          onChangeText={(tuitionDisc) => AMOUNT.test(tuitionDisc) && onChange({ tuitionDisc })}
        />
      )}
      <Lines
        lines={discounts}
        afterMonth=" fees"
        onChange={(key, text) => onChange({ discounts: typed(discounts, key, text) })}
        onRemove={(key) => onChange({ discounts: without(discounts, key) })}
      />
    </>
  )
}

/**
 * Taking the handler types from `AmountLine` keeps them in step with it, as they are spread onto
 * it unchanged.
 */
type LinesProps = { lines: Line[]; afterMonth?: string } & Pick<
  ComponentProps<typeof AmountLine>,
  'onChange' | 'onRemove'
>

function Lines({ lines, afterMonth, ...on }: LinesProps) {
  const say = useSay()
  // Stops an empty card from being drawn before a line is added or after the last one is removed.
  if (!lines.length) return null
  return (
    <AmountCard>
      {lines.map((line) => (
        <AmountLine
          key={line.key}
          id={line.key}
          label={labelOf(line, afterMonth)}
          value={line.text}
          note={line.message && say(line.message)}
          isError
          {...on}
        />
      ))}
    </AmountCard>
  )
}
