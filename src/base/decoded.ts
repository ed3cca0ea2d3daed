import { decodeHTML } from 'entities/decode'

/** The server escapes some texts ("D&#039;Souza"). This isn't in `format`, because the table of entities is large. */
export const decoded = (text: string | null | undefined) => decodeHTML(text ?? '')
