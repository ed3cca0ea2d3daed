/** A condition may leave an entry out of a list, as in `can('wallet') && entry`. */
export type Maybe<Entry> = Entry | false | null | undefined | '' | 0

export const present = <Entry>(entries: Maybe<Entry>[] = []) => entries.filter(Boolean) as Entry[]
