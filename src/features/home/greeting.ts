/** Gives the translation key of the greeting for an hour of the day. */
export const prepareMessage = (hour: number) =>
  hour < 12 ? 'good_morning' : hour === 12 ? 'good_noon' : hour < 18 ? 'good_afternoon' : 'good_evening'
