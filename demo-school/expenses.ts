/*
 * Keeps the expenses of the school and answers the routes that list and add them. The rows,
 * categories and vendors come from one book, and the routes change these arrays in place. A
 * request brings ids and rupees, while a row stores the names behind the ids and an amount in
 * paise. The list route also reads the fee book, so that income and spending appear together for
 * the same branch and dates.
 */
import { makeFeeBook, paidOf, toPaise, toRupees } from './feeBook'
import { make } from './people'
import { byId, dayOf, done, during, narrow, nextId, refused, sum, type Routes, type School } from './routes'

const PAYMENT_MODES = ['Cash', 'Cheque', 'Bank transfer'].map((mode, i) => ({ id: i + 1, mode }))

/** This book holds the expenses of all branches, with amounts in paise. */
export function makeExpenses(school: School) {
  const categories = ['Stationery', 'Repairs', 'Electricity'].map((categoryName, i) => ({ id: i + 1, categoryName }))
  const vendors = ['Shreeji Stores', 'City Hardware'].map((vendorName, i) => ({ id: i + 1, vendorName }))
  // Of each six rows, four go to branch 1 and one each to branches 2 and 3: `i` = 4 gives 2, and
  // `i` = 5 gives 3. Amounts run from 450.50 to 2490.50 rupees.
  const rows = make(18, (i) => ({
    id: i + 1,
    branch_id: i % 6 < 4 ? 1 : (i % 6) - 2,
    academic_year_id: school.years[0]!.id,
    date: school.day(-3 * i),
    amount: 45050 + i * 12000,
    categoryName: categories[i % 3]!.categoryName,
    expenseDescription: ['Chalk and registers', 'Benches mended', 'The monthly bill'][i % 3]!,
    mode: PAYMENT_MODES[i % 3]!.mode,
    note: i % 2 ? null : 'The bill is in the office',
  }))
  return { rows, categories, vendors }
}

export function expenses(school: School): Routes {
  const { rows, categories, vendors } = school.book(makeExpenses)
  return {
    'POST api/expensedetails': (call) => {
      const { startDate, endDate } = call.body
      const branch_id = school.branchOf(call)
      const spent = during(narrow(rows, { branch_id }), 'date', startDate, endDate)
      // Cancelled receipts brought in no money, so they stay out of the income.
      const receipts = narrow(school.book(makeFeeBook).receipts, { branch_id, is_cancelled: 0 })
      // Sums are made in paise and divided once at the end, which keeps rounding errors of
      // fractions out of the totals.
      return {
        totalResult: {
          totalIncome: toRupees(sum(during(receipts, 'payment_date', startDate, endDate), paidOf)),
          totalExpense: toRupees(sum(spent, ({ amount }) => amount)),
        },
        expenseResult: spent.map(({ date, amount, ...row }) => ({
          ...row,
          expenseDate: date,
          expenseAmount: toRupees(amount),
        })),
      }
    },
    // The lists are copied, because in a test the app's store freezes the objects of a reply.
    'POST api/expensedropdownlists': () => ({
      paymentMode: PAYMENT_MODES,
      categories: [...categories],
      vendors: [...vendors],
    }),
    'POST api/setexpensecategories': ({ body: { categoryName } }) => {
      if (categories.some((one) => one.categoryName === categoryName)) return refused('This category exists already')
      categories.push({ id: nextId(categories), categoryName })
      return done('Category saved')
    },
    'POST api/setexpensevendors': ({ body: { vendorName } }) => {
      vendors.push({ id: nextId(vendors), vendorName })
      return done('Vendor saved')
    },
    'POST api/setexpenses': (call) => {
      const { body } = call
      const [category, mode] = [byId(categories, body.expenseCategoryId), byId(PAYMENT_MODES, body.paymentModeId)]
      const amount = toPaise(body.expenseAmount)
      // `!(amount > 0)` also refuses NaN, which `toPaise` gives for text that isn't a number. A
      // test for `amount <= 0` would let it through.
      if (!category || !mode || !(amount > 0)) return refused('An expense needs a category, a mode and an amount')
      // New rows go to the front, because the sample rows also start with the latest date. The
      // category and mode are stored as names, not ids.
      rows.unshift({
        ...{ id: nextId(rows), branch_id: school.branchOf(call), academic_year_id: Number(body.academicYear), amount },
        date: dayOf(body.expenseDate),
        expenseDescription: body.expenseDescription,
        note: body.note,
        categoryName: category.categoryName,
        mode: mode.mode,
      })
      return done('Expense saved')
    },
  }
}
