import { useRef, useState } from 'react'
import { useEventChangeImageOrderMutation, type AlbumImage } from '@/api/endpoints/gallery'
import { textOf, type ApiError } from '@/api/errors'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'

/** Holds the pictures in the user's order, and saves it after each drop. `onSent` runs after every reply. */
export function useImageOrder(given: AlbumImage[], onSent?: () => void) {
  const place = usePlace()
  const [images, setImages] = useState(given)
  const [changeOrder] = useEventChangeImageOrderMutation()
  // Each request waits for the one before, so that the server ends with the last order.
  const sending = useRef<Promise<unknown>>(undefined)

  async function send(order: AlbumImage[], before?: Promise<unknown>) {
    await Promise.all([before, new Promise((resolve) => setTimeout(resolve, 50))])
    const mobile_slider_image = order.map(({ id }, image_order) => ({ id, image_order }))
    const { data, error } = await changeOrder({ ...place, activity_log: 1, mobile_slider_image })
    const failure = textOf(((error as ApiError | undefined) ?? data)?.message) || say('something_went_wrong')
    onSent?.()
    if (data?.status) showToaster(say('image_order_updated_successfully'), 'S')
    else showToaster(failure, 'E')
  }

  function drop(order: AlbumImage[]) {
    if (order.every(({ id }, at) => id === images[at]?.id)) return
    setImages(order)
    sending.current = send(order, sending.current)
  }

  return [images, drop] as const
}
