import { useEffect, useRef, useState } from 'react'
import { useGetDriverLocationListMutation, type LiveRoute } from '@/api/endpoints/transport'
import { isSet, num } from '@/base/format'
import type { Id } from '@/base/people'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import type { Point } from '@/device/map/geometry'
import { usePlace } from '@/session/scope'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { toPosition } from './routes'

const POLL_MS = 60_000
const GLIDE_MS = 7000

/** A route is live while it has a bus. `index` is the id of the newest point that is held. */
export type Live = { index: Id | null; bus?: { at: Point; heading: number; glide?: number } }

export const NOT_LIVE: Live = { index: null }

/** Applies a reply to the state. The bus glides only if a point was held when the request was sent. */
export function liveStep(state: Live, reply: LiveRoute | undefined, sentIndex: Id | null): Live {
  if (!reply?.success || !isSet(reply.data?.is_live)) return NOT_LIVE
  const point = reply.data?.coords?.findLast(toPosition)
  if (!point) return state
  const bus = {
    at: toPosition(point)!,
    heading: num(point.heading),
    glide: sentIndex && state.bus ? GLIDE_MS : undefined,
  }
  return { index: num(point.id) > 0 ? point.id : null, bus }
}

/** Follows a route's bus: at each call of `ask`, and every minute while the route is live. */
export function useBusPosition(route_id: Id | undefined, driver_id: Id | undefined) {
  const { branch_id } = usePlace()
  const [getPosition] = useGetDriverLocationListMutation()
  const [live, setLive] = useState(NOT_LIVE)
  const [isCountingDown, setCountingDown] = useState(false)

  // Requests are numbered, so that a late reply can't move the bus back or end a running trip.
  const numbers = useRef({ sent: 0, applied: 0, isMounted: true })
  useEffect(() => {
    const own = numbers.current
    own.isMounted = true
    return () => void (own.isMounted = false)
  }, [])

  const { ask, endCountdown } = useHandlers({
    async ask() {
      if (!route_id || !driver_id) return
      const own = numbers.current
      const number = ++own.sent
      const { index } = live
      const { data } = await getPosition({ branch_id, route_id, driver_id, index })
      if (!own.isMounted || number < own.applied) return
      own.applied = number
      setCountingDown(true)
      setLive((state) => liveStep(state, data, index))
      if (!data?.success) showToaster(say('transport.no_live_route_found'), 'E')
    },
    endCountdown: () => setCountingDown(false),
  })

  const isLive = !!live.bus
  useEffect(() => {
    if (!isLive) return
    const timer = setInterval(ask, POLL_MS)
    return () => clearInterval(timer)
  }, [isLive, ask])

  return { bus: live.bus, ask, isCountingDown, endCountdown }
}
