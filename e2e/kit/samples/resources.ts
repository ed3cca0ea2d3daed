import { hear, type Samples } from '../sample'

export const resources: Samples = {
  lessonPlanning: { as: 'admin@demo.school' },
  lessonPlanningForm: { as: 'admin@demo.school', params: { mode: 'edit', id: 1, batchId: 1, onRefresh: hear } },
}
