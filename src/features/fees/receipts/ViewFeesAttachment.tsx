/*
 * Shows one attachment of a fee receipt in a sheet, lets a tap download it, and lets a user with
 * the delete right on `collectFees` remove it. The file lives in local state that starts from the
 * modal's params, so a deletion empties the open sheet instead of closing it. That state and the
 * right together decide which footer the sheet has.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { isNotRefused } from '@/api/call'
import { useDeleteFeesAttachmentMutation, type FeeAttachment } from '@/api/endpoints/fees'
import { closeModal } from '@/base/dialogStack'
import { fileTypeOf, getImage } from '@/base/files'
import type { Id } from '@/base/people'
import { MODALS } from '@/base/routes'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { downloadFile } from '@/device/links'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { SchoolPicture } from '@/ui/controls/SchoolPicture'
import { Touch } from '@/ui/controls/Touch'
import { CloseButton, SheetButtons } from '@/ui/dialogs/SheetButtons'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'
import { useAction } from '@/ui/hooks/useAction'

type Params = { title?: Words; attachment: FeeAttachment[]; extraData: { receipt_no: Id; group_id: Id } }

const close = () => closeModal(MODALS.viewFeesAttachment)

/** When the file's name has no known extension, its URL decides the kind. */
function kindOf({ file_name, file_url }: FeeAttachment) {
  // The query and the fragment are cut off first, so `slip.pdf?x=1` is judged as `slip.pdf`. The
  // order of the list matters: the first known kind wins, so the URL counts only when the name
  // gives none.
  const kinds = [file_name, file_url?.split(/[?#]/)[0]].map(fileTypeOf)
  return kinds.find((kind) => kind !== 'unknown') ?? 'unknown'
}

export default function ViewFeesAttachment({ modal }: { modal: { params: Params } }) {
  const { title, attachment, extraData } = modal.params
  const say = useSay()
  const { branch_id } = usePlace()
  const { can } = useAccess()
  // Only the first attachment is shown. An empty list makes this undefined, and the sheet then
  // says that there is none.
  const [file, setFile] = useState<FeeAttachment | undefined>(attachment[0])
  const [remove] = useAction(useDeleteFeesAttachmentMutation(), {
    ok: false,
    accept: isNotRefused,
    // A refused deletion doesn't get here, so the file stays on view with its delete button. After
    // an accepted one the button goes away together with the file.
    onDone: () => setFile(undefined),
  })

  const footer =
    file && can('collectFees', 'has_delete') ? (
      <SheetButtons
        onCancel={close}
        label="delete"
        onPress={() => void remove({ attachment_id: file.id, branch_id, ...extraData })}
      />
    ) : (
      <CloseButton label="cancel" onPress={close} />
    )
  return (
    <SheetFrame title={title} closeButton={false} onOutside={close} footer={footer}>
      <ScrollView contentContainerStyle={styles.body}>
        {file ? (
          <Touch style={styles.file} onPress={() => void downloadFile(file.file_url)}>
            <SchoolPicture
              source={getImage(kindOf(file), file.file_url)}
              resizeMode={kindOf(file) === 'image' ? 'cover' : 'contain'}
              style={styles.picture}
            />
            <AppText fontWeight="semiBold" color={COLORS.black} style={styles.text}>
              {file.file_name}
            </AppText>
          </Touch>
        ) : (
          <AppText color={COLORS.muted} style={styles.text}>
            {say('fee.no_attach_available')}
          </AppText>
        )}
      </ScrollView>
    </SheetFrame>
  )
}

const styles = StyleSheet.create({
  body: { padding: 16 },
  file: { alignItems: 'center', gap: 10 },
  picture: { width: '50%', height: 150, borderRadius: 10 },
  text: { textAlign: 'center' },
})
