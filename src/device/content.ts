import { File } from 'expo-file-system'

/** What a chosen file holds; only a browser needs `file` to send it. */
export const readContent = async (uri: string): Promise<{ base64: string; file?: Blob }> => ({
  base64: await new File(uri).base64(),
})
