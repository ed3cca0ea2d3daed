/** `mobile` is the number that the code went to, as the school wrote it. */
export type OtpParams = { mobile: string; from?: string }

export const CODE_LENGTH = 6

/** Anyone who knows a user name gets to see this number, so only its last three digits show. */
export const maskNumber = (mobile: string | number = '') => String(mobile).replace(/\d(?=(\D*\d){3})/g, '*')

export const showSeconds = (seconds: number) => `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`
