/*
 * Shows the signed-in account's profile card and a column of rows that lead to other screens, with
 * a sign-out button at the end. The session decides the rows: a student gets a language row, while
 * staff get an academic year row and, with more than one branch, a branch row. Most presses go
 * through `opens`, which only navigates; the year row instead loads a list, asks, and writes the
 * answer to the session store. That store feeds `useAuthState`, so the chosen year comes back as
 * the value shown in the row.
 */
import { ScrollView, View } from 'react-native'
import { useGetAcademicYearsNewMutation } from '@/api/endpoints/lookups'
import { useLoad } from '@/api/useLoad'
import { SLUGS } from '@/base/accessKeys'
import type { IconName } from '@/base/icons'
import { sameId } from '@/base/format'
import { openByName } from '@/base/navigation'
import { ROUTES, type RouteKey } from '@/base/routes'
import { getEnvConfig } from '@/base/settings'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { setAcademicYear, setAcademicYearName } from '@/session/slice'
import { useAppDispatch } from '@/session/store'
import { useAuthState } from '@/session/useAuthState'
import { AppButton } from '@/ui/controls/AppButton'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { VersionFooter } from '@/ui/controls/VersionFooter'
import { confirm, pickOne } from '@/ui/dialogs/questions'
import { useHeader } from '@/ui/hooks/useHeader'
import { CHOOSE_LANGUAGE, openLanguageSheet } from '@/ui/pickers/language'
import { useLateItems } from '@/ui/pickers/useLateItems'
import { accountsOf } from '../accounts'
import { signOutAll } from '../session'
import { ProfileCard } from './ProfileCard'

/**
 * The screens that take this as a parameter can tell that they were opened from here.
 */
const from = 'settings'

export default function Settings() {
  const session = useAuthState()
  // A session without a branch count is treated as having 0, and the branch row needs at least 2,
  // so neither 0 nor 1 shows it.
  const { user, userId, isStudent, branchId, branchName, totalBranch = 0, academicYearId, language } = session
  const styles = useSettingsStyleStyle()
  const say = useSay()
  const dispatch = useAppDispatch()
  useHeader('profile')

  // Only staff with a branch have a request body here. For a student, or before a branch is known,
  // the body is `undefined` and no years are asked for with a half-filled scope.
  const yearList = useLoad(
    useGetAcademicYearsNewMutation(),
    !isStudent && branchId
      ? { academic_year_id: academicYearId, branch_id: branchId, current_branch_id: [branchId] }
      : undefined,
  )

  // `openYearPicker` awaits this rather than reading `yearList.data`, because the row can be
  // pressed before the years have arrived.
  const loadYears = useLateItems(yearList.data, yearList)

  // This returns a handler and doesn't navigate by itself, so it can be called while rendering.
  // The parameters are those of the render that made the handler.
  const opens = (route: RouteKey, params?: object) => () => openByName(ROUTES[route], params)

  async function openYearPicker() {
    const items = await loadYears()
    // Without a list there is no question, and `year` takes over the empty result. Both that and a
    // dismissed picker end at the return below, with the session unchanged.
    const year = items && (await pickOne({ title: 'select_year', items, selected: academicYearId }))
    if (!year) return
    // The id and the name are kept apart in the session, so both are set from the same option.
    // Setting one alone would pair the new year with the old year's name.
    dispatch(setAcademicYear(year.value))
    dispatch(setAcademicYearName(year.label))
  }

  // The same sign-out runs under either label of the button: with two accounts it reads
  // `logout_all`, with one `logout`, and `signOutAll` is called in both cases.
  async function onPressLogout() {
    if (await confirm({ message: 'sure_to_logout' })) await signOutAll()
  }

  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <ProfileCard />
      {isStudent ? (
        <RenderRow icon="user" title={say('profile_details')} onPress={opens('studentProfileDetail', { from })} />
      ) : (
        <RenderRow icon="user" title={say('users.user_details')} onPress={opens('userDetail', { from, id: userId })} />
      )}
      <RenderRow
        icon="folderOpen"
        title={say('documents')}
        onPress={
          isStudent ? opens('studentDocuments', { uniqueId: user?.unique_id }) : opens('userDocuments', { from })
        }
      />
      <RenderRow icon="switchIcon" title={say('switch_account')} onPress={opens('switchUser')} />
      {getEnvConfig('API_SLUG') === SLUGS.brenholtSchools && (
        <RenderRow title={say('change-password')} asTyped onPress={opens('changePassword')} />
      )}
      {isStudent ? (
        <RenderRow
          icon="language"
          size={20}
          title={say('change_language')}
          value={CHOOSE_LANGUAGE.find(({ value }) => value === language)?.label}
          onPress={openLanguageSheet}
        />
      ) : (
        <RenderRow
          icon="userGraduate"
          size={20}
          title={say('academic_year')}
          value={yearList.data?.find(({ value }) => sameId(value, academicYearId))?.label}
          onPress={openYearPicker}
        />
      )}
      {!isStudent && totalBranch > 1 && (
        <RenderRow
          icon="school"
          size={20}
          title={say('switch_branch')}
          value={branchName}
          onPress={opens('branchList', { from })}
        />
      )}
      <RenderRow icon="circleInfoSolidIcon" title={say('about_us')} onPress={opens('overview', { from })} />
      <AppButton
        label={accountsOf(session).length > 1 ? 'logout_all' : 'logout'}
        labelColor={COLORS.white}
        onPress={onPressLogout}
      />
      <VersionFooter size={12} color={COLORS.text} />
    </ScrollView>
  )
}

/**
 * `asTyped` is either `true` or left out. It turns off the capitalising of the title for a text
 * whose own letter case has to stay.
 */
type RowProps = { icon?: IconName; size?: number; title: string; asTyped?: true; value?: string; onPress: () => void }

/**
 * The value follows the title in brackets, so "Change Language" with "English" reads "Change
 * Language (English)"; a missing or empty value leaves out the brackets too. A row without an icon
 * still renders the 26 wide box, which keeps its title in line with the others.
 */
function RenderRow({ icon, size = 17, title, asTyped, value, onPress }: RowProps) {
  const styles = useSettingsStyleStyle()
  return (
    <Touch style={styles.row} onPress={onPress}>
      <View style={styles.icon}>{icon && <AppIcon name={icon} size={size} color={COLORS.primary} />}</View>
      <AppText fontWeight="medium" textTransform={asTyped ? 'none' : 'capitalize'} style={styles.title}>
        {title}
        {!!value && <AppText fontWeight="medium" color={COLORS.primary}>{` (${value})`}</AppText>}
      </AppText>
      <AppIcon name="chevronRightSolidIcon" size={16} color={COLORS.text} />
    </Touch>
  )
}

const useSettingsStyleStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  content: { padding: 24, paddingBottom: 100, gap: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 16,
    backgroundColor: colors.white,
    boxShadow: `0 2px 8px ${addAlphaToHex(colors.primary, 0.12)}`,
  },
  icon: { width: 26, alignItems: 'center' },
  title: { flex: 1 },
}))
