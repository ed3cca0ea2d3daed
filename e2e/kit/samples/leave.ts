import type { Samples } from '../sample'

export const leave: Samples = {}
