// A browser has nowhere to hide a key from the page, so the text isn't encrypted.
export const seal = async (text: string) => text
export const open = async (kept: string) => kept
