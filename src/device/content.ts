import { File } from 'expo-file-system'

/** Only a browser needs `file` to upload the content. */
export const readContent = async (uri: string): Promise<{ base64: string; file?: Blob }> => ({
  base64: await new File(uri).base64(),
})
