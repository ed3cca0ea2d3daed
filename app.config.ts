import type { ExpoConfig } from 'expo/config'
import { CodeGenerator, withMainActivity } from 'expo/config-plugins'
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
    // iOS ends an app without this text when "Save Image" is tapped in the share sheet.
    infoPlist: { NSPhotoLibraryAddUsageDescription: 'This app adds the pictures you save to your photos.' },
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
    [
      'expo-build-properties',
      {
        // Only the demo school on this machine is asked over plain HTTP.
        android: { usesCleartextTraffic: /^localhost(:|$)/.test(settings.API_DOMAIN) },
        // From iOS 27 on, an app without scenes ends at its start.
        ios: { enableSceneSupport: true },
      },
    ],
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

// Android restores an activity with the intent that first started it, and so with a link that was followed long ago.
const FORGET_OLD_LINK = `
    val isFromRecentApps = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecentApps) intent.data = null`

// A link that arrives before the scripts have started is read from the activity's intent, or not at all.
const KEEP_NEW_LINK = `
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }`

export default withMainActivity(config, (mod) => {
  const add = (tag: string, newSrc: string, anchor: RegExp, offset: number) =>
    CodeGenerator.mergeContents({ src: mod.modResults.contents, tag, newSrc, anchor, offset, comment: '//' }).contents
  mod.modResults.contents = add('old-link', FORGET_OLD_LINK, /super\.onCreate\(/, 0)
  mod.modResults.contents = add('new-link', KEEP_NEW_LINK, /^class MainActivity/, 1)
  // The root component is registered under the app's name.
  mod.modResults.contents = mod.modResults.contents.replace(
    /(getMainComponentName\(\): String = )"[^"]*"/,
    (_all, before) => before + JSON.stringify(settings.APP_NAME),
  )
  return mod
})
