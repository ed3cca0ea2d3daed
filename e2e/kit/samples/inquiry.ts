import type { Samples } from '../sample'

export const inquiry: Samples = {}
