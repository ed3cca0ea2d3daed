/*
 * Hands web addresses, phone numbers and WhatsApp chats to the system through one helper, which
 * turns a rejected launch into `false`.
 */
import { Linking, Platform } from 'react-native'
import { sanitizeUrl } from '@/base/format'
import { showToaster } from '@/base/toaster'

type PhoneNumber = string | number

async function open(url: string) {
  try {
    await Linking.openURL(url)
    return true
  } catch {
    return false
  }
}

/**
 * Keeps digits and plus signs, so "+91 98-76" becomes "+919876".
 */
const dialled = (number: PhoneNumber) => String(number).replace(/[^\d+]/g, '')

export const isWebAddress = (url: string | null | undefined) =>
  /^https?:\/\/[^\s/]/i.test(sanitizeUrl(url)?.trim() ?? '')

/** Opens only web addresses, whatever the school sent, and resolves to whether it could. */
export const openLink = async (url: string | null | undefined) => isWebAddress(url) && open(sanitizeUrl(url!).trim())

export async function downloadFile(url: string | null | undefined) {
  // A refused address and a failed launch both give `false`, so they show the same message.
  if (!(await openLink(url))) showToaster('Invalid Url', 'E')
}

export const openPhone = (number: PhoneNumber) =>
  open(`${Platform.OS === 'ios' ? 'telprompt' : 'tel'}:${dialled(number)}`)

/** `number` is the ten digits without the country code. */
export async function openWhatsapp(number: PhoneNumber) {
  const country = Platform.OS === 'ios' ? '91' : '+91'
  if (!(await open(`whatsapp://send?text=Hi&phone=${country}${dialled(number)}`)))
    showToaster('Could not open whatsapp, please check you have installed whatsapp', 'E')
}
