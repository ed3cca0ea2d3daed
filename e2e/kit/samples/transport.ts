import { hear, type Samples } from '../sample'

const stops = [
  { stop_id: 1, order_no: 1, stop: { name: 'lake view', latitude: 23.0345, longitude: 72.5664 } },
  { stop_id: 2, order_no: 2, stop: { name: 'School', latitude: 23.0225, longitude: 72.5714, is_default: 1 } },
]
const vehicle = { vehicle_no: 'gj01-ab1234', vehicle_type: 'bus' }
const driver = { id: 19, full_name: 'Kabir Rana' }

export const transport: Samples = {
  transportTracker: { as: 'student' },
  transportRoutes: { as: 'admin@demo.school' },
  trackRoute: { as: 'student', params: { routeId: 1 } },
  trackDriver: {
    as: 'admin@demo.school',
    params: { mode: 2, route_id: 1, routeName: 'Riverside morning', stops, vehicle, driver },
  },
  mealMenu: { as: 'student' },
  gateManagement: { as: 'guard@demo.school' },
  gateVisitorForm: { as: 'guard@demo.school', params: { mode: 'create' } },
  selectUserList: { as: 'guard@demo.school', params: { type: 'single', onSelect: hear } },
}
