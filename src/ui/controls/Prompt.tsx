import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from './AppText'

/** Says what has to be chosen before anything can be shown. */
export const Prompt = ({ words }: { words: Words }) => (
  <AppText fontWeight="medium" color={COLORS.muted} style={{ padding: 48, textAlign: 'center' }}>
    {useSay()(words)}
  </AppText>
)
