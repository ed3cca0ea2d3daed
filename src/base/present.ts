/** An entry of a list that a condition may have left out: `can('wallet') && entry`. */
export type Maybe<Entry> = Entry | false | null | undefined | '' | 0

export const present = <Entry>(entries: Maybe<Entry>[] = []) => entries.filter(Boolean) as Entry[]
