import type { Id } from '@/base/people'
import type { FormPairs } from '../form'
import type { DataTablesQuery, DataTablesReply, NestedReply } from '../paged'
import {
  mapRows,
  type BranchYearScope,
  type Figure,
  type HtmlReply,
  type Named,
  type Option,
  type ServerReply,
} from '../replies'
import { mutation, OLD_STAFF, query, rootApi } from '../rootApi'

type Flag = 0 | 1 | boolean | null

/** A row holds the unpaid amount of one fee head. */
export type FeeDueRow = {
  id: number
  /** A one-time fee has no month. */
  month?: string
  category?: { id: Id; type_name: string } | null
  is_late_fees?: Flag
  is_one_time?: Flag
  remaining_amount?: Figure
  remaining_discount?: Figure
  added_discount?: Figure | null
  paying_amount?: Figure | null
}
export type FeeQuarter = Named & { months: string[] }
export type FeeHeadRow = { month?: string; category?: { type_name: string } | null }
export type FeeCategoryTotal = FeeHeadRow & {
  amount?: Figure
  category_wise_remaining_fees?: Figure
  category_wise_discount_amount?: Figure
}
type RemainingHeads = { categories?: (FeeHeadRow & { remaining_fees: Figure })[] }
export type FeeDetails = {
  /** This is the number that the next receipt will get. */
  receipt_no?: Id
  remaining_fees?: Record<string, FeeDueRow[]>
  onetime?: FeeDueRow[]
  monthIndex?: Record<string, number>
  quarters?: FeeQuarter[]
  collect_fees_settings?: {
    allow_collect_fees_on_previous_fees?: Flag
    is_quarter_wise_fees?: Flag
    is_remarks_required?: Flag
    is_attachments_required?: Flag
  }
  /** Discounts are automatic (1) or entered by hand (0). */
  discount_type?: number
  /** With 0, automatic discounts are taken off the amounts paid. */
  zero_fee_receipt?: number
  permission?: { back_date?: Flag; payment_mode?: number[] }
  previous_year_fees?: Record<string, Figure>
  total_fees?: {
    total_fees?: Figure
    paid_fees?: Figure
    remaining_fees?: Figure
    discount_on_fees?: Figure
    category_wise?: FeeCategoryTotal[]
  }
  academicYear?: { year: string }
  all_time_category_wise_remaining_fees?: {
    grand_total_remaining?: Figure
    current_year_remaining?: RemainingHeads
    current_year_remaining_amount?: Figure
    previous_years_remaining?: (RemainingHeads & { year: string })[]
  }
}
export type FeePermissions = {
  bank_names?: Named[]
  /** The id 1 allows cancelling receipts, 2 deleting them and 3 editing them. */
  receipt_mode?: { id: Id }[]
  back_date?: Figure
  payment_modes?: { id: Id }[]
}
export type StudentSearchRow = {
  id: Id
  unique_id: string
  full_name: string
  batch?: { name: string }[]
  /** This is the student's number in the general register, not the record's id. */
  studentId?: Id | null
}

/** The request is a list of pairs, because two rows may share a name and their order matters. */
export type CollectFeesRequest = FormPairs

type ReceiptKey = { branch_id?: Id; receipt_no: Id; group_id: Id }
export type ReceiptCancelRequest = ReceiptKey & {
  /** True cancels the receipt, and false deletes it. */
  is_cancelled: boolean
  reason: string
}
export type FeeEditLogEntry = {
  receipt_no: Id
  updated_at: string
  user?: { full_name: string } | null
  reason: string
}
export type FeeReceipt = {
  receipt_no: Id
  group_id: Id
  payment_date: string
  total_amount?: Figure
  discount?: Figure | null
  taken_by?: string | null
  payment_mode?: { name: string } | null
  category_names?: string | null
  is_cancelled?: Figure
  fees_edit_history?: FeeEditLogEntry[]
}
export type FeeReceiptEditData = {
  remaining_fees?: Record<string, FeeDueRow[]>
  onetime?: FeeDueRow[]
  payOnDate?: string | null
  other_data?: {
    group_id: Id
    receipt_no?: Id
    payment_date?: string | null
    total_amount?: Figure
    remarks?: string | null
    discount_by_id?: Id | null
    payment_mode?: { id: Id }
    fees_attachments?: { file_name: string; file_type: string }[]
    cheque?: { cheque_no?: string; bank_name_id?: Id; cheque_date?: string; cheque_status?: string } | null
    card_detail?: { rrn_no?: string; bank_name?: string; card_type?: Id } | null
    fees_bank_detail?: { account_no?: string; account_holder_name?: string; ifsc_code?: string } | null
    upi_id?: string | null
    other_payment_detail?: { transaction_or_ref_no?: string; bank_name?: string; payment_type?: string } | null
  }
}
export type FeeAttachment = { id: Id; file_url: string; file_name: string }
/** Staff and students get the same receipt under different names. */
export type FeesReceiptRow = {
  id?: Id
  fees_id?: Id
  receipt_no: Id
  payment_date: string
  amount?: Figure
  fees_amount?: Figure
  batch_roll?: { rollno?: Figure | null } | null
  roll_no?: Figure | null
  student?: { full_name?: string; gr_number?: Figure | null; studentId?: Id } | null
  student_name?: string
  gr_no?: Figure | null
}

/** `dates` holds the first and the last day, or nothing. */
export type FeesReportQuery = { dates: string[]; academicYear: (Id | null)[]; branches: Id[]; isSilent?: boolean }
export type BranchAmountRow = { branch_name: string } & Partial<
  Record<'paid_amount' | 'remaining_fees' | 'discount_on_fees' | 'total_fees' | 'balance' | 'total_amount', number>
>
type ByBranch = BranchAmountRow[] | Record<string, BranchAmountRow>
// The misspelled keys are the server's own.
export type FeesDashboardTotals = {
  total_collection?: { total_fees_collection?: number; total_branchwise_fees_collection?: ByBranch }
  total_reamining_fee?: { remainingTotal?: number; reamaining_branchwise_Fees?: ByBranch }
  discount?: { total_discount?: number; branch_wise_discount?: ByBranch }
  refund?: { total_refund?: number; branchwise_refund?: ByBranch }
  walletDetails?: { total_wallet?: number; branch_wise_wallet?: ByBranch }
  expense?: { total_Expense?: number; branch_wise_Expense?: ByBranch }
}
/** Collected amounts are `paid_amount`, refunded ones `total_amount`. */
export type PayModeSlice = { payment_mode: string; paid_amount?: number; total_amount?: number }
export type BranchModeRow = { branch_name: string; modes?: Record<string, number> }
export type PayModeBreakdown = { mode_wise_collection?: PayModeSlice[]; branch_wise_collection?: BranchModeRow[] }

export type WalletListQuery = DataTablesQuery & {
  section_id: Id | null
  class_id: Id | null
  batch_id: { id: Id }[] | null
  student_id: Id[]
  status: string | null
}
export type WalletAccount = {
  id: Id
  student_unique_id: string
  student_id?: Id
  student_name: string
  class_name?: string
  amount?: Figure | null
  credited_amount?: Figure | null
  debited_amount?: Figure | null
  status?: 0 | 1
}
export type WalletListReply = DataTablesReply<WalletAccount> &
  Partial<Record<'activeWallets' | 'inActiveWallets' | 'totalAmount' | 'creditedAmount' | 'debitedAmount', number>>
type WalletPeriod = { student_unique_id: string; start_date: string; end_date: string }
export type WalletTransaction = {
  id: Id
  receipt_no: Id
  date: string
  type: 'cr' | 'dr'
  amount?: Figure | null
  existing_amount?: Figure | null
  note?: string | null
  is_cancelled?: Flag
}
export type WalletHistoryReply = NestedReply<WalletTransaction> & {
  student_name?: string
  branch?: string
  class?: string
  amount?: Figure | null
  creditedAmount?: Figure | null
  debitedAmount?: Figure | null
}
export type WalletEntryRequest = FormPairs

/** The older API sums up a student's own fees in this shape. */
export type StudentFeeSummary = {
  admissionDate?: string
  fees?: Figure
  discount?: Figure
  /** The discount is already taken off this total. */
  totalFees: number
  paidFees?: Figure
  installment?: { paymentDate?: { date: string }; amount: Figure }[]
  payOnDate?: string
}
export type LegacyStudentFeeRow = {
  id: Id
  firstname: string
  middleName?: string | null
  lastname: string
  rollno?: Figure | null
  duedate?: string | null
  totalfees?: Figure
  paidfees?: Figure
  remaingfees?: Figure
  discount?: Figure
}
export type LegacyFeesHistory = {
  totalfees?: Figure
  paidfees?: Figure
  remaingfees?: Figure
  studentfeeslist?: LegacyStudentFeeRow[]
}
export type LegacyFeeItem = {
  id: Id
  type: 'monthly_fees' | 'category_fees'
  month_name: string
  typeName?: string
  amount: Figure
}
export type LegacyFeeDetailsReply = {
  /** When this is set, fees are paid by fee head and not just by month. */
  feestype?: Flag
  forMonthlyFees?: LegacyFeeItem[]
  lastReceiptNo?: Id
  studentFeesDetails?: {
    totalFees?: Figure
    paidFees?: Figure
    remainingFees?: Figure
    discount?: Figure
    createAt?: { date: string }
    payOnDate?: { date: string } | null
  }
  paidDetail?: { paymentDate?: { date: string }; paymentMode: number; chequeno?: Figure | null; amount: Figure }[]
}
export type LegacyFeePayment = {
  branchId?: Id
  studentId: Id
  studentName: string
  paymentMode: number
  receiptNo: string
  payment_date: string
  payment_amount: string
  cheque_no?: number
  bankDetail?: string
  chequeDate?: string
  payNextDate?: string
  remarks: string
  // These maps are sent as JSON strings.
  category: string | null
  discountCategory: string | null
  monthlyfees: string | null
  discount?: number
}

export type ExpenseEntry = {
  id: Id
  categoryName?: string
  expenseAmount: Figure
  expenseDate: string
  expenseDescription?: string
  mode?: string
  note?: string | null
}
export type ExpenseReport = {
  totalResult?: { totalIncome?: Figure; totalExpense?: Figure }
  expenseResult?: ExpenseEntry[]
}
export type ExpenseDropdown = {
  paymentMode?: { id: Id; mode: string }[]
  categories?: { id: Id; categoryName: string }[]
  vendors?: { id: Id; vendorName: string }[]
}
export type ExpenseVendor = { vendorName: string; branchId?: Id } & Record<
  'address' | 'landmark' | 'pincode' | 'contactNo' | 'email',
  string | null
>
export type ExpenseSave = {
  branchId?: Id
  academicYear?: Id
  expenseDate: string
  expenseDescription: string
  expenseAmount: string
  paymentModeId: string
  expenseCategoryId: string
  vendorId: Id | null
  note: string | null
}

function summarise(reply: any): StudentFeeSummary | undefined {
  const own = reply?.feesdetails
  if (!own) return undefined
  const { totalFees: fees, discount, paidFees, installment } = own.feesData ?? {}
  return {
    admissionDate: own.addmissionDate?.date,
    fees,
    discount,
    totalFees: Number(fees ?? 0) - Number(discount ?? 0),
    paidFees,
    installment,
    payOnDate: own.payOnDate?.date,
  }
}

const feesApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getStudentList: mutation<ServerReply<StudentSearchRow[]>, BranchYearScope & { input: string; section_id?: Id }>(
      b,
      'getStudentList',
      { tail: ({ branch_id }) => [branch_id] },
    ),
    getStudFeesDetails: mutation<ServerReply<FeeDetails>, BranchYearScope & { student_id: Id }>(
      b,
      'getStudFeesDetails',
    ),
    getFeePermissionList: mutation<ServerReply<FeePermissions>, BranchYearScope & { permission: true }>(
      b,
      'getFeePermissionList',
    ),
    getPermissionList: mutation<ServerReply<FeePermissions>, BranchYearScope & { permission: true }>(
      b,
      'getPermissionList',
      { silent: 'always' },
    ),
    collectFees: mutation<ServerReply, CollectFeesRequest>(b, 'collectFees', { send: 'form' }),

    getStudentFeesHistory: mutation<ServerReply<FeeReceipt[]>, BranchYearScope & { student_id: Id }>(
      b,
      'studentFeesHistory',
    ),
    editFees: mutation<ServerReply<FeeReceiptEditData>, BranchYearScope & ReceiptKey>(b, 'editFees'),
    deleteFees: mutation<ServerReply, ReceiptCancelRequest>(b, 'deleteFees'),
    generateReceipt: mutation<HtmlReply, ReceiptKey>(b, 'generateReceipt'),
    getFeesAttachments: mutation<ServerReply<FeeAttachment[]>, ReceiptKey>(b, 'getFeesAttachments'),
    deleteFeesAttachment: mutation<ServerReply, ReceiptKey & { attachment_id: Id }>(b, 'deleteFeesAttachment'),

    getFeesReceiptList: mutation<
      ServerReply<{ data?: FeesReceiptRow[]; total?: number }>,
      BranchYearScope & { page: number; length: number }
    >(b, 'getFeesReceiptList'),
    deleteFeesReceipt: mutation<ServerReply, { id: Id; branch_id?: Id; academic_id?: Id }>(b, 'deleteFeesReceipt'),
    downloadFeesReceipt: query<HtmlReply, { receiptId: Id; branchId: Id }>(b, 'downloadFeesReceipt', {
      tail: ({ receiptId }) => [receiptId],
      body: ({ branchId }) => ({ format: 'pdf', branch_id: branchId }),
    }),
    feesReceiptList: mutation<DataTablesReply<FeesReceiptRow>, DataTablesQuery>(b, 'feesReceiptList'),
    downloadStudentFeesReceipt: mutation<HtmlReply, { branch_id?: Id; fees_id: Id }>(b, 'downloadStudentFeesReceipt'),

    getDashboardFeesDetails: mutation<ServerReply<FeesDashboardTotals>, FeesReportQuery>(b, 'getDashboardFeesDetails', {
      silent: 'asked',
    }),
    getDashboardFeesPayTypes: mutation<ServerReply<PayModeBreakdown>, FeesReportQuery>(b, 'getDashboardFeesPayTypes', {
      silent: 'asked',
    }),
    getDashboardFeesRefundTypes: mutation<ServerReply<PayModeBreakdown>, FeesReportQuery>(
      b,
      'getDashboardFeesRefundTypes',
      { silent: 'asked' },
    ),
    getDashboardAcademicYearListDropdown: query<{ data?: (Option & { year: string })[] }, { isSilent?: boolean }>(
      b,
      'getDashboardAcademicYearListDropdown',
      {
        send: 'nothing',
        silent: 'asked',
        read: (reply) => ({ data: mapRows(reply?.data, (row) => ({ ...row, label: row.year })) }),
      },
    ),

    getWalletList: mutation<WalletListReply, WalletListQuery>(b, 'getWalletList'),
    getWalletDetailsById: mutation<WalletHistoryReply, DataTablesQuery & WalletPeriod>(b, 'getWalletDetailsById'),
    addWallet: mutation<ServerReply<{ history?: { id: Id; receipt_no: Id } }>, WalletEntryRequest>(b, 'wallet', {
      send: 'form',
    }),
    updateWalletStatus: mutation<ServerReply, { id: Id; status: '0' | '1' }>(b, 'wallet', {
      method: 'PUT',
      tail: ({ id }) => [id],
      send: 'query',
      body: ({ status }) => ({ status }),
    }),
    deleteWallet: mutation<ServerReply, { id: Id }>(b, 'wallet', { tail: ({ id }) => [id] }),
    generateWalletHistoryPdf: mutation<HtmlReply, BranchYearScope & WalletPeriod>(b, 'generateWalletHistoryPdf'),
    generateWalletReceipt: mutation<HtmlReply, BranchYearScope & { receipt_no: Id; wallet_history_id: Id }>(
      b,
      'generateWalletReceipt',
    ),
    cancelWalletReceipt: mutation<ServerReply, BranchYearScope & { reason: string; wallet_history_id: Id }>(
      b,
      'cancelWalletReceipt',
    ),

    getFeesDetails: mutation<StudentFeeSummary | undefined, { studentId: Id; bearerToken: string | null }>(
      b,
      'getFeesDetails',
      { apiVersion: 'OLD', read: summarise },
    ),
    getStudentFeesHistories: mutation<
      LegacyFeesHistory,
      { batchId: Id; bearerToken: string | null; academicYear?: Id; branchId?: Id }
    >(b, 'getStudentFeesHistories', { ...OLD_STAFF, silent: 'always' }),
    getStudentFeesDetails: mutation<
      LegacyFeeDetailsReply,
      { branchId?: Id; studentId: Id; bearerToken: string | null }
    >(b, 'getStudentFeesDetails', OLD_STAFF),
    collectStudentFees: mutation<ServerReply, LegacyFeePayment>(b, 'collectStudentFees', OLD_STAFF),

    getExpenseList: mutation<ExpenseReport, { branchId?: Id; startDate: string; endDate: string; academicYear?: Id }>(
      b,
      'getExpenseList',
      OLD_STAFF,
    ),
    getExpenseDropdown: mutation<ExpenseDropdown, { branchId?: Id }>(b, 'getExpenseDropdown', OLD_STAFF),
    saveExpenseCategory: mutation<ServerReply, { categoryName: string; branchId?: Id }>(
      b,
      'saveExpenseCategory',
      OLD_STAFF,
    ),
    saveExpenseVendor: mutation<ServerReply, ExpenseVendor>(b, 'saveExpenseVendor', OLD_STAFF),
    saveExpenseDetail: mutation<ServerReply, ExpenseSave>(b, 'saveExpenseDetail', OLD_STAFF),
  }),
})

export default feesApi
export const {
  useGetStudentListMutation,
  useGetStudFeesDetailsMutation,
  useGetFeePermissionListMutation,
  useGetPermissionListMutation,
  useCollectFeesMutation,
  useGetStudentFeesHistoryMutation,
  useEditFeesMutation,
  useDeleteFeesMutation,
  useGenerateReceiptMutation,
  useGetFeesAttachmentsMutation,
  useDeleteFeesAttachmentMutation,
  useGetFeesReceiptListMutation,
  useDeleteFeesReceiptMutation,
  useLazyDownloadFeesReceiptQuery,
  useFeesReceiptListMutation,
  useDownloadStudentFeesReceiptMutation,
  useGetDashboardFeesDetailsMutation,
  useGetDashboardFeesPayTypesMutation,
  useGetDashboardFeesRefundTypesMutation,
  useLazyGetDashboardAcademicYearListDropdownQuery,
  useGetWalletListMutation,
  useGetWalletDetailsByIdMutation,
  useAddWalletMutation,
  useUpdateWalletStatusMutation,
  useDeleteWalletMutation,
  useGenerateWalletHistoryPdfMutation,
  useGenerateWalletReceiptMutation,
  useCancelWalletReceiptMutation,
  useGetFeesDetailsMutation,
  useGetStudentFeesHistoriesMutation,
  useGetStudentFeesDetailsMutation,
  useCollectStudentFeesMutation,
  useGetExpenseListMutation,
  useGetExpenseDropdownMutation,
  useSaveExpenseCategoryMutation,
  useSaveExpenseVendorMutation,
  useSaveExpenseDetailMutation,
} = feesApi
