/*
 * Supplies the two parts of the leave form whose state lies outside the form's values: a radio row
 * fixed at a full day, and a picker for one image or PDF whose files the caller holds.
 */
import { TEMP_LEAVE_DURATION } from '@/base/tables'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { SelectDocument } from '@/ui/pickers/SelectDocument'

/** A full day is the only duration that either leave form offers. */
export const FULL_DAY = 1

export function DurationField() {
  // No change handler is passed, so the row shows the fixed value 1 and reports nothing back.
  return <ChoiceButtons look="radio" label="duration" items={TEMP_LEAVE_DURATION} value={FULL_DAY} />
}

export function AttachmentField({ files, onSelect }: { files: PickedFile[]; onSelect: (files: PickedFile[]) => void }) {
  return (
    <SelectDocument
      label="attachment"
      placeholder="choose_files"
      documentOptions={{ accept: ['images', 'pdf'], allowMultiSelection: false }}
      files={files}
      onSelect={(picked) => onSelect(picked)}
    />
  )
}
