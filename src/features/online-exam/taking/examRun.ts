import type { ExamAnswer, McqExamQuestion } from '@/api/endpoints/onlineExams'
import { createStore } from '@/base/createStore'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'

/** A refused request was judged by the school, whereas a broken one may never have reached it. */
export type Delivery =
  { is: 'done'; value?: Id } | { is: 'refused'; message: string } | { is: 'broken'; message: string }

export type Answer = Omit<ExamAnswer, 'id'>

type Outside = {
  post(answer: Answer): Promise<Delivery>
  save(value: Id): Promise<Delivery>
  /** This reports a failure, for which the school may have given no message. */
  tell(message?: string): void
  /** This is called once the result is saved. `refusal` is set when the school refused something on the way. */
  onSaved(refusal?: string): void
}

type RunState = {
  rows: McqExamQuestion[]
  index: number
  wentBack: boolean
  isTimeUp: boolean
  phase: 'open' | 'finishing' | 'saved'
}

/** A choice made while the exam is being finished could no longer count. */
export const isLocked = ({ isTimeUp, phase }: RunState) => isTimeUp || phase !== 'open'

/** Runs an exam. Each answer is kept until the school has it, and the result is saved only after all of them. */
export function examRun(rows: McqExamQuestion[], { post, save, tell, onSaved }: Outside) {
  const state = createStore<RunState>({ rows, index: 0, wentBack: false, isTimeUp: false, phase: 'open' })
  /** These answers haven't reached the school yet. They are keyed by question, oldest first. */
  const unsent = new Map<string, Answer>()
  /** The last "Finish" was held up by the refusal of these answers, and the student was told so. */
  let refused: Answer[] = []
  let newestValue: Id | undefined
  let isLeft = false
  let steps: Promise<unknown> = Promise.resolve()

  const change = (part: Partial<RunState>) => state.set({ ...state.get(), ...part })
  const isEnded = () => isLeft || state.get().phase === 'saved'
  const enqueue = (step: () => Promise<void>) => (steps = steps.then(() => (isEnded() ? undefined : step())))

  function choose(questionId: Id, answer: number | null) {
    if (isLocked(state.get())) return
    unsent.delete(String(questionId))
    unsent.set(String(questionId), answer ? { questionId, answer } : { questionId })
    change({
      rows: state.get().rows.map((row) => (sameId(row.id, questionId) ? { ...row, answer, visited: true } : row)),
    })
  }

  function jump(to: number) {
    const { rows, index } = state.get()
    if (!rows[to]) return
    const left = rows.map((row, at) => (at === index && !row.visited ? { ...row, visited: true } : row))
    change({ rows: left, index: to, wentBack: to < index })
  }

  async function send(answer: Answer) {
    const delivery = await post(answer)
    if (delivery.is === 'done') newestValue = delivery.value ?? newestValue
    else if (!isLeft) tell(delivery.message)
    return delivery
  }

  /** Posts each unsent answer once. Those that the school refuses stay unsent, but don't hold up the others. */
  async function deliver() {
    const deliveries: Delivery[] = []
    for (const key of [...unsent.keys()]) {
      const answer = unsent.get(key)!
      const delivery = await send(answer)
      deliveries.push(delivery)
      if (delivery.is === 'done' && unsent.get(key) === answer) unsent.delete(key)
      if (delivery.is === 'broken' || isLeft) break
    }
    return deliveries
  }

  function move(by: 1 | -1) {
    // The target is fixed at the press, so a second press during a slow post skips no question.
    const from = state.get().index
    const to = from + by
    if (!unsent.size) return Promise.resolve(jump(to))
    return enqueue(async () => {
      await deliver()
      // A student who has moved elsewhere during the post is not pulled away from that question.
      if (state.get().index === from) jump(to)
    })
  }

  /** Gives the value to save the result with, once the school has judged every answer. */
  async function settle(known: Answer[]): Promise<{ value?: Id; refusal?: string }> {
    const deliveries = await deliver()
    if (isLeft || deliveries.at(-1)?.is === 'broken') return {}
    refused = [...unsent.values()]
    // Until the time is up, the student may still change an answer whose refusal is news.
    if (!state.get().isTimeUp && refused.some((answer) => !known.includes(answer))) return {}

    if (!deliveries.length || (refused.length && newestValue === undefined)) deliveries.push(await send({}))
    const last = deliveries.at(-1)!
    if (isLeft || last.is === 'broken') return {}
    const refusal = deliveries.find((delivery) => delivery.is === 'refused')?.message
    const value = last.is === 'done' && refusal === undefined ? last.value : newestValue
    if (value === undefined) tell(refusal)
    return { value, refusal }
  }

  function finish() {
    // A press that waits for a running step was made before its refusals were told.
    const known = refused
    return enqueue(async () => {
      change({ phase: 'finishing' })
      const { value, refusal } = await settle(known)
      const saved = value === undefined ? undefined : await save(value)
      change({ phase: saved?.is === 'done' ? 'saved' : 'open' })
      if (isLeft || !saved) return
      if (saved.is === 'done') onSaved(refusal)
      else tell(saved.message)
    })
  }

  return {
    state,
    choose,
    jump,
    previous: () => move(-1),
    next: () => move(1),
    finish,
    timeUp() {
      change({ isTimeUp: true })
      return finish()
    },
    /** Returns the function that ends the run, after which nothing more is sent. */
    open() {
      isLeft = false
      return () => void (isLeft = true)
    },
  }
}
