import type { Samples } from '../sample'

export const students: Samples = {}
