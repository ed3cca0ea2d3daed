import type { Samples } from '../sample'

export const staff: Samples = {}
