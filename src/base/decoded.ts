import { decodeHTML } from 'entities/decode'

/** The server escapes some texts ("D&#039;Souza"). This stands apart from `format` because its table is large. */
export const decoded = (text: string | null | undefined) => decodeHTML(text ?? '')
