/** A browser hands each file to the user, and keeps none. */
export const deleteMadeFiles = () => {}
