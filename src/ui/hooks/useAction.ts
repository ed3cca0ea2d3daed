import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react'
import { isDenied, type Call } from '@/api/call'
import { textOf, type ApiError } from '@/api/errors'
import type { ServerReply } from '@/api/replies'
import type { Maybe } from '@/base/present'
import { say, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { openQuestions } from '../dialogs/answer'
import { confirm } from '../dialogs/questions'

/** A question that is only a message gets the buttons "Yes" and "No". */
export type Question = Words | { message: Words; yes?: Words; no?: Words }

/** `status` is the HTTP status of a failed request. `reply` is the reply's body, whatever its status was. */
export type Refusal<Reply> = { status?: number | null; reply?: Partial<Reply> }

export type ActionRules<Arg, Reply> = {
  /** This question is asked first, and nothing is sent unless the user agrees. */
  confirm?: Question | ((arg: Arg) => Maybe<Question>)
  /** This success toast replaces the reply's message. With false there is no toast. */
  ok?: Words | false
  /** This error toast replaces the reply's message, unless it is a function that returns no words. False shows none. */
  refused?: Words | false | ((refusal: Refusal<Reply>) => Maybe<Words>)
  /** With false, a missing right is reported like any other refusal. */
  denied?: boolean
  /** This replaces the default test for success, which is a true `status`. */
  accept?: (reply: Reply) => boolean
  /** This runs after every success, even when the user has left the screen. The action runs until it has ended. */
  onDone?: (reply: Reply, arg: Arg) => unknown
  /** When this is set, a success goes back, at once or when the covered screen would come to the front again. */
  back?: boolean
}

/** While `work` is running, another call does nothing. */
export function useOneAtATime<Args extends unknown[], Result>(work: (...args: Args) => PromiseLike<Result>) {
  const [isRunning, setRunning] = useState(false)
  const running = useRef(false)
  const latest = useRef(work)
  useLayoutEffect(() => {
    latest.current = work
  })

  const run = useCallback(async (...args: Args) => {
    if (running.current) return undefined
    running.current = true
    setRunning(true)
    try {
      return await latest.current(...args)
    } finally {
      running.current = false
      setRunning(false)
    }
  }, [])
  // A button doesn't spin during a question, because that would suggest that the request has been sent.
  const isBusy = useSyncExternalStore(openQuestions.watch, () => isRunning && !openQuestions.get())
  return [run, isBusy] as const
}

/** Sends a write request once, however often it is pressed. `run` resolves to whether it succeeded. */
export function useAction<Arg, Reply>([ask]: Call<Arg, Reply>, rules: NoInfer<ActionRules<Arg, Reply>> = {}) {
  const { ok, refused, denied = true, onDone, back } = rules
  const { accept = (reply: Reply) => !!(reply as ServerReply | undefined)?.status } = rules
  // A dialog stands outside of the navigators, where `useNavigation` would throw.
  const screen = useContext(NavigationContext)
  const goBack = useCallback(() => void (screen?.canGoBack() && screen.goBack()), [screen])
  const [isLeftOver, setLeftOver] = useState(false)
  useEffect(() => (isLeftOver ? screen?.addListener('focus', goBack) : undefined), [isLeftOver, screen, goBack])

  return useOneAtATime(async (arg: Arg): Promise<boolean> => {
    const question = typeof rules.confirm === 'function' ? rules.confirm(arg) : rules.confirm
    if (question && !(await isConfirmed(question))) return false

    const outcome = await ask(arg)
    const { data, error } = outcome as { data: Reply; error?: ApiError }
    // `apiBaseQuery` gives this error when another person has signed in meanwhile.
    if (error?.status === null && !error.message) return false
    const message = textOf((error ?? (data as ServerReply | undefined))?.message)

    if (error || isDenied(outcome) || !accept(data)) {
      const refusal = { status: error?.status, reply: (error ? (error.data ?? undefined) : data) as Partial<Reply> }
      const words = typeof refused === 'function' ? refused(refusal) || undefined : refused
      tell(
        denied && isDenied(outcome) ? 'you_dont_have_permission' : words,
        message || say('something_went_wrong'),
        'E',
      )
      return false
    }

    const following = onDone?.(data, arg)
    if (back && screen?.isFocused()) goBack()
    else if (back) setLeftOver(true)
    // An error of what follows, such as a receipt that can't be printed, is told after the success.
    tell(ok, message, 'S')
    await following
    return true
  })
}

function isConfirmed(question: Question) {
  const { message, yes, no } =
    typeof question === 'object' && 'message' in question
      ? question
      : ({ message: question } as Exclude<Question, Words>)
  return confirm({ message: message, yes: yes && yes, no: no && no })
}

function tell(words: Words | false | undefined, message: string, type: 'E' | 'S') {
  const text = words === undefined ? message : words && say(words)
  if (text) showToaster(text, type)
}
