import type { Samples } from '../sample'

export const feeReports: Samples = {}
