/*
 * Edits a matrix of access rights, for a user or a role alike, with the parent supplying the
 * loading, the saving and an optional reset. The loaded groups are copied into a local draft,
 * ticks change that draft, and a save sends the draft along with the year and the branch. The
 * chips or the search decide which modules are listed, but not which are saved. A new reply
 * replaces the draft and folds the rows.
 */
import { useCallback, useState, type ReactNode } from 'react'
import { ActivityIndicator, ScrollView, View } from 'react-native'
import type { FormPairs } from '@/api/form'
import type { ServerReply } from '@/api/replies'
import type { AccessFlag, Id, PermissionGroup } from '@/base/people'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Prompt } from '@/ui/controls/Prompt'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { SaveBar } from '@/ui/lists/SaveBar'
import { TryAgain } from '@/ui/lists/TryAgain'
import { useFind } from '@/ui/lists/useFind'
import { useUnfolded } from '@/ui/lists/useUnfolded'
import { CustomHeaderSearch } from '@/ui/pickers/CustomHeaderSearch'
import { GroupChips } from './GroupChips'
import { ModuleRow } from './ModuleRow'
import { modulesOf, permissionFields, toggled } from './permissions'

type Props = {
  title: Words
  /** This loads the rights of the user or role. It is absent while there is nobody to edit. */
  load?: { data?: ServerReply<PermissionGroup[]>; isLoading: boolean; isReloading: boolean; reload: () => void }
  /** The children are shown under the header. */
  children?: ReactNode
  /** The hint shows while there are no modules to edit. */
  hint?: Words
  /**
   * The save bar needs this and at least one module.
   */
  maySave: boolean
  /** This receives the year, the branch and the granted flags. */
  save: (fields: FormPairs) => Promise<unknown>
  /**
   * `UserPermission` passes this and `RolePermission` does not, so the reset button exists only
   * for a user.
   */
  reset?: () => Promise<unknown>
}

/**
 * The draft remembers the reply it was made from, which is how a newer one is noticed. The first
 * group starts as the chosen one, and with no groups there are no rows and no choice.
 */
const draftOf = (groups?: PermissionGroup[]) => ({
  groups,
  rows: modulesOf(groups ?? []),
  group: groups?.[0]?.main_module,
})

export function PermissionEditor({ title, load, children, hint, maySave, save, reset }: Props) {
  const styles = usePermissionEditorStyle()
  const say = useSay()
  const inset = useBottomInset()
  const { academic_year_id, branch_id } = usePlace()
  const groups = load?.data?.data ?? undefined

  // The ticks are reset with each reply, so that they are never saved for another user or branch.
  const [draft, setDraft] = useState(() => draftOf(groups))
  const { unfolded, toggle, foldAll } = useUnfolded()
  // The state is set during the render, so React renders again before anything of the old draft is
  // shown. The condition stops this from looping. It compares by identity, so an equal reply in a
  // new object also discards the ticks, and so does `load` becoming undefined.
  if (draft.groups !== groups) {
    setDraft(draftOf(groups))
    foldAll()
  }
  const { rows, group } = draft
  // The update builds on the latest draft, so two quick ticks both count. It also needs no
  // dependencies, which keeps `tick` the same function for the memoised `ModuleRow`.
  const tick = useCallback(
    (id: Id, flag: AccessFlag) => setDraft((old) => ({ ...old, rows: toggled(old.rows, id, flag) })),
    [],
  )
  // The search covers the modules of all groups, while without a search term only the chosen group
  // is listed.
  const find = useFind(rows, { by: ({ name }) => name, trim: false })
  const listed = find.wanted ? find.shown : rows.filter((row) => row.main_module === group)

  // One lock serves both buttons, or a save could undo a reset that is under way.
  const [run] = useOneAtATime((work: () => Promise<unknown>) => work())
  // This takes `rows` and not `listed`, so ticks in other groups or outside the search result are
  // saved too. The year and the branch come before the flags.
  const saveAll = () => save([...Object.entries({ academic_year_id, branch_id }), ...permissionFields(rows)])

  // The key of the scroll view changes with the group, so a newly chosen group starts at the top,
  // while the fixed key during a search avoids a remount on each letter. Without the save bar the
  // list reaches the bottom edge and adds the inset itself. With `load` but no groups, a spinner
  // or a retry takes the place of the rows.
  return (
    <View style={styles.screen}>
      <CustomHeaderSearch screenName={title} value={find.text} onChangeText={find.setText} />
      {children}
      {rows.length > 0 && !find.text && (
        <GroupChips
          names={groups?.map(({ main_module }) => main_module) ?? []}
          chosen={group}
          onChoose={(group) => setDraft((old) => ({ ...old, group }))}
        />
      )}
      <ScrollView
        key={find.wanted ? '' : group}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.rows, !maySave && { paddingBottom: 16 + inset }]}
      >
        {rows.length > 0 && (
          <AppText role="heading" size={16} fontWeight="semiBold" color={COLORS.primary}>
            {find.text ? say('search_results') : group}
          </AppText>
        )}
        {listed.map((row, index) => (
          <ModuleRow key={row.id} {...{ row, index, toggle, tick }} isOpen={unfolded.includes(row.id)} />
        ))}
        {hint && !rows.length && (!load || groups) && <Prompt words={hint} />}
        {groups && !listed.length && <EmptyView actionName="data" />}
        {load &&
          !groups &&
          (load.isLoading || load.isReloading ? (
            <ActivityIndicator color={COLORS.primary} aria-label={say('loading')} style={styles.hint} />
          ) : (
            <TryAgain load={load} />
          ))}
      </ScrollView>
      {maySave && rows.length > 0 && (
        <SaveBar
          buttons={[
            { label: 'save', onPress: () => run(saveAll) },
            reset && {
              label: 'reset',
              backgroundColor: COLORS.platinumGray,
              labelColor: COLORS.black,
              onPress: () => run(reset),
            },
          ]}
        />
      )}
    </View>
  )
}

const usePermissionEditorStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.mainBg },
  rows: { flexGrow: 1, gap: 12, padding: 16, paddingTop: 12 },
  hint: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
}))
