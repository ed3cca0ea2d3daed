import type { Samples } from '../sample'

export const attendance: Samples = {}
