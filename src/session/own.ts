import signInApi from '@/api/endpoints/signIn'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { openModal } from '@/base/dialogStack'
import { sanitizeUrl } from '@/base/format'
import { USER_TYPES } from '@/base/people'
import { MODALS } from '@/base/routes'
import type { AppStore } from './store'
import { setDateFormat, setGreeted, setProfile } from './slice'

const { me, getUser, getSystemSettings, updateBirthdayStatus } = signInApi.endpoints
const untracked = { track: false }
const PATIENCE = 10_000

function isGreetingDue({ getState }: AppStore) {
  const { user, userType, isGreeted } = getState().auth
  const birthday = userType === USER_TYPES.student ? user?.birthdate?.date : user?.birth_date
  return !isGreeted && showDate(birthday, DATE_FORMAT.MM_DD) === showDate(new Date(), DATE_FORMAT.MM_DD)
}

async function greet(store: AppStore) {
  const { data } = await store.dispatch(getSystemSettings.initiate({ key: [] }, untracked))
  const settings = data?.data
  // Another reply may have shown the greeting in the meantime.
  if (!Array.isArray(settings) || !settings.length || !isGreetingDue(store)) return
  const valueOf = <Value>(name: string) => settings.find(({ key }) => key === name)?.value as Value | undefined
  store.dispatch(setGreeted())
  openModal(MODALS.birthdayMessage, {
    song: sanitizeUrl(valueOf<string>('birth_day_song_url')),
    duration: valueOf<number | string>('birth_day_song_duration'),
    message: valueOf<{ msg?: string }>('birth_day_notification_message_for_user')?.msg,
  })
  await store.dispatch(updateBirthdayStatus.initiate({ isSilent: true }, untracked))
}

/** Loads the user's own record, which gives the date format and says whether a birthday greeting is due. */
export async function getMyData(store: AppStore) {
  const { data } = await store.dispatch(me.initiate(undefined, untracked))
  if (data?.dateFormat) store.dispatch(setDateFormat(data.dateFormat))
  if (String(data?.birthday_song_played) === '1' && isGreetingDue(store)) await greet(store)
}

/**
 * A student can be restored or switched to before their profile has loaded.
 * A school that keeps silent counts as out of reach, but its late reply still lets the student in.
 */
export async function loadMissingProfile({ dispatch, getState }: AppStore) {
  const { user, profile } = getState().auth
  if (!user?.studentId || profile === 'known') return
  const reply = dispatch(getUser.initiate({ studentId: user.studentId, isSilent: true }, untracked))
  let timer
  const silence = new Promise<void>((resolve) => (timer = setTimeout(resolve, PATIENCE)))
  await Promise.race([
    reply,
    silence.then(() => getState().auth.profile === 'restoring' && dispatch(setProfile('failed'))),
  ])
  clearTimeout(timer)
}
