/*
 * Adds the transport and meal endpoints to the shared `rootApi` and exports the hooks made from
 * them. Each entry pairs a reply type and an argument type with the key of its request, and the
 * helpers from `rootApi` build the call. The route lookup is a query, so its replies are cached by
 * argument, while the rest are mutations that run when a screen triggers them. Most replies reach
 * the caller as the server shapes them, but the driver list is first turned into picker options.
 */
import type { Id } from '@/base/people'
import { options, type BranchYearScope, type Figure, type Option, type ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

/**
 * Comparing such a value with `true` alone would miss a flag that is sent as 1.
 */
type Flag = Id | boolean | null
/**
 * Only `stop_id` is certain to be there, so check `stop` before reading its coordinates.
 * `order_no` may be a string, and as text '10' sorts before '9', so convert it before sorting.
 */
export type RouteStop = {
  stop_id: Id
  order_no?: Figure
  pickup_time?: string | null
  drop_time?: string | null
  name?: string | null
  stop?: {
    name?: string
    latitude?: Figure | null
    longitude?: Figure | null
    is_home?: Flag
    /** This is 1 for the stop at the school itself. */
    is_default?: Flag
  } | null
}
export type BusRoute = {
  id: Id
  name: string
  is_active_route?: Flag
  stops?: RouteStop[] | null
  driver?: {
    id: Id
    full_name?: string
    phone_number?: string | null
    whatsup_number?: string | null
    current_address?: string | null
  } | null
  attendant?: {
    name?: string
    contact_no_1?: string | null
    whatsapp_no?: string | null
    current_address?: string | null
  } | null
  vehicle?: { vehicle_no?: string; vehicle_type?: string; reg_no?: string } | null
}
type RouteStand = { id: Id; name: string }
/**
 * The way to school and the way home have separate routes and stands. Each is partial, so even its
 * `id` or `name` may be missing.
 */
export type StudentTransport = {
  transport_mode?: string | null
  fare?: Figure | null
  pickup_route?: Partial<BusRoute> | null
  drop_route?: Partial<BusRoute> | null
  pickup_stand?: Partial<RouteStand> | null
  drop_stand?: Partial<RouteStand> | null
}
/**
 * The coordinates may be strings, so convert them before doing arithmetic: '23' + 1 gives '231'.
 */
export type LivePosition = {
  id: Id
  latitude: Figure
  longitude: Figure
  speed?: Figure | null
  heading?: Figure | null
  total_distance?: Figure | null
}
/**
 * Unlike `ServerReply`, this reports its result in `success` and holds its rows one level deeper,
 * in `data.coords`.
 */
export type LiveRoute = { success?: boolean; data?: { is_live?: Flag; coords?: LivePosition[] } }
type PositionQuery = {
  branch_id?: Id
  route_id: Id
  driver_id?: Id
  /** This identifies the newest position that the app already has. */
  index: Id | null
}
type HistoryQuery = {
  branch_id?: Id
  route_id: Id
  /** The trip is to school (1) or home (2). */
  isPickup: 1 | 2
  date: string
}
export type MealEntry = { meal?: { meal_type?: string; meal_description?: string } | null }

const transportApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getTransport: mutation<ServerReply<StudentTransport>, { student_id?: Id }>(b, 'getTransport'),
    getAdminTransportRoutesList: mutation<ServerReply<BusRoute[]>, { branch_id?: Id; isSilent?: boolean }>(
      b,
      'adminTransportRoutesList',
    ),
    getRoutes: query<ServerReply<BusRoute>, { route_id: Id; branch_id?: Id }>(b, 'getRoutes', {
      method: 'POST',
      // The route's id comes from the same argument that makes the cache key, so each route has
      // its own cached reply.
      tail: ({ route_id }) => [route_id],
    }),
    getDriverLocationList: mutation<LiveRoute, PositionQuery>(b, 'getDriverLocationList', { silent: 'always' }),
    getDriverRouteHistory: mutation<ServerReply<LivePosition[]>, HistoryQuery>(b, 'driverRouteHistory'),
    getDriverList: mutation<(Option & { id: Id; name: string })[] | undefined, { branch_id?: Id }>(b, 'getDriverList', {
      // A row { id: 4, full_name: 'Ravi' } gains value 4 and label 'Ravi', and the label is then
      // copied to `name`, replacing any `name` that the server sent. A missing full name gives an
      // empty label, and a reply without a list gives undefined.
      read: (reply) => options<{ id: Id }>(reply?.data, 'full_name')?.map((row) => ({ ...row, name: row.label })),
    }),
    updateRouteDriver: mutation<
      { success?: boolean; message?: string },
      { driver_id: Id; route_id: Id; branch_id?: Id }
    >(b, 'updateRouteDriver'),
    getMealList: mutation<ServerReply<MealEntry[]>, BranchYearScope & { date: string; end_date: string }>(
      b,
      'getMealList',
    ),

    getMeal: mutation<ServerReply, object>(b, 'getMeal'),
    getTeacherTransport: mutation<ServerReply, object>(b, 'getTeacherTransport'),
    getDriverLastLocation: mutation<ServerReply, object>(b, 'getDriverLastLocation'),
    getStopsList: mutation<ServerReply, object>(b, 'getStopsList'),
  }),
})

export default transportApi
/**
 * The hooks' names derive from the endpoints' names, so renaming an endpoint renames its hook.
 */
export const {
  useGetTransportMutation,
  useGetAdminTransportRoutesListMutation,
  useLazyGetRoutesQuery,
  useGetDriverLocationListMutation,
  useGetDriverRouteHistoryMutation,
  useGetDriverListMutation,
  useUpdateRouteDriverMutation,
  useGetMealListMutation,
  useGetMealMutation,
  useGetTeacherTransportMutation,
  useGetDriverLastLocationMutation,
  useGetStopsListMutation,
} = transportApi
