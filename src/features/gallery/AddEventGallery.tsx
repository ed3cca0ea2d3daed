/*
 * Collects the details and pictures of a new gallery event and uploads the pictures in slices. The
 * chosen audience and the picture list are held in component state, because both shape the
 * validation rules and are needed outside the form. A save sends the pictures with the album
 * fields, then either leaves the screen or keeps the failed pictures for another try. Once an
 * album id is known, the other fields are locked and further saves send pictures to that album.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useEffect, useRef, useState, type ComponentProps } from 'react'
import { View } from 'react-native'
import { useAddNewGalleryEventMutation } from '@/api/endpoints/gallery'
import type { Id } from '@/base/people'
import { EVENT_FOR } from '@/base/tables'
import { say, type TextKey } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { messagesOf } from '@/ui/forms/rules'
import { useHeader } from '@/ui/hooks/useHeader'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { Picker } from '@/ui/pickers/Picker'
import { SelectDocument } from '@/ui/pickers/SelectDocument'
import { BATCH, CLASS, SECTION } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { albumFields, EMPTY, type Values } from './albumValues'
import { loadBatches, loadClasses, loadEmployees, loadSections, SHOWN_TO } from './galleryFilters'
import { addEventGallerySchema } from './rules'
import { IMAGES_ONLY, uploadImageChunks } from './upload'
import { PickLimitNote } from './useAddImages'

/**
 * `clears` names the narrower pickers that depend on a level: a new section empties class and
 * batch, and a new class empties batch. Faculty stands apart from this chain.
 */
const LEVELS = [
  { ...SECTION, many: true, showAsterisk: true, clears: ['class', 'batch'], load: loadSections },
  { ...CLASS, many: true, after: ['section', 'section'], clears: ['batch'], load: loadClasses },
  { ...BATCH, many: true, clears: [], load: loadBatches },
  {
    id: 'faculty',
    name: 'form_labels.select-faculty',
    title: 'faculty',
    search: { text: 'Search Faculty' },
    many: true,
    load: loadEmployees,
  },
] as const satisfies Level[]

/**
 * The error is passed on just while no picture is chosen. Once there are pictures, a failing rule
 * is reported by the toast in `tellPictures` instead.
 */
const Pictures = ({ error, ...props }: ComponentProps<typeof SelectDocument>) => (
  <View style={{ marginBottom: 12 }}>
    <SelectDocument
      {...props}
      mode="custom"
      documentOptions={IMAGES_ONLY}
      error={props.files?.length ? undefined : error}
    />
    <PickLimitNote />
  </View>
)

export default function AddEventGallery({ route }: StaticScreenProps<{ onRefresh?: () => void } | undefined>) {
  const place = usePlace()
  const navigation = useNavigation()
  useHeader('add_event_gallery')

  // The state initializer runs once, so the default date and the latest allowed date stay the same
  // moment through later renders, even past midnight.
  const [today] = useState(() => new Date())
  const [files, setFiles] = useState<PickedFile[]>([])
  const [audience, setAudience] = useState(SHOWN_TO.all)
  // The first uploaded slice creates the album. A save after a failure adds to that album, and can't change its fields.
  const [albumId, setAlbumId] = useState<Id>()
  const isMade = albumId !== undefined

  // The rules are built again on each render, so they match the current audience and pictures.
  // Both live outside the form's own values.
  const rules = addEventGallerySchema(audience, files)
  const form = useAppForm<Values>(rules, { ...EMPTY, eventDate: today })
  // The pickers are locked along with the other fields as soon as the album exists.
  const levels = LEVELS.map((level) => ({ ...level, isDisable: isMade }))
  const pickers = useAudience(levels, { form }).rows
  const [store] = useAddNewGalleryEventMutation()

  // A ref lets the navigation listener read the current state without being registered again.
  // While it is true, leaving the screen is prevented, so the upload can finish and its result can
  // be handled here.
  const isUploading = useRef(false)
  useEffect(
    () => navigation.addListener('beforeRemove', (leaving) => isUploading.current && leaving.preventDefault()),
    [navigation],
  )

  // Empties pickers that the new choice hides, so their old values don't remain in the form.
  // Choosing batches clears faculty, and another choice clears section, class and batch.
  function chooseAudience(value: number) {
    const emptied = value === SHOWN_TO.batches ? (['faculty'] as const) : (['section', 'class', 'batch'] as const)
    for (const name of emptied) form.setValue(name, [])
    setAudience(value)
  }

  async function onSubmit(values: Values) {
    const album = { ...place, ...albumFields(values) }
    // This must be set before the first await, or the user could leave in the moment before the
    // upload starts.
    isUploading.current = true
    // `store` is called for each slice with the event id it is handed. Passing the known `albumId`
    // makes a repeated save continue that album instead of starting a new one.
    const sent = await uploadImageChunks(
      files,
      (attachment, event_id) => store({ attachment, ...album, event_id }),
      albumId,
    )
    // The flag has to be down before `goBack` below, because the listener would otherwise stop
    // that navigation too.
    isUploading.current = false
    setAlbumId(sent.albumId)
    // The opener reloads if something was stored. With 10 pictures and 4 failures, 4 is less than
    // 10, so it reloads. With 10 failures and no album id, nothing changed and it doesn't.
    if (sent.failed.length < files.length || sent.albumId !== undefined) route.params?.onRefresh?.()
    if (sent.failed.length) {
      // Just the failed pictures stay in the field, so the next save doesn't send the stored ones
      // twice.
      setFiles(sent.failed)
      return showToaster(say('something_went_wrong'), 'E')
    }
    showToaster(say('event_added_success'), 'S')
    // Another screen may have been opened on top during the upload. Going back then would close
    // that screen instead of this one.
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack()
  }

  // The field shows no message under a list of pictures, so the toast has to say why nothing is saved.
  function tellPictures() {
    // With no pictures this is false, and the field shows its own error.
    const message = files.length > 0 && messagesOf(rules, form.getValues()).files
    if (message) showToaster(say(message as TextKey), 'E')
  }

  return (
    <FormPage footer={<SubmitButton form={form} label="save" send={onSubmit} onInvalid={tellPictures} />}>
      <FormRows
        form={form}
        rows={[
          field('name', AppTextInput, {
            label: 'form_labels.event_name',
            placeholder: 'form_labels.enter_event_name',
            editable: !isMade,
          }),
          field('files', Pictures, {
            label: 'upload-images',
            placeholder: 'form_labels.choose_files',
            files,
            onSelect: setFiles,
          }),
          field('eventFor', Picker, {
            label: 'form_labels.select_event_for',
            items: EVENT_FOR,
            isDisabled: isMade,
            onPick: chooseAudience,
          }),
          ...pickers.filter(({ name }) => audience === (name === 'faculty' ? SHOWN_TO.employees : SHOWN_TO.batches)),
          field('eventDate', DatePickerModal, {
            label: 'form_labels.select_event_date',
            maximumDate: today,
            isDisabled: isMade,
          }),
          field('eventDesc', AppTextInput, {
            label: 'form_labels.event_desc',
            placeholder: 'form_labels.enter_event_desc',
            multiline: true,
            editable: !isMade,
          }),
        ]}
      />
    </FormPage>
  )
}
