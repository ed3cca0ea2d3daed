/*
 * Holds the rules of a chat apart from its drawing. `toMessages` turns the server's rows into the
 * `Message` shape, and `toSent` builds the same shape for a message just sent, so both can be
 * drawn alike. Other functions decide which actions a message offers, tell what kind a file is and
 * shorten names. They keep no state, though `toSent` reads the clock.
 */
import type { ChatMessage } from '@/api/endpoints/messages'
import type { FilePart } from '@/api/form'
import { DATE_FORMAT, wire } from '@/base/dates'
import { extensionOf, getFileTypeFromExtension } from '@/base/files'
import { megabytes, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { present } from '@/base/present'
import { dayLabel, timeOf } from '../moments'

export type ChatKind = 'student' | 'faculty'
export const SENDER_TYPE = { student: 3, faculty: 2, admin: 1 } as const

/** A quote shows only these parts of a message. */
export type Quote = { name: string; text: string; document: string; documentName: string }
export type ChatReplyTarget = Quote & { id: Id; senderId: Id }
/**
 * `day` is set just on the message that carries a day's header, and `quote` just on a reply.
 */
export type Message = ChatReplyTarget & { at: string; isOwn: boolean; isSeen: boolean; quote?: Quote; day?: string }
export type ChatAttachment = FilePart & { size?: number }

/**
 * Without a dot there is no extension to look up, so a file named "png" isn't taken for a picture.
 * Trimming lets "plan.pdf " still count as a PDF.
 */
export const fileKind = (name: string) =>
  name.includes('.') ? getFileTypeFromExtension(extensionOf(name).trim()) : 'unknown'

/**
 * "x/plan.pdf?v=2.png" is cut to "x/plan.pdf" first. `split` gives at least one piece, so the
 * assertion holds.
 */
export const chatFileKind = (address: string) => fileKind(address.split(/[#?]/)[0]!)

export const isTooLarge = (bytes?: number) => megabytes(bytes) > 5

type Sides = { ownId?: Id; receiverId: Id; receiverName: string }

/** The newest message comes first, and the oldest of each day carries that day's header. */
export function toMessages(lists: ChatMessage[][], { ownId, receiverId, receiverName }: Sides): Message[] {
  // The lists are joined before sorting, so a day that is spread over two of them still gets one
  // header.
  const rows = lists
    .flat()
    .map((row) => ({ row, time: timeOf(row.created_at), day: wire(row.created_at) }))
    .sort((one, other) => other.time - one.time)
  // The next row is the older one, so a message whose day differs from the next row's is the
  // oldest of its day. The last row has no next one and gets a header too. For the days 5, 5, 4
  // the second and third rows carry one.
  return rows.map(({ row, day }, index) => {
    // Ids may be numbers in rows and texts in route parameters, so `sameId` is used in place of
    // `===`.
    const isOwn = sameId(row.sender_id, ownId)
    return {
      id: row.id,
      senderId: row.sender_id,
      name: isOwn ? 'You' : receiverName,
      text: row.message ?? '',
      document: row.message_document ?? '',
      documentName: row.document_name ?? '',
      at: row.created_at,
      isOwn,
      isSeen: row.status === 'seen',
      day: day === rows[index + 1]?.day ? undefined : dayLabel(day, DATE_FORMAT.MMM_DD_YYYY),
      quote: row.reply_id
        ? {
            name: sameId(row.reply?.sender_id, receiverId) ? receiverName : 'You',
            text: row.reply_message ?? '',
            document: row.reply?.message_document ?? '',
            documentName: row.reply?.document_name ?? '',
          }
        : undefined,
    }
  })
}

/** Makes the message that was just sent. Its id isn't known yet, so it can only be copied. */
export const toSent = (text: string, senderId: Id, file?: ChatAttachment, quote?: Quote): Message => ({
  id: `sent ${Date.now()}`,
  senderId,
  name: 'You',
  text,
  document: file?.uri ?? '',
  documentName: file?.name ?? '',
  at: wire(new Date(), DATE_FORMAT.YYYY_MM_DD_HH_MM_SS),
  isOwn: true,
  isSeen: false,
  quote,
})

export function messageActions(
  { text, senderId }: Pick<Message, 'text' | 'senderId'>,
  receiverId: Id,
  isReadOnly: boolean,
) {
  // The comparison is with the receiver and not with the user's own id: whatever the receiver
  // didn't send may be deleted, unless the chat is read-only.
  const mayDelete = !isReadOnly && !sameId(senderId, receiverId)
  return present([
    !!text && { value: 'copy', label: 'copy_message' },
    mayDelete && { value: 'me', label: 'Delete For Me' },
    mayDelete && { value: 'everyone', label: 'Delete For Everyone' },
  ])
}

/**
 * The ending comes on top of `length`: cutting "abcdef" to 4 with ".." gives "abcd..". A text of
 * exactly `length` characters stays whole, and null or undefined gives an empty text.
 */
export const cut = (text: string | null | undefined, length: number, end = '') =>
  text && text.length > length ? text.slice(0, length) + end : (text ?? '')
