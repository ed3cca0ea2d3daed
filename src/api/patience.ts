import axios, { type AxiosAdapter } from 'axios'

const SILENCE = 60_000
const SENDING_FILES = 600_000

/**
 * Ends a call that hasn't been heard of for a minute, as an iPhone does by itself. Android waits for ever, and the limit
 * that it could be given counts the whole call, even while a photo is still leaving or a long reply arriving.
 */
export const patiently =
  (send: AxiosAdapter): AxiosAdapter =>
  (config) => {
    const { cancel, token: cancelToken } = axios.CancelToken.source()
    const limit = config.data instanceof FormData ? SENDING_FILES : SILENCE
    let timer = setTimeout(cancel, limit)
    function onProgress() {
      clearTimeout(timer)
      timer = setTimeout(cancel, limit)
    }
    return send({ ...config, cancelToken, onUploadProgress: onProgress, onDownloadProgress: onProgress }).finally(() =>
      clearTimeout(timer),
    )
  }
