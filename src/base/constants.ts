import { COLORS } from './theme'
import { getEnvConfig } from './settings'

const listOf = (setting: string | undefined) => (setting ? setting.split(',') : [])

/** The user must wait this long before requesting another one-time password. */
export const OTP_TIME_IN_SEC = 120
/** The size counts the base64 characters in one part of an upload. */
export const MAX_CHUNK_SIZE = 5 * 1024 * 1024
/** This is Android's public Download folder. */
export const DOWNLOAD_PATH = '/storage/emulated/0/Download/'

export const MIME_TO_EXT: Record<string, string | undefined> = {
  'text/plain': 'txt',
  'text/html': 'html',
  'text/css': 'css',
  'text/javascript': 'js',
  'application/json': 'json',
  'application/xml': 'xml',
  'application/pdf': 'pdf',
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/gif': 'gif',
  'image/svg+xml': 'svg',
  'audio/mpeg': 'mp3',
  'audio/wav': 'wav',
  'video/mp4': 'mp4',
  'video/webm': 'webm',
  'application/zip': 'zip',
  'application/x-rar-compressed': 'rar',
  'application/msword': 'doc',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'application/vnd.ms-excel': 'xls',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
}

const [latitude, longitude] = listOf(getEnvConfig('MAP_CENTER')).map(Number) as [number, number]
/** A map shows this region until it has points of its own. */
export const INITIAL_REGION = { latitude, longitude, latitudeDelta: 0.0922, longitudeDelta: 0.0421 }
export const fitToCoordinatesParams = {
  edgePadding: { top: 50, right: 50, bottom: 50, left: 50 },
  animated: false,
}

export const NOTICE_SMS_TEMPLATE_IDS = listOf(getEnvConfig('NOTICE_SMS_TEMPLATE_IDS'))

export const WEEK_DAY_COLORS = { textSectionTitleColor: COLORS.primary, textDayHeaderFontWeight: '700' } as const
