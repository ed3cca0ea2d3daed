/*
 * Gives the transport, meal and gate screens an account, params and an expected text. Most read
 * stored data, but trackDriver is handed its stops, vehicle and driver from the constants here.
 */
import { hear, MONDAY, type Samples } from '../sample'

/**
 * trackDriver expects the first stop's name in title case, so renaming that stop means changing
 * its `shows` as well.
 */
const stops = [
  { stop_id: 1, order_no: 1, stop: { name: 'lake view', latitude: 23.0345, longitude: 72.5664 } },
  { stop_id: 2, order_no: 2, stop: { name: 'School', latitude: 23.0225, longitude: 72.5714, is_default: 1 } },
]
const vehicle = { vehicle_no: 'gj01-ab1234', vehicle_type: 'bus' }
const driver = { id: 19, full_name: 'Kabir Rana' }

/**
 * mealMenu has MONDAY pressed before its text is looked for; the other entries are checked as they
 * open.
 */
export const transport = {
  transportTracker: { as: 'student', shows: 'temple square' },
  transportRoutes: { as: 'admin@demo.school', shows: 'Market road' },
  trackRoute: { as: 'student', params: { routeId: 1 }, shows: 'Temple Square' },
  trackDriver: {
    as: 'admin@demo.school',
    params: { mode: 2, route_id: 1, routeName: 'Riverside morning', stops, vehicle, driver },
    shows: 'Lake View',
  },
  mealMenu: { as: 'student', presses: [MONDAY], shows: 'Breakfast' },
  gateManagement: { as: 'guard@demo.school', shows: 'Ramesh Thakkar' },
  gateVisitorForm: { as: 'guard@demo.school', params: { mode: 'create' }, shows: 'Visitor Contact Number' },
  selectUserList: { as: 'guard@demo.school', params: { type: 'single', onSelect: hear }, shows: 'Avni Joshi' },
} satisfies Samples
