import Constants from 'expo-constants'
import type { settings } from '../../settings'

type SettingKey = keyof typeof settings

/** The value fixed for this build; none when the build doesn't define it. */
export const getEnvConfig = (key: SettingKey): string | undefined => Constants.expoConfig?.extra?.settings?.[key]
