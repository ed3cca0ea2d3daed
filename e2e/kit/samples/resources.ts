import type { Samples } from '../sample'

export const resources: Samples = {
  lessonPlanning: { as: 'admin@demo.school' },
}
