import { COLORS } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'
import { viewImages } from '@/ui/dialogs/questions'
import { FormPage } from '@/ui/forms/FormPage'

const drawn = (color: string, width: number, height: number) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <rect width="100%" height="100%" fill="${color}"/><circle cx="50%" cy="50%" r="100" fill="white"/></svg>`)}`

const PICTURES = [drawn('teal', 800, 400), drawn('orange', 600, 600), drawn('purple', 300, 900), 'data:,broken']

export const Pictures = () => (
  <FormPage>
    <AppButton
      label={{ text: 'Four, from the second' }}
      labelColor={COLORS.white}
      onPress={() => viewImages(PICTURES, 1)}
    />
    <AppButton label={{ text: 'None' }} labelColor={COLORS.white} onPress={() => viewImages([])} />
  </FormPage>
)
