import { useNavigation } from '@react-navigation/native'
import { Pressable, View } from 'react-native'
import { ROUTES } from '@/app/routes'
import { setLanguage, setUserType } from '@/app/session/slice'
import { USER_TYPES, type UserType } from '@/app/session/types'
import { getEnvConfig } from '@/app/settings'
import { useAppDispatch, useAppSelector } from '@/app/store'
import { i18n } from '@/app/texts/i18n'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { AppText } from '@/ui/controls/AppText'
import { COLORS, makeStyle } from '@/ui/theme'

const KINDS = [
  [USER_TYPES.student, "I'm a student"],
  [USER_TYPES.teacher, "I'm a faculty"],
] as const

export default function IntroView() {
  const style = useIntroViewStyle()
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const { userType, studentArray } = useAppSelector(({ auth }) => auth)

  function onUserTypeSelect(kind: UserType) {
    const hasAccounts = kind === USER_TYPES.student && studentArray.length > 0
    navigation.navigate(hasAccounts ? ROUTES.addStudent : ROUTES.login, undefined)
    void storeData(ASYNC_STORE_VAR.userType, kind)
    dispatch(setUserType(kind))
    dispatch(setLanguage('english'))
    void i18n.changeLanguage('english')
  }

  return (
    <View style={style.page}>
      <View style={style.picture} />
      <View>
        <AppText size={34} fontWeight="bold" textTransform="uppercase" style={style.middle}>
          Welcome to{'\n'}
          {getEnvConfig('APP_NAME')}
        </AppText>
        <AppText color={COLORS.text} style={style.middle}>
          Are you ready to explore modern & academic experience?
        </AppText>
      </View>
      <View style={style.track}>
        {KINDS.map(([kind, label]) => (
          <Pressable
            key={kind}
            role="button"
            onPress={() => onUserTypeSelect(kind)}
            style={[style.kind, kind === userType && style.chosen]}
          >
            <AppText fontWeight="medium" color={kind === userType ? COLORS.white : COLORS.black}>
              {label}
            </AppText>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

const useIntroViewStyle = makeStyle(({ colors, wp }) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly', padding: 16, backgroundColor: colors.white },
  picture: { width: wp(300), height: wp(300) },
  middle: { textAlign: 'center' },
  track: { width: '80%', flexDirection: 'row', borderRadius: 30, backgroundColor: colors.antiFlashWhite },
  kind: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 30 },
  chosen: { backgroundColor: colors.primary },
}))
