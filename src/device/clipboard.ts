import * as Clipboard from 'expo-clipboard'

/** Resolves to whether the text was copied, because a browser may refuse. */
export const copyText = (text: string) => Clipboard.setStringAsync(text).catch(() => false)

/** Copying often takes a blank or line break along. The text is empty when the clipboard holds none or may not be read. */
export const pasteText = async () => (await Clipboard.getStringAsync().catch(() => '')).trim()
