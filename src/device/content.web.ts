/**
 * Fetches a picked file's address as a blob, which is also the source for its base64 text.
 */
export const readForUpload = async (uri: string) => (await fetch(uri)).blob()

export async function readContent(uri: string) {
  const file = await readForUpload(uri)
  const address = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
  // From "data:image/png;base64,AAAA" this keeps "AAAA".
  return { base64: address.split(';base64,')[1] ?? '', file }
}
