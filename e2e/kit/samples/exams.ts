import type { Samples } from '../sample'

export const exams: Samples = {}
