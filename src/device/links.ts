import { Linking, Platform } from 'react-native'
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

const dialled = (number: PhoneNumber) => String(number).replace(/[^\d+]/g, '')

export const isWebAddress = (url: string | null | undefined) => /^https?:\/\/[^\s/]/i.test(url?.trim() ?? '')

/** Opens a web address and nothing else, whatever the school sent; answers whether it could. */
export const openLink = async (url: string | null | undefined) => isWebAddress(url) && open(url!.trim())

export async function downloadFile(url: string | null | undefined) {
  if (!(await openLink(url))) showToaster('Invalid Url', 'E')
}

export const openPhone = (number: PhoneNumber) =>
  open(`${Platform.OS === 'ios' ? 'telprompt' : 'tel'}:${dialled(number)}`)

/** `number` has the ten digits that follow the country's. */
export async function openWhatsapp(number: PhoneNumber) {
  const country = Platform.OS === 'ios' ? '91' : '+91'
  if (!(await open(`whatsapp://send?text=Hi&phone=${country}${dialled(number)}`)))
    showToaster('Could not open whatsapp, please check you have installed whatsapp', 'E')
}
