/*
 * Shows when, by whom and why an inquiry was rejected. Everything comes from the record in the
 * modal's params, so nothing is fetched here. A press outside and the cancel button both run the
 * caller's onClose, and the sheet has no other means of closing itself.
 */
import { ScrollView } from 'react-native'
import type { InquiryRecord } from '@/api/endpoints/inquiry'
import { showDate } from '@/base/dates'
import type { Words } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { LabelRows } from '@/ui/cards/LabelRows'
import { CloseButton } from '@/ui/dialogs/SheetButtons'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'

type Params = { item: InquiryRecord; title?: Words; onClose: () => void }

export default function RejectionDetail({ modal }: { modal: { params: Params } }) {
  const { item, title, onClose } = modal.params
  // The date follows the format held in the access data, and an empty result shows as a dash.
  const { DT_FORMAT } = useAccess()
  return (
    <SheetFrame
      title={title}
      closeButton={false}
      onOutside={onClose}
      footer={<CloseButton label="cancel" onPress={onClose} />}
    >
      <ScrollView contentContainerStyle={{ padding: 16 }}>
        <LabelRows
          rows={[
            ['inquiry.reject_date', showDate(item.date_for_rejection, DT_FORMAT) || '-'],
            ['inquiry.reject_by', item.inquiry_user?.full_name || '-'],
            ['inquiry.reject_reason', item.reason_for_rejection],
          ]}
        />
      </ScrollView>
    </SheetFrame>
  )
}
