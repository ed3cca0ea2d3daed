import type { ExamAnswer, McqExamQuestion } from '@/api/endpoints/onlineExams'
import { createStore } from '@/base/createStore'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'

/** A refused request was judged by the school, whereas a broken one may never have reached it. */
export type Delivery = { is: 'done'; value?: Id } | { is: 'refused' | 'broken'; message: string }

export type Answer = Omit<ExamAnswer, 'id'>

type Outside = {
  post(answer: Answer): Promise<Delivery>
  save(value: Id): Promise<Delivery>
  /** This reports a failure, for which the school may have given no message. */
  tell(message?: string): void
  /** This is called once the result is saved. `refusal` is set when the school refused an answer after the end. */
  onSaved(refusal?: string): void
}

type RunState = {
  rows: McqExamQuestion[]
  index: number
  wentBack: boolean
  isTimeUp: boolean
  phase: 'open' | 'saving' | 'saved'
}

/** A choice made while the result is being saved could no longer count. */
export const isLocked = ({ isTimeUp, phase }: RunState) => isTimeUp || phase !== 'open'

/** Runs an exam. Each answer is kept until the school has it, and the result is saved only after all of them. */
export function examRun(rows: McqExamQuestion[], { post, save, tell, onSaved }: Outside) {
  const state = createStore<RunState>({ rows, index: 0, wentBack: false, isTimeUp: false, phase: 'open' })
  /** These answers haven't reached the school yet. They are keyed by question, oldest first. */
  const unsent = new Map<string, Answer>()
  let newestValue: Id | undefined
  let lateRefusal: string | undefined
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
    const { isTimeUp } = state.get()
    const delivery = await post(answer)
    if (delivery.is === 'done') newestValue = delivery.value ?? newestValue
    else if (!isLeft) tell(delivery.message)
    const isGivenUp = delivery.is === 'refused' && isTimeUp
    if (isGivenUp) lateRefusal = delivery.message
    return { isSettled: delivery.is === 'done' || isGivenUp, delivery }
  }

  /** Posts each unsent answer once, and gives the value of the last post. */
  async function deliver() {
    let value: Id | undefined
    let isSettled = true
    for (const key of [...unsent.keys()]) {
      const answer = unsent.get(key)!
      const sent = await send(answer)
      if (sent.isSettled && unsent.get(key) === answer) unsent.delete(key)
      if (sent.delivery.is === 'broken' || isLeft) return { isSettled: false }
      isSettled &&= sent.isSettled
      value = sent.delivery.is === 'done' ? sent.delivery.value : undefined
    }
    return { isSettled, value }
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

  async function finish() {
    let value: Id | undefined
    let needsPost = true
    // The student may still choose while a post is on its way, so this goes on until nothing is unsent.
    while (unsent.size || (needsPost && (lateRefusal === undefined || newestValue === undefined))) {
      if (unsent.size) {
        const delivered = await deliver()
        if (!delivered.isSettled) return
        value = delivered.value
        needsPost = lateRefusal !== undefined
      } else {
        const { isSettled, delivery } = await send({})
        if (!isSettled || isLeft) return
        value = delivery.is === 'done' ? delivery.value : undefined
        needsPost = false
      }
    }
    if (lateRefusal !== undefined) value = newestValue
    if (value === undefined) return tell(lateRefusal)

    change({ phase: 'saving' })
    const saved = await save(value)
    change({ phase: saved.is === 'done' ? 'saved' : 'open' })
    if (isLeft) return
    if (saved.is === 'done') onSaved(lateRefusal)
    else tell(saved.message)
  }

  return {
    state,
    choose,
    jump,
    previous: () => move(-1),
    next: () => move(1),
    finish: () => enqueue(finish),
    timeUp() {
      change({ isTimeUp: true })
      return enqueue(finish)
    },
    /** Returns the function that ends the run, after which nothing more is sent. */
    open() {
      isLeft = false
      return () => void (isLeft = true)
    },
  }
}
