/*
 * Describes the dependent pickers of the staff form as two lists of levels, one for role and
 * teaching scope and one for transport. Each level pairs a form field with a condition for showing
 * it and a loader, and the loader builds its request from the place and from ids picked in other
 * levels. Classes are asked for by year and section, batches by class, and stops by route.
 */
import staffApi from '@/api/endpoints/staff'
import { options } from '@/api/replies'
import { isSet } from '@/base/format'
import { lookups, SECTION } from '@/ui/selection/levels'
import type { Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import type { UserFormValues } from './userValues'

export const hasRoleScope = ({ isSuperAdmin }: UserFormValues) => !isSuperAdmin
/**
 * Only 'one way drop' rules the pickup out. With 'two way transport', or with the empty mode of a
 * new user, both this test and isDropped hold, so all four transport pickers apply.
 */
const isPickedUp = ({ transport_mode }: UserFormValues) => transport_mode !== 'one way drop'
const isDropped = ({ transport_mode }: UserFormValues) => transport_mode !== 'one way pickup'

export const ROLE_LEVELS = [
  {
    id: 'role',
    name: 'role',
    placeholder: 'select_role',
    showAsterisk: true,
    when: hasRoleScope,
    clears: [],
    load: optionsFrom(
      lookups.roleListDropdown,
      ({ place }) => ({ ...place, branch: place.branch_id }),
      (reply) => reply.data,
    ),
  },
  {
    id: 'academicYear',
    name: 'academic_year',
    placeholder: 'select_year',
    many: true,
    when: hasRoleScope,
    load: optionsFrom(
      lookups.getFilterAcademicYearList,
      ({ place }) => ({ ...place, branches: [place.branch_id] }),
      (reply) => reply.data?.map(({ id, year }) => ({ value: id, label: year })),
    ),
  },
  { id: 'section', name: 'section', placeholder: 'select_section', many: true, when: hasRoleScope, load: SECTION.load },
  {
    id: 'class',
    name: 'class',
    placeholder: 'select_class',
    many: true,
    when: hasRoleScope,
    after: ['section', 'section'],
    load: optionsFrom(
      lookups.getFilterClassList,
      ({ place, ids }) => ({ ...place, academic_year_id: ids('academicYear'), section: ids('section') }),
      (reply) => options(reply.data),
    ),
  },
  {
    id: 'batch',
    name: 'batch',
    placeholder: 'select_batch',
    many: true,
    when: hasRoleScope,
    after: ['class', 'class'],
    load: optionsFrom(
      lookups.getFilterBatchList,
      ({ place, ids }) => ({ ...place, classes: ids('class') }),
      (reply) => options(reply.data),
    ),
  },
] as const satisfies Level[]

/**
 * Shared by the pickup and the drop route, since the request depends on the place alone.
 */
const routes = optionsFrom(
  staffApi.endpoints.getRouteList,
  ({ place }) => place,
  (reply) => options(reply.data),
)

/**
 * Takes the id of the level that holds the route, so pickup and drop points each follow their own
 * route. The first set id becomes route_id: with 7 picked the request is the place plus route_id
 * 7. With no route set the list is empty and [0] gives undefined instead of a request.
 */
const stopsOf = (route: string) =>
  optionsFrom(
    staffApi.endpoints.getStopListByRoute,
    ({ place, ids }) =>
      ids(route)
        .filter(isSet)
        .map((route_id) => ({ ...place, route_id }))[0],
    (reply) => reply.data?.map(({ item_id, item_text }) => ({ value: item_id, label: item_text })),
  )

export const TRANSPORT_LEVELS = [
  {
    id: 'pickup_route',
    name: 'users.pickup_route',
    placeholder: 'users.select_pickup_route',
    when: isPickedUp,
    clears: ['pick_point'],
    load: routes,
  },
  {
    id: 'pick_point',
    name: 'users.pick_point',
    placeholder: 'users.select_pick_point',
    when: isPickedUp,
    clears: [],
    load: stopsOf('pickup_route'),
  },
  { id: 'drop_route', name: 'users.drop_route', placeholder: 'users.select_drop_route', when: isDropped, load: routes },
  {
    id: 'drop_point',
    name: 'users.drop_point',
    placeholder: 'users.select_drop_point',
    when: isDropped,
    load: stopsOf('drop_route'),
  },
] as const satisfies Level[]
