import { COLORS } from '@/base/theme'
import { downloadPdf } from '@/device/pdf'
import { AppButton } from '@/ui/controls/AppButton'
import { FormPage } from '@/ui/forms/FormPage'

const RECEIPT = `<h1>Receipt 17</h1><script>document.body.append('A script has run')</script>`

export const Pdf = () => (
  <FormPage>
    <AppButton
      label={{ text: 'Download' }}
      labelColor={COLORS.white}
      onPress={() => downloadPdf(RECEIPT, 'Receipt 17/24.pdf')}
    />
  </FormPage>
)
