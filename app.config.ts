import type { ExpoConfig } from 'expo/config'
import { withAppDelegate, withMainActivity } from 'expo/config-plugins'
import { settings } from './settings'

const FONTS = ['400Regular', '500Medium', '600SemiBold', '700Bold']
const LOGO = './publicAssets/logo.png'
const ICON_COLOR = '#2D5FD3'

if (!/^[1-9]\d*$/.test(settings.BUILD_NUMBER)) throw new Error('BUILD_NUMBER must be a whole number from 1 up.')

const config: ExpoConfig = {
  name: settings.APP_NAME,
  slug: 'school-app',
  version: settings.APP_VERSION,
  icon: './publicAssets/icon.png',
  primaryColor: settings.PRIMARY_COLOR,
  scheme: 'quorvex',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  web: { bundler: 'metro', output: 'single' },
  android: {
    package: settings.APP_ID,
    versionCode: Number(settings.BUILD_NUMBER),
    // Phones cut this icon to a shape of their own, which always leaves the middle.
    adaptiveIcon: { foregroundImage: './publicAssets/emblem.png', backgroundColor: ICON_COLOR },
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  ios: {
    bundleIdentifier: settings.APP_ID,
    buildNumber: settings.BUILD_NUMBER,
    appleTeamId: settings.APPLE_TEAM_ID || undefined,
    supportsTablet: true,
    config: { usesNonExemptEncryption: false },
  },
  plugins: [
    // This plugin must come first, or its headers aren't found on iOS.
    [
      'onesignal-expo-plugin',
      {
        mode: settings.ENV_NAME === 'production' ? 'production' : 'development',
        disableLocation: true,
        smallIcons: ['./publicAssets/notification.png'],
        smallIconAccentColor: ICON_COLOR,
      },
    ],
    [
      'expo-font',
      { fonts: FONTS.map((name) => `node_modules/@expo-google-fonts/poppins/${name}/Poppins_${name}.ttf`) },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-audio', { microphonePermission: false, recordAudioAndroid: false, enableBackgroundPlayback: false }],
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: settings.MAPS_KEY_ANDROID, iosGoogleMapsApiKey: settings.MAPS_KEY_IOS },
    ],
    // Only the demo school on this machine is asked over plain HTTP.
    ['expo-build-properties', { android: { usesCleartextTraffic: /^localhost(:|$)/.test(settings.API_DOMAIN) } }],
    ['expo-splash-screen', { image: LOGO, imageWidth: 140, backgroundColor: '#ffffff' }],
    [
      'expo-image-picker',
      {
        photosPermission: 'This app needs access to your photos to send the ones you choose.',
        cameraPermission: 'This app needs access to your camera to take photos.',
        microphonePermission: false,
      },
    ],
  ],
  extra: { settings },
}

/** The native projects start the root component under the app's name. */
function nameRoot<Mod extends { modResults: { contents: string } }>(mod: Mod) {
  const name = JSON.stringify(settings.APP_NAME)
  const root = /(getMainComponentName\(\): String = |withModuleName: )"[^"]*"/
  mod.modResults.contents = mod.modResults.contents.replace(root, (_all, before) => before + name)
  return mod
}

export default withAppDelegate(withMainActivity(config, nameRoot), nameRoot)
