/*
 * Lists the edits of a fee receipt in a sheet, one card for each log entry, in the order in which
 * the modal's params give them. Nothing is loaded or changed here: the entries come ready from the
 * opener, and the only action is to close the sheet.
 */
import { ScrollView, StyleSheet } from 'react-native'
import type { FeeEditLogEntry } from '@/api/endpoints/fees'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { closeModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { type TextKey, useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { CloseButton } from '@/ui/dialogs/SheetButtons'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'

type Params = { title?: Words; data?: FeeEditLogEntry[] }

const close = () => closeModal(MODALS.viewFeesEditHistory)

export default function ViewFeesEditHistory({ modal }: { modal: { params: Params } }) {
  // An absent list counts as an empty one, so the sheet still opens, without cards.
  const { title, data = [] } = modal.params
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  // The value is nested in the label's text, so that both run on as one text in two colours. A
  // missing value leaves the label standing alone.
  const line = (label: TextKey, value?: string | null) => (
    <AppText color={COLORS.muted}>
      {`${say(label)} : `}
      <AppText color={COLORS.black}>{value}</AppText>
    </AppText>
  )
  return (
    <SheetFrame
      title={title}
      closeButton={false}
      onOutside={close}
      footer={<CloseButton label={{ text: 'Close' }} onPress={close} />}
    >
      <ScrollView contentContainerStyle={styles.cards}>
        {data.map(({ updated_at, user, reason }, index) => (
          <Card key={index} style={styles.card}>
            {line('date_any_time', showDate(updated_at, `${DT_FORMAT} ${DATE_FORMAT.HH_MM_A}`))}
            {line('edited_by', user?.full_name)}
            {line('reason', reason)}
          </Card>
        ))}
      </ScrollView>
    </SheetFrame>
  )
}

const styles = StyleSheet.create({ cards: { gap: 10, padding: 16, paddingTop: 8 }, card: { gap: 4 } })
