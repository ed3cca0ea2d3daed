import type { Samples } from '../sample'

export const onlineExams: Samples = {}
