import { captureException, init, setContext, type ErrorEvent } from '@sentry/react-native'
import { getEnvConfig } from '@/base/settings'

/** A report carries only the error itself, and nothing that was sent to the school or received from it. */
function finish({ request, extra, breadcrumbs, ...report }: ErrorEvent, error: unknown): ErrorEvent | null {
  if (report.level !== 'fatal') return null
  const { stack, message } = error instanceof Error ? error : { stack: undefined, message: undefined }
  const context = { screen: report.contexts?.company?.screen, stack, errorMessage: message }
  return { ...report, contexts: { ...report.contexts, context } }
}

/** Starts reporting fatal errors. A build without a key reports nothing. */
export function startCrashReports() {
  const dsn = getEnvConfig('CRASH_REPORT_KEY')
  if (!dsn) return
  init({
    dsn,
    environment: getEnvConfig('ENV_NAME'),
    sendDefaultPii: false,
    // Breadcrumbs would leak the requested URLs, with their ids and search texts.
    maxBreadcrumbs: 0,
    beforeSend: (report, { originalException }) => finish(report, originalException),
  })
  noteScreen('')
}

/** The screen is noted in advance, so that the report of a native crash names it too. */
export const noteScreen = (screen: string) => setContext('company', { name: getEnvConfig('APP_NAME'), screen })

export const reportCrash = (error: unknown) => void captureException(error, { level: 'fatal' })
