/*
 * A sheet that exports the follow-ups of a branch as a PDF, after the user has picked one type or
 * all of them. The choice is kept in the sheet's state and read when download is pressed. While
 * the export runs, a spinner takes the place of the choices, and once it has finished the sheet
 * closes itself.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, ScrollView, View } from 'react-native'
import { useDownloadAllInquiryFollowupsMutation } from '@/api/endpoints/inquiry'
import { withCapitals } from '@/base/format'
import { INQUIRY_FOLLOWUP_TYPE } from '@/base/tables'
import type { Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { SheetButtons } from '@/ui/dialogs/SheetButtons'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'
import { saveExport } from '@/ui/files/exportPdf'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { FOLLOWUPS_PDF } from '../messages'

/**
 * Puts "all" before the types of the table. The values serve as React keys and as the mark of the
 * chosen row, so they must differ from each other.
 */
const CHOICES = [{ value: '', label: 'all' } as const, ...INQUIRY_FOLLOWUP_TYPE]

export default function DownloadInquiryFollowups({
  modal,
}: {
  modal: { params: { title?: Words; onClose: () => void } }
}) {
  const { title, onClose } = modal.params
  const styles = useDownloadInquiryFollowupsStyle()
  const { t } = useTranslation()
  const { branch_id } = usePlace()
  // Starts with the value of the "all" row, so that one is ticked when the sheet opens.
  const [kind, setKind] = useState<number | ''>('')
  const [ask] = useDownloadAllInquiryFollowupsMutation()
  const [onAccept, isBusy] = useOneAtATime(async () => {
    // onClose waits for the export to settle. If the await throws, the line after it isn't reached
    // and the sheet stays open.
    await saveExport(ask({ branch_id, type: 'pdf', follow_up_type: kind }), FOLLOWUPS_PDF)
    onClose()
  })

  return (
    <SheetFrame
      title={title}
      closeButton={false}
      onOutside={onClose}
      footer={<SheetButtons onCancel={onClose} label="download" onPress={onAccept} />}
    >
      <ScrollView contentContainerStyle={styles.area}>
        {isBusy ? (
          <View style={styles.busy}>
            <AppText fontWeight="medium">Downloading...</AppText>
            <ActivityIndicator size="large" color={COLORS.primary} />
          </View>
        ) : (
          CHOICES.map(({ value, label }) => (
            <Touch
              key={value}
              role="radio"
              aria-checked={value === kind}
              style={styles.choice}
              onPress={() => setKind(value)}
            >
              <AppIcon
                name={value === kind ? 'circleCheckSolidIcon' : 'circleRegularIcon'}
                size={20}
                color={COLORS.primary}
              />
              <AppText>{withCapitals(t(label))}</AppText>
            </Touch>
          ))
        )}
      </ScrollView>
    </SheetFrame>
  )
}

/**
 * Shared by the rows and the busy area, so that both change together.
 */
const ROW_HEIGHT = 44

/**
 * The busy area is as high as all the rows together, which keeps the sheet from jumping when the
 * spinner replaces them. With four choices that is 4 * 44 = 176.
 */
const useDownloadInquiryFollowupsStyle = makeStyle(() => ({
  area: { paddingHorizontal: 16, paddingTop: 8 },
  choice: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12 },
  busy: { height: ROW_HEIGHT * CHOICES.length, alignItems: 'center', justifyContent: 'center', gap: 16 },
}))
