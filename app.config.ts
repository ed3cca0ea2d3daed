import type { ExpoConfig } from 'expo/config'
import { settings } from './settings'

const FONTS = ['400Regular', '500Medium', '600SemiBold', '700Bold']

const config: ExpoConfig = {
  name: settings.APP_NAME,
  slug: 'school-app',
  version: settings.APP_VERSION,
  scheme: 'quorvex',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  web: { bundler: 'metro', output: 'single' },
  android: { package: 'school.app' },
  ios: { bundleIdentifier: 'school.app', supportsTablet: true },
  plugins: [
    [
      'expo-font',
      { fonts: FONTS.map((name) => `node_modules/@expo-google-fonts/poppins/${name}/Poppins_${name}.ttf`) },
    ],
    'expo-secure-store',
    'expo-asset',
    'expo-splash-screen',
    'expo-localization',
    [
      'expo-image-picker',
      { cameraPermission: 'This app needs access to your camera to take photos.', microphonePermission: false },
    ],
  ],
  extra: { settings },
}

export default config
