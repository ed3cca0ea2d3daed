import type { FormPairs } from '@/api/form'
import { ACCESS_LIST } from '@/base/accessKeys'
import { isSet } from '@/base/format'
import type { AccessFlag, Id, PermissionEntry, PermissionGroup } from '@/base/people'

export const modulesOf = (groups: PermissionGroup[]): PermissionEntry[] =>
  groups.flatMap(({ main_module, modules }) =>
    (modules ?? []).map((row) => ({ ...row, main_module: row.main_module ?? main_module })),
  )

/** The other rows keep their identity, so only the tapped one draws again. */
export const toggled = (rows: PermissionEntry[], id: Id, flag: AccessFlag) =>
  rows.map((row) => (row.id === id ? { ...row, [flag]: isSet(row[flag]) ? 0 : 1 } : row))

/** A save replaces all permissions, so it names every granted flag of every module. */
export const permissionFields = (rows: PermissionEntry[]): FormPairs =>
  rows.flatMap((row) =>
    ACCESS_LIST.filter(({ value }) => isSet(row[value])).map(
      ({ value }) => [`permission[${row.id}][${value}]`, row[value]] as const,
    ),
  )
