/*
 * Draws an inquiry as a card with a tick box, a visibility switch, its main fields and a row of
 * buttons. actionsOf decides from the record and the user's rights which buttons appear and
 * whether the status can be changed. The card changes nothing itself: each press goes up through
 * onSelect or onAction, with the record or its id. A shorter summary shares the same way of
 * building the name.
 */
import { memo } from 'react'
import type { InquiryRecord } from '@/api/endpoints/inquiry'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { getFullName, num, withCapitals } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { AppSwitch } from '@/ui/cards/AppSwitch'
import type { IconAction } from '@/ui/cards/IconRow'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { TickBox } from '@/ui/controls/CheckBox'
import { Touch } from '@/ui/controls/Touch'
import { actionsOf, VISIBLE, type Button } from './list/actionsOf'

/**
 * The Record type demands an entry for each Button, so a new kind doesn't compile until it has an
 * icon and label here. onPress is left out because it depends on the card's record.
 */
const BUTTONS: Record<Button, Omit<IconAction, 'onPress'>> = {
  edit: { icon: 'penSolidIcon', label: 'edit' },
  delete: { icon: 'trashSolidIcon', label: 'delete', color: COLORS.toastError },
  view: { icon: 'showEye', label: 'view' },
  message: { icon: 'envelope', label: 'inquiry.button_message', color: COLORS.editYellow },
  convert: { icon: 'checkDouble', label: 'inquiry.button_convert', color: '#88bc7e' },
  followUps: { icon: 'followUp', label: 'inquiry.button_followups', color: '#45b9ff' },
  rejection: { icon: 'xmark', label: 'inquiry.button_rejection', color: COLORS.errorLabel },
}

/**
 * The status and the switch report through the same onAction as the buttons, so one handler can
 * serve them all.
 */
export type InquiryAction = Button | 'status' | 'visibility'

const nameOf = (item: InquiryRecord) => withCapitals(getFullName(item.first_name, item.middle_name, item.last_name))

/** This shorter card is shown above an inquiry's follow-ups. */
export const InquirySummary = ({ item }: { item: InquiryRecord }) => (
  <InfoCard
    title={nameOf(item)}
    rows={[
      ['section', item.section],
      ['class', item.class],
    ]}
  />
)

type Props = {
  item: InquiryRecord
  isSelected: boolean
  onSelect: (id: Id) => void
  onAction: (action: InquiryAction, item: InquiryRecord) => void
}

/**
 * memo skips a redraw while the props are the same by reference. Handlers made anew on each render
 * of the parent would undo that.
 */
export const InquiryDetailsCard = memo(function InquiryDetailsCard({ item, isSelected, onSelect, onAction }: Props) {
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  const { buttons, mayChangeStatus } = actionsOf(item, can)
  const name = nameOf(item)

  // Without the right to change it, the status stays readable but can't be pressed and loses its
  // pen icon.
  const status = (
    <Touch
      aria-label={`${say('status')}, ${item.status_name ?? ''}`}
      disabled={!mayChangeStatus}
      style={STATUS}
      onPress={() => onAction('status', item)}
    >
      <AppText size={13} fontWeight="semiBold" color={COLORS.primary}>
        {item.status_name}
      </AppText>
      {mayChangeStatus && <AppIcon name="penSolidIcon" size={12} color={COLORS.primary} />}
    </Touch>
  )

  // num lets the visibility flag come as text or number before it is compared. The switch passes
  // on the record and not the new value, so the handler has to work out the next state itself.
  return (
    <InfoCard
      title={name}
      lead={<TickBox label={{ text: name }} on={isSelected} onPress={() => onSelect(item.id)} />}
      badge={
        <AppSwitch
          label={{ text: name }}
          value={num(item.is_visible) === VISIBLE}
          onChange={() => onAction('visibility', item)}
        />
      }
      rows={[
        ['section', item.section],
        ['class', item.class],
        ['stud.phone', item.student_mobile || '-'],
        ['discuss_with', item.discussion_with_name || '-'],
        ['status', status],
        ['exam.created_by', item.user_created?.full_name || '-'],
        ['created_at', showDate(item.update_at, `${DT_FORMAT} ${DATE_FORMAT.HH_MM_A}`) || '-'],
      ]}
      actions={buttons.map((button) => ({ ...BUTTONS[button], onPress: () => onAction(button, item) }))}
    />
  )
})

/**
 * The negative margin cancels the padding: the area that takes a touch grows by 8 on each side
 * while the row keeps its layout. It is read when a card renders, after the module has loaded, so
 * it may stand below the component.
 */
const STATUS = { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8, margin: -8 } as const
