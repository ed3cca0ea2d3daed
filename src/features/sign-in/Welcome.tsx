/*
 * Greets with the app's name and offers a button that sends one request to the school and tells by
 * its label whether data came back. Mounting the page also stores a fixed slug on the device.
 */
import { useEffect, useState } from 'react'
import { Pressable, View } from 'react-native'
import { useTranslation } from 'react-i18next'
import { useGetStudentOtpSmsSettingsMutation } from '@/api/endpoints/signIn'
import { getEnvConfig } from '@/app/settings'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { AppText } from '@/ui/controls/AppText'
import { makeStyle } from '@/ui/theme'

export default function Welcome() {
  const style = useWelcomeStyle()
  const { t } = useTranslation()
  const [ask] = useGetStudentOtpSmsSettingsMutation()
  const [answers, setAnswers] = useState(false)

  // `void` makes the effect return undefined, because React takes a returned value for a cleanup
  // function.
  useEffect(() => void storeData(ASYNC_STORE_VAR.apiSlug, 'demo'), [])

  const call = async () => {
    // Each press replaces the former result, so a later call without data turns the label back.
    const { data } = await ask({})
    setAnswers(!!data)
  }

  return (
    <View style={style.page}>
      <AppText size={20}>{t('introView.welcome')}</AppText>
      <AppText size={34} fontWeight="bold">
        {getEnvConfig('APP_NAME')}
      </AppText>
      <Pressable role="button" style={style.button} onPress={call}>
        <AppText color="white">{answers ? 'The school answers' : 'Call the school'}</AppText>
      </Pressable>
    </View>
  )
}

const useWelcomeStyle = makeStyle(({ colors, hp, wp }) => ({
  page: { flex: 1, padding: wp(24), justifyContent: 'center', backgroundColor: colors.mainBg, gap: hp(8) },
  button: { backgroundColor: colors.primary, padding: 16, borderRadius: 8, alignItems: 'center', marginTop: hp(24) },
}))
