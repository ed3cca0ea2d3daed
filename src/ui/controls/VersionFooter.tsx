/*
 * Draws centred text with the app's name and the current year, and its version on a second line.
 */
import { getEnvConfig } from '@/base/settings'
import { AppText, type AppTextProps } from './AppText'

export const VersionFooter = (look: Pick<AppTextProps, 'color' | 'size' | 'fontWeight'>) => (
  <AppText {...look} style={{ textAlign: 'center' }}>
    © {getEnvConfig('APP_NAME')} {new Date().getFullYear()}
    {'\n'}App Version: {getEnvConfig('APP_VERSION')}
  </AppText>
)
