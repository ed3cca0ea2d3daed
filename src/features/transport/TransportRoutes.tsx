/*
 * Lists the routes of a branch, with search, and lets an admin change a route's driver. Two loads
 * run in order: the routes, then the drivers once the routes have settled. A press on a card comes
 * back here through `on` and either navigates or opens the driver picker. A successful change
 * reloads the routes, which in turn has the drivers loaded again.
 */
import { useNavigation } from '@react-navigation/native'
import {
  useGetAdminTransportRoutesListMutation,
  useGetDriverListMutation,
  useUpdateRouteDriverMutation,
  type BusRoute,
} from '@/api/endpoints/transport'
import { useLoad } from '@/api/useLoad'
import { capitalised, sameId } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { say, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { confirm, pickOne } from '@/ui/dialogs/questions'
import { useAction } from '@/ui/hooks/useAction'
import { useKept } from '@/ui/hooks/useKept'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { useLateItems } from '@/ui/pickers/useLateItems'
import { RouteCard } from './RouteCard'
import { searchName } from './routes'

export default function TransportRoutes() {
  const { branch_id } = usePlace()
  const { navigate } = useNavigation()
  // Without a branch there is no body, so the list isn't requested. The search compares against
  // the text that searchName builds from a route.
  const list = useWholeList({
    call: useGetAdminTransportRoutesListMutation(),
    body: branch_id ? { branch_id, isSilent: true } : undefined,
    read: (reply) => reply.data,
    find: { by: (route) => searchName(route), dropOnLoad: true },
  })

  // The drivers are asked for after each load of the routes, and an empty reply keeps the former ones.
  const isSettled = list.status === 'ready' || list.status === 'failed'
  // A failed list of routes counts as settled too, so the drivers are still loaded after it.
  const driverList = useLoad(useGetDriverListMutation(), isSettled ? { branch_id } : undefined)
  // An empty list is turned into undefined here, because `[]` would count as a new value and
  // replace the drivers that are kept.
  const drivers = useKept(driverList.data?.length ? driverList.data : undefined)
  const loadDrivers = useLateItems(drivers, driverList)

  const [updateDriver] = useAction(useUpdateRouteDriverMutation(), {
    // A reply can arrive and still report a failure, so `success` decides whether onDone runs.
    accept: (reply) => !!reply?.success,
    ok: false,
    onDone({ message }) {
      list.reload()
      showToaster(message || say('transport.driver_update_success'), 'S')
    },
  })

  // Goes from picking a driver through a confirmation to the update, and can stop at each step.
  // The await matters: the card can be pressed before the drivers have arrived.
  async function openPicker({ id, name, driver }: BusRoute) {
    const routename = capitalised(name)
    const title: Words = ['transport.change_driver_for_route', { routename }]
    const items = await loadDrivers()
    const chosen = items && (await pickOne({ title, items, selected: driver?.id }))
    // Closing the picker or choosing the present driver ends here, without a question or a
    // request.
    if (!chosen || sameId(chosen.value, driver?.id)) return
    if (await confirm({ message: ['transport.sure_to_change_driver_for_route', { routename }] }))
      await updateDriver({ driver_id: chosen.value, branch_id, route_id: id })
  }

  // No direction is passed, so the tracking screen uses its default, pick-up. `from: 'admin'`
  // makes its chip show the vehicle given in `data`.
  const openLive = ({ id, vehicle, driver }: BusRoute) =>
    navigate(ROUTES.trackRoute, { routeId: id, data: { vehicle, driver }, from: 'admin' })
  // The stops travel along as a parameter, since the history screen doesn't load them; null
  // becomes an empty list.
  const openHistory = ({ id, name, stops, vehicle, driver }: BusRoute) =>
    navigate(ROUTES.trackDriver, { mode: 2, stops: stops ?? [], vehicle, driver, route_id: id, routeName: name })

  return (
    <ListScreen
      title="transport.transport_routes"
      placeholder="transport.searhc_route_by_name_driver"
      list={list}
      card={RouteCard}
      on={{ openLive, openHistory, openPicker }}
      empty="transport.routes"
    />
  )
}
