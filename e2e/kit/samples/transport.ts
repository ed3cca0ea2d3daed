import type { Samples } from '../sample'

export const transport: Samples = {}
