import * as Clipboard from 'expo-clipboard'

/** Resolves to whether the text was copied, because a browser may refuse. */
export const copyText = (text: string) => Clipboard.setStringAsync(text).catch(() => false)

/** Gives the empty text when the clipboard holds none or may not be read. */
export const pasteText = () => Clipboard.getStringAsync().catch(() => '')
