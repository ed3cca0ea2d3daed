/*
 * Adds or edits a calendar event or a holiday with a single form. The route params steer it:
 * `from` selects the kind and its pair of mutations, and the presence of `eventId` selects editing
 * over adding. Starting values are built once from the passed record, while the event type arrives
 * later from its own request. The chosen audience decides which picker is drawn and which rules
 * the schema applies. On submit the values go through `entryPayload` to the mutation, and success
 * calls the opening screen's `updatePage`.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useWatch } from 'react-hook-form'
import calendarApi, { useLazyEditCalendarEventQuery, type Entry } from '@/api/endpoints/calendar'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { CALENDAR_EVENT_FOR } from '@/base/tables'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { lookups } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import { ColorPicker } from './ColorPicker'
import { AUDIENCE, ENTRY_KINDS, isAccepted, type EntryKind } from './entryKinds'
import { entryPayload, entryValues, type Values } from './entryValues'
import { calendarEventFormSchema } from './rules'

/**
 * `updatePage` belongs to the screen that opened the form, which uses it to reload after a save.
 */
type Params = { from?: EntryKind; eventId?: Id; data?: Partial<Entry>; updatePage?: () => void }

const { endpoints } = calendarApi
/**
 * Looked up by kind and then by mode, so a holiday with an id uses `newHolidayUpdate`. Each entry
 * must offer `useMutation`, because the form calls it on whichever one is chosen.
 */
const SAVES = {
  event: { add: endpoints.newCreateCalendarEvent, edit: endpoints.newUpdateCalendarEvent },
  holiday: { add: endpoints.newHolidayCreate, edit: endpoints.newHolidayUpdate },
}

/**
 * Spread first in each level below, so a key set by the level itself would win over these.
 */
const PICKER = { clears: [], showAsterisk: true } as const

const BATCHES = {
  ...PICKER,
  id: 'batch',
  name: 'select_batch',
  search: 'search_batch_here',
  many: true,
  load: optionsFrom(
    lookups.getBatchListByClasses,
    ({ place: { branch_id } }) => ({ branch_id, branchId: branch_id, isSilent: true }),
    (reply) => reply.data,
  ),
} as const satisfies Level

const EMPLOYEES = {
  ...PICKER,
  id: 'users',
  name: 'notices.select-employees',
  search: 'notices.search-employees',
  many: true,
  load: optionsFrom(
    lookups.userList,
    ({ place }) => ({ branchId: place.branch_id, isSilent: true }),
    (rows) => rows.map(({ id, name }) => ({ value: id, label: name })),
  ),
} as const satisfies Level

/**
 * Each option carries the type's colour besides its value and label, because `takeColor` reads it
 * from there. A type without a colour gets an empty string.
 */
const EVENT_TYPE = {
  ...PICKER,
  id: 'eventType',
  name: 'form_labels.select_event_type',
  title: 'form_labels.event_type',
  search: 'search_here',
  load: optionsFrom(
    endpoints.getEventTypeList,
    ({ place }) => ({ branchId: place.branch_id }),
    (reply) => reply.data?.map(({ id, name, color }) => ({ value: id, label: name, color: color ?? '' })),
  ),
} as const satisfies Level

export default function CalendarEventForm({ route }: StaticScreenProps<Params | undefined>) {
  // Opened without params, the form adds an event.
  const { from = 'event', eventId, data, updatePage } = route.params ?? {}
  const kind = ENTRY_KINDS[from]
  const isEvent = from === 'event'
  const mode = eventId ? 'edit' : 'add'
  const place = usePlace()
  const { branch_id } = place
  const { can } = useAccess()
  useHeader(kind[mode])

  // The record passed by the opening screen lacks only the event's type, so that is requested.
  const wanted = eventId && isEvent ? { eventId, branch_id, branchId: branch_id } : undefined
  // For a new entry or a holiday `wanted` is undefined, and so is the type. For an event being
  // edited it stays undefined until the reply is in, and the form is given an empty object in the
  // meantime.
  const eventType = useLoad(useLazyEditCalendarEventQuery(), wanted).data?.data?.[0]?.event_type_id
  // The initialiser runs on the first render only, so later renders do not rebuild the defaults
  // over what the user typed. Adding passes undefined and editing without a record passes an empty
  // object, which lets `entryValues` tell the two apart.
  const [defaults] = useState(() => entryValues(from, eventId ? (data ?? {}) : undefined))
  // Held outside the form because the schema needs the audience before `useAppForm` has returned a
  // form to watch. `onPick` of the `assignTo` field keeps it in step with the choice.
  const [audience, setAudience] = useState(defaults.assignTo)
  const form = useAppForm<Values>(calendarEventFormSchema(audience, from), defaults, eventType ? { eventType } : {})
  const startDate = useWatch({ control: form.control, name: 'startDate' })
  // `takeColor` can be named here because function declarations are hoisted. It reads `pickers`
  // when a type is picked, by which time the constant has its value.
  const pickers = useAudience([BATCHES, EMPLOYEES, { ...EVENT_TYPE, onPick: takeColor }], { form })
  const [batchRow, usersRow, typeRow] = pickers.rows

  // Picking an event type replaces the form's colour with that of the type, even one chosen by
  // hand before. A type that is not among the loaded options, or has no colour, sets an empty
  // string.
  function takeColor(id: Id): void {
    form.setValue('color', pickers.options.eventType.find(({ value }) => sameId(value, id))?.color ?? '')
  }

  const [save] = useAction(SAVES[from][mode].useMutation(), {
    accept: isAccepted,
    ok: eventId ? kind.updated : kind.added,
    denied: false,
    // A 403 reply yields this text key, and any other status yields false.
    refused: ({ status }) => status === 403 && 'dont_have_permission',
    onDone: () => updatePage?.(),
    back: true,
  })

  // An event is entered with a time of day and a holiday by date alone. Both date fields share
  // these props, so they cannot differ in mode.
  const moment = { mode: isEvent ? 'datetime' : 'date', showAsterisk: true } as const
  return (
    <FormPage
      footer={
        can(kind.right, eventId ? 'has_update' : 'has_create') && (
          <SubmitButton form={form} label="save" send={(values) => save(entryPayload(from, values, place, eventId))} />
        )
      }
    >
      <FormRows
        form={form}
        rows={[
          field('eventTitle', AppTextInput, { label: kind.title, placeholder: kind.title, showAsterisk: true }),
          field('assignTo', ChoiceButtons, { items: CALENDAR_EVENT_FOR, onPick: setAudience, style: BELOW }),
          audience === AUDIENCE.students && batchRow,
          audience === AUDIENCE.employees && usersRow,
          field('color', ColorPicker, { label: 'color', placeholder: 'select_color' }),
          field('startDate', DatePickerModal, {
            ...moment,
            label: 'start_date',
            // A new start clears the end, which could otherwise fall before it. With 10 to 12 May
            // entered, moving the start to 15 May would leave an end three days too early.
            onPick: () => form.setValue('endDate', null),
          }),
          field('endDate', DatePickerModal, { ...moment, label: 'end_date', minimumDate: startDate }),
          isEvent && typeRow,
          isEvent &&
            field('referenceLink', AppTextInput, {
              label: 'new_calendar.referenceLink',
              placeholder: 'new_calendar.referenceLink',
              type: 'url',
            }),
          field('desc', AppTextInput, { label: 'description', placeholder: 'enter_desc', multiline: true }),
        ]}
      />
    </FormPage>
  )
}

/**
 * Declared below the component, which works because it is read during rendering, after the module
 * has been evaluated.
 */
const BELOW = { marginBottom: 12 }
