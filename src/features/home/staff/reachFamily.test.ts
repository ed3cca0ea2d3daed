/*
 * Checks which number `reachFamily` opens, what it offers when several are usable and which toast
 * appears when none is. The device and dialog modules are mocked, so the table runs the real
 * choice logic and compares its four visible effects.
 */
import { toasts } from '@/base/toaster'
import { openPhone, openWhatsapp } from '@/device/links'
import { pickOne } from '@/ui/dialogs/questions'
import { reachFamily } from './reachFamily'

jest.mock('@/device/links', () => ({ openPhone: jest.fn(), openWhatsapp: jest.fn() }))
// The mock picks the second number.
jest.mock('@/ui/dialogs/questions', () => ({ pickOne: jest.fn(async ({ items }) => items[1]) }))

const parents = { name: 'Asha', father_number: '111', mother_number: '222' }
const everyone = { ...parents, parent_whatsapp_no: '3', student_whatsapp_no: '333' }

test.each([
  ['call', parents, { offered: ['Father - 111', 'Mother - 222'], called: '222' }],
  ['call', { name: 'Asha', father_number: '', phone_number: '333' }, { called: '333' }],
  ['call', { name: 'Asha' }, { toast: 'Phone number not found' }],
  ['whatsapp', { ...parents, parent_whatsapp_no: '1' }, { written: '111' }],
  ['whatsapp', { ...parents, parent_whatsapp_no: 2 }, { written: '222' }],
  ['whatsapp', everyone, { offered: ['Father - 111', 'Mother - 222', 'Student - 333'], written: '222' }],
  ['whatsapp', { ...parents, phone_number: '333' }, { toast: 'Whatsapp number not found' }],
] as const)('reaching the family by %s with the numbers %j gives %j', async (way, row, outcome) => {
  // `clearAllMocks` forgets earlier calls but keeps the implementations, so `pickOne` goes on
  // picking the second item and `lastCall` can't stem from the row before.
  jest.clearAllMocks()
  toasts.set(undefined)
  await reachFamily(row, way)
  // `toEqual` skips undefined fields, so an outcome names just the effects it expects; an extra
  // one, such as a dialog for a lone number, still fails.
  expect({
    offered: jest.mocked(pickOne).mock.lastCall?.[0].items.map(({ label }) => label),
    called: jest.mocked(openPhone).mock.lastCall?.[0],
    written: jest.mocked(openWhatsapp).mock.lastCall?.[0],
    toast: toasts.get()?.message,
  }).toEqual(outcome)
})
