import { Dimensions, Platform, StyleSheet } from 'react-native'
import { getEnvConfig } from './settings'
import { createStore } from './createStore'

const primary = getEnvConfig('PRIMARY_COLOR') as string
const lightPrimary = getEnvConfig('LIGHT_PRIMARY_COLOR') as string

export const COLORS = {
  primary,
  lightPrimary,
  inputFocusedBg: `${lightPrimary}40`,
  black: '#1B1F24',
  label: '#292E39',
  text: '#8F8F8F',
  muted: '#666D78',
  white: '#ffffff',
  mainBg: '#f9fafc',
  gray: '#bdbdbd',
  shadowGray: '#bdbdbd',
  darkGray: '#d1d6da',
  lightGray: '#D3D3D3',
  silverGray: '#cccccc',
  brightGray: '#EEEEEE',
  antiFlashWhite: '#F2F2F2',
  platinumGray: '#E5E5E5',
  culturedGray: '#F5F5F5',
  activeWhite: '#f4f3f4',
  transparent: 'transparent',
  blackTrans800: '#0008',
  modalClose: '#9997',
  inputBg: 'rgba(164, 166, 156, 0.1)',
  disableInput: '#f0f0f6',
  disableColor: '#f2f2f2',
  errorLabel: 'rgba(246, 119, 91, 0.9)',
  toastError: '#FF4433',
  toastSuccess: '#097969',
  warn: '#e9c46a',
  info: '#17a2b8',
  red: '#FF0000',
  lightRed: '#FA9F97',
  lighterRed: '#fce2e2',
  green: '#24963f',
  pink: '#F05A7E',
  whatsapp: '#25D366',
  sentMessage: '#326f96',
  successMessage: '#3c753d',
  failedMessage: '#a94442',
  user: '#722d91',
  tickColor: '#25A2D5',
  linkcolor: '#3366CC',
  navMark: '#3683BC',
  markerYellow: '#ffb830',
  googleBlue600: '#42A5F5',
  googleBlue500: '#2196F3',
  eye: '#0dcaf0',
  bannerColor: '#EEC353',
  unfillTab: '#1B1F24',
  darkBlue: '#6D9EEB',
  lightBlue: '#C9DAF8',
  darkOrange: '#F6B26B',
  lightOrange: '#FCE5CD',
  darkGreen: '#93C47D',
  lightGreen: '#D9EAD3',
  darkYellow: '#FFC71E',
  lightYellow: '#FFF2CC',
  darkPink: '#EA9999',
  lightPink: '#F4CCCC',
  darkPurple: '#8E7CC3',
  lightPurple: '#D9D2E9',
  crAmount: '#7bb796',
  dbAmount: '#f89f43',
  paleLavenderBlue: '#ababfb',
  totalLabel: '#F4A261',
  feesCard: '#f5edeb',
  darkBlue2: '#01329C',
  darkOrange2: '#C1690B',
  darkGreen2: '#1E7B59',
  editYellow: '#FCBC20',
  editBlue: '#0085fe',
  deleteRed: '#E44F4F',
}

export const ATTENDANCE_COLORS = {
  p: { color: '#34A758', lightColor: '#8fba9b' },
  a: { color: '#F7393B', lightColor: '#edaba1' },
  l: { color: '#F7B53C', lightColor: '#ede89f' },
}

export const BOY_BAR_COLORS = { FRONT: '#3B82F6', SIDE: '#2563EB', TOP: '#60A5FA' }
export const GIRL_BAR_COLORS = { FRONT: '#A855F7', SIDE: '#9333EA', TOP: '#C084FC' }

export type FontWeight = 'regular' | 'medium' | 'semiBold' | 'bold'

const orSystem = Platform.OS === 'web' ? ', system-ui, sans-serif' : ''
// The bundled fonts have different names on iOS and Android.
export const FONTS: Record<FontWeight, string> =
  Platform.OS === 'ios'
    ? { regular: 'Poppins-Regular', medium: 'Poppins-Medium', semiBold: 'Poppins-SemiBold', bold: 'Poppins-Bold' }
    : {
        regular: `Poppins_400Regular${orSystem}`,
        medium: `Poppins_500Medium${orSystem}`,
        semiBold: `Poppins_600SemiBold${orSystem}`,
        bold: `Poppins_700Bold${orSystem}`,
      }

// Before its version 9 (API 28) Android draws no shadows, and a white card would have no edge.
const EDGE =
  Platform.OS === 'android' && Platform.Version < 28
    ? { borderWidth: StyleSheet.hairlineWidth, borderColor: COLORS.darkGray }
    : {}

export const SHADOW = {
  shadow1: { boxShadow: '0 1px 3px rgba(27, 31, 36, 0.12)', ...EDGE },
  shadow2: { boxShadow: '0 2px 8px rgba(27, 31, 36, 0.12)', ...EDGE },
  shadow3: { boxShadow: '0 6px 20px rgba(27, 31, 36, 0.18)', ...EDGE },
}

/** This hides the browser's focus outline on controls that show their focus in another way. */
export const NO_OUTLINE = Platform.OS === 'web' ? { outlineStyle: 'none' as 'solid' } : {}

export function addAlphaToHex(hex: string, alpha: number) {
  const short = /^#([\da-f])([\da-f])([\da-f])$/i.exec(hex)
  const six = short ? short.slice(1).map((c) => c + c) : [hex.slice(1, 7)]
  const opacity = Math.round(Math.min(1, Math.max(0, alpha)) * 255)
  return `#${six.join('')}${opacity.toString(16).padStart(2, '0')}`
}

/** Darkens a colour enough for it to be read on a pale tint of itself. */
export function darken(hex: string) {
  const channels = addAlphaToHex(hex, 1).slice(1, 7).match(/../g) ?? []
  return `rgb(${channels.map((channel) => Math.round(parseInt(channel, 16) * 0.58)).join(', ')})`
}

/** Safari zooms into a text field whose text is smaller than 16. */
export const fieldText = (size: number) => (Platform.OS === 'web' ? 16 : size)

/** Animations run on the phone's native thread, which a browser doesn't have. */
export const useNativeDriver = Platform.OS !== 'web'

/** In a wide browser window the app keeps the width of a large phone. */
export const MAX_WIDTH = Platform.OS === 'web' ? 480 : undefined

function measure() {
  const { width, height } = Dimensions.get('window')
  return { width: Math.min(width, MAX_WIDTH ?? width), height }
}

// Nearly every component reads the size, so they share one listener.
const frame = createStore(measure())
Dimensions.addEventListener('change', () => {
  const now = measure()
  if (now.width !== frame.get().width || now.height !== frame.get().height) frame.set(now)
})

export const useFrame = frame.use

/** A browser's keyboard and a split screen shorten the window, which mustn't shrink what is pressed. */
const LEAST_HEIGHT = 640

const scale = (width: number, height: number) => ({
  wp: (x: number) => (x * width) / 414,
  hp: (y: number) => (y * Math.max(height, LEAST_HEIGHT)) / 896,
  /** This scales a font like `hp`, but keeps it readable on a short screen: 14 never becomes less than 12. */
  fs: (size: number) => size * Math.max(height / 896, 6 / 7),
})

/** Sizes are designed for a screen of 414 by 896 points, and are scaled to the actual screen. */
export function useResponsiveScreen() {
  const { width, height } = useFrame()
  return scale(width, height)
}

type Theme = ReturnType<typeof scale> & { colors: typeof COLORS; width: number; height: number }

/** Makes a style hook whose sheet is created once for each screen size, not once for each component. */
export function makeStyle<Styles extends StyleSheet.NamedStyles<Styles>>(build: (theme: Theme) => Styles) {
  const made = new Map<string, Styles>()
  return function useStyle() {
    const { width, height } = useFrame()
    const size = `${width}x${height}`
    let styles = made.get(size)
    if (!styles) {
      styles = StyleSheet.create(build({ ...scale(width, height), colors: COLORS, width, height }))
      made.clear()
      made.set(size, styles)
    }
    return styles
  }
}
