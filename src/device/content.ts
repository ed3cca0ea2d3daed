import { File } from 'expo-file-system'

/** Only a browser needs the content to upload a file. A phone's networking reads it from the address. */
export const readForUpload = async (_uri: string): Promise<Blob | undefined> => undefined

export const readContent = async (uri: string): Promise<{ base64: string; file?: Blob }> => ({
  base64: await new File(uri).base64(),
})
