import type { Samples } from '../sample'

export const fees: Samples = {
  wallet: { as: 'admin@demo.school' },
}
