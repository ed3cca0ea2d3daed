/*
 * Shows the meals of one day below a strip calendar. The chosen day goes into the request body, so
 * picking another day is what makes the list load again. The day is compared and sent in its wire
 * form, since two Dayjs objects for the same day are not equal by ===.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import type { Dayjs } from 'dayjs'
import { useGetMealListMutation, type MealEntry } from '@/api/endpoints/transport'
import { wire } from '@/base/dates'
import type { FromNotification } from '@/base/notificationRoutes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { useDay } from '@/ui/hooks/useDay'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StripCalendar } from '@/ui/selection/StripCalendar'

type Props = StaticScreenProps<{ metaData?: FromNotification } | undefined>

export default function Meal(_props: Props) {
  const [shown, setDate] = useDay()
  const date = wire(shown)
  // The range starts and ends on the same date, so it covers a single day.
  const list = useWholeList({
    call: useGetMealListMutation(),
    body: { ...usePlace(), date, end_date: date },
    read: (reply) => reply.data,
    // No id is taken from a meal entry, so the list can't tell entries apart by one.
    idOf: () => undefined,
  })

  // Tapping the day already shown sends a request only if its load failed, so it serves as a retry
  // and costs nothing otherwise.
  function choose(day: Dayjs) {
    if (wire(day) !== date) setDate(day)
    else if (list.status === 'failed') list.reload()
  }

  const strip = <StripCalendar selectedDate={date} onDatePress={choose} />
  return <ListScreen title="meal_menu" filters={strip} list={list} card={MealCard} empty="meal_menu" />
}

const LABEL = { fontWeight: 'semiBold', textTransform: 'capitalize', color: COLORS.muted } as const
const VALUE = { ...LABEL, color: COLORS.black }

/**
 * An entry may come without a meal. The labels then stay and the values are blank.
 */
function MealCard({ row: { meal } }: CardProps<MealEntry>) {
  const say = useSay()
  return (
    <Card style={{ gap: 2 }}>
      <AppText {...LABEL}>{say('meal_type')}</AppText>
      <AppText {...VALUE}>{meal?.meal_type}</AppText>
      <AppText {...LABEL} numberOfLines={1} style={{ marginTop: 6 }}>
        {say('description')}
      </AppText>
      <AppText {...VALUE}>{meal?.meal_description}</AppText>
    </Card>
  )
}
