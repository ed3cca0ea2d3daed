/**
 * Holds fixed English texts and a file name for inquiries.
 */
export const NOT_ENABLED = 'Your Message service currently not Enabled'
export const NOT_SENT = { text: 'Message not send! Please, try again!' }
export const FOLLOWUPS_PDF = 'Inquiry-Followups.pdf'
