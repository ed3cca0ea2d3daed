import type { ServerReply } from '@/api/replies'

/** The calls of online exams may succeed without a `status`, so only a false one is a refusal. */
export const isNotRefused = (reply: ServerReply | undefined) => reply?.status !== false
