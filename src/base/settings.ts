import Constants from 'expo-constants'
import type { settings } from '../../settings'

type SettingKey = keyof typeof settings

/** Reads a setting that was fixed at build time. It is undefined when the build doesn't define it. */
export const getEnvConfig = (key: SettingKey): string | undefined => Constants.expoConfig?.extra?.settings?.[key]
