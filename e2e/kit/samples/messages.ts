import type { Samples } from '../sample'

export const messages: Samples = {}
