import type { Samples } from '../sample'

export const notices: Samples = {}
