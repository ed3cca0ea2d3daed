import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { wire } from '@/base/dates'
import type { FromNotification } from '@/base/notificationRoutes'
import { ROUTES } from '@/base/routes'
import { TabPages } from '@/ui/controls/TabPages'
import { useHeaderLink } from '@/ui/hooks/useHeaderLink'
import ExamsToday from './ExamsToday'
import UpcomingOnlineExam from './UpcomingOnlineExam'

type Props = StaticScreenProps<({ date?: string } & FromNotification) | undefined>

const TABS = [
  { title: 'todays_exams', page: <ExamsToday /> },
  { title: 'upcoming_exam', page: <UpcomingOnlineExam /> },
] as const

export default function StudentOnlineExam({ route }: Props) {
  const date = route.params?.date
  const { navigate } = useNavigation()
  useHeaderLink('online_exam', 'result', () => navigate(ROUTES.studentOnlineExamResultList))
  const isToday = !date || date.slice(0, 10) === wire(new Date())
  // A push that is tapped while this screen is open brings another date, and so may ask for the other tab.
  return <TabPages key={date} tabs={[...TABS]} first={isToday ? 0 : 1} />
}
