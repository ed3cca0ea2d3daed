import type { Samples } from '../sample'

export const calendar: Samples = {}
