/*
 * Maps each dialog's name to the component that draws it and to its placement. `AppProvider` hands
 * the table to `DialogStack`, which draws the dialogs from it. The types at the end are derived
 * from the same table: they read the params that each component expects and merge them into
 * `DialogParams` of the dialog stack's module. So a new row also declares the params of its
 * dialog, and no second list has to be kept in step.
 */
import type { ComponentProps } from 'react'
import { MODALS } from '@/base/routes'
import { LoadingIndicator } from '@/ui/controls/LoadingIndicator'
import AlertMessage from '@/ui/dialogs/AlertMessage'
import type { DialogRow } from '@/ui/dialogs/DialogStack'
import { lazy } from '@/ui/dialogs/lazy'
import NetworkWarningModal from '@/ui/dialogs/NetworkWarningModal'
import ActionSheet from '@/ui/pickers/ActionSheet'
import ActionSheetMulti from '@/ui/pickers/ActionSheetMulti'

/**
 * Both dialogs are named exports of one module, whereas the other rows import modules with a
 * default export, so the chosen one is wrapped as `default`. The import is the same for both, so
 * the module is loaded once, by whichever opens first. `Name` is generic so that each row keeps
 * the type of its own component. With a plain union, the params of the two dialogs would be mixed
 * up in `Params`.
 */
const withGestures = <Name extends 'ColorPickerModal' | 'ImageViewer'>(name: Name) =>
  import('@/ui/dialogs/withGestures').then((dialogs) => ({ default: dialogs[name] }))

/** The small dialogs that every screen uses are bundled, so they open offline. The others load on demand. */
export const DIALOGS = {
  [MODALS.loader]: { component: LoadingIndicator, place: 'centre' },
  [MODALS.network]: { component: NetworkWarningModal, place: 'centre' },
  [MODALS.alertMessage]: { component: AlertMessage, place: 'centre' },
  [MODALS.actionSheet]: { component: ActionSheet, place: 'sheet' },
  [MODALS.actionSheetMulti]: { component: ActionSheetMulti, place: 'sheet' },
  [MODALS.addNotes]: { component: lazy(() => import('@/features/attendance/roll/AddNotes')), place: 'sheet' },
  [MODALS.selectMonthYear]: {
    component: lazy(() => import('@/features/attendance/reports/SelectMonthYear')),
    place: 'sheet',
  },
  [MODALS.addRejectReason]: { component: lazy(() => import('@/ui/dialogs/AddRejectReason')), place: 'sheet' },
  [MODALS.sendOptionPicker]: { component: lazy(() => import('@/ui/dialogs/SendOptionPicker')), place: 'sheet' },
  [MODALS.addPreSchoolName]: { component: lazy(() => import('@/ui/dialogs/AddPreSchool')), place: 'sheet' },
  [MODALS.colorPickerModal]: { component: lazy(() => withGestures('ColorPickerModal')), place: 'centre' },
  [MODALS.rejectionDetail]: {
    component: lazy(() => import('@/features/inquiry/list/RejectionDetail')),
    place: 'sheet',
  },
  [MODALS.downloadInquiryFollowups]: {
    component: lazy(() => import('@/features/inquiry/followups/DownloadInquiryFollowups')),
    place: 'sheet',
  },
  [MODALS.imageCropper]: {
    component: lazy(() => import('@/ui/pickers/ImageCropper')),
    place: 'sheet',
    backdrop: 1,
    back: true,
  },
  [MODALS.noticeSmsSetting]: {
    component: lazy(() => import('@/features/notices/form/NoticeSmsSetting')),
    place: 'sheet',
  },
  [MODALS.imageViewer]: { component: lazy(() => withGestures('ImageViewer')), place: 'sheet', backdrop: 1 },
  [MODALS.addCategory]: { component: lazy(() => import('@/features/fees/expenses/AddCategory')), place: 'sheet' },
  [MODALS.viewFeesAttachment]: {
    component: lazy(() => import('@/features/fees/receipts/ViewFeesAttachment')),
    place: 'sheet',
  },
  [MODALS.viewFeesEditHistory]: {
    component: lazy(() => import('@/features/fees/receipts/ViewFeesEditHistory')),
    place: 'sheet',
  },
  [MODALS.eventDetails]: { component: lazy(() => import('@/features/calendar/EventDetails')), place: 'centre' },
  [MODALS.filePickerModal]: { component: lazy(() => import('@/features/gallery/FilePickerModal')), place: 'sheet' },
  [MODALS.studentGenderReportChart]: {
    component: lazy(() => import('@/features/results/reports/StudentGenderReportChart')),
    place: 'centre',
  },
  [MODALS.downloadExamMarks]: {
    component: lazy(() => import('@/features/exams/details/DownloadExamMarks')),
    place: 'sheet',
  },
  [MODALS.addAnything]: { component: lazy(() => import('@/features/staff/form/AddAnything')), place: 'sheet' },
  [MODALS.branchPicker]: { component: lazy(() => import('@/ui/selection/BranchPicker')), place: 'sheet' },
  [MODALS.branchYearPicker]: {
    component: lazy(() => import('@/features/students/search/BranchYearPicker')),
    place: 'sheet',
  },
  [MODALS.addRemark]: {
    component: lazy(() => import('@/features/students/remarks/AddRemark')),
    place: 'centre',
    back: true,
  },
  [MODALS.addMobileNumber]: {
    component: lazy(() => import('@/features/messages/composer/AddMobileNumber')),
    place: 'sheet',
  },
  [MODALS.addTemplate]: { component: lazy(() => import('@/features/messages/composer/AddTemplate')), place: 'sheet' },
  [MODALS.datePickerCustomModal]: {
    component: lazy(() => import('@/ui/selection/DatePickerCustomModal')),
    place: 'sheet',
  },
  [MODALS.birthdayMessage]: { component: lazy(() => import('@/ui/dialogs/BirthdayMessage')), place: 'centre' },
} satisfies Record<string, DialogRow>

/**
 * Gives for each dialog name the type of the `params` inside its component's `modal` prop. For
 * example, the entry of `MODALS.addNotes` is whatever `AddNotes` declares there. This works
 * because the table uses `satisfies`, which checks the rows but keeps their exact types. Annotated
 * as `Record<string, DialogRow>`, the table would lose both its names and its components' props.
 */
type Params = {
  /**
   * A component without a `modal` prop that has `params` fails to compile here, not at its row.
   */
  [Name in keyof typeof DIALOGS]: ComponentProps<(typeof DIALOGS)[Name]['component']>['modal']['params']
}

/**
 * Merging adds types only, so the dialog stack's module learns the params without importing a
 * screen at run time. The path must resolve to that module, or the declaration won't reach its
 * `DialogParams`. An interface can extend only a type whose members are known, so the names in
 * `MODALS` must stay literal types rather than plain strings.
 */
declare module '@/base/dialogStack' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be merged
  interface DialogParams extends Params {}
}
