import type { Samples } from '../sample'

export const results: Samples = {}
