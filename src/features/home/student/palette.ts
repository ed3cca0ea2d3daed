/**
 * Holds the background and accent pairs of the cards and deals them out by kind and position.
 */
export type CardColors = { background: string; accent: string }

export const ORANGE = { background: '#FCE5CD', accent: '#C1690B' }
export const GREEN = { background: '#D9EAD3', accent: '#406732' }
export const RED = { background: '#FFE4E4', accent: '#EE4E5C' }
const BLUE = { background: '#E2ECFF', accent: '#01329C' }
const CYAN = { background: '#CBEAF2', accent: '#24798F' }

const ORDERS = {
  exam: [ORANGE, BLUE, CYAN, GREEN],
  event: [CYAN, GREEN, ORANGE, BLUE],
  homework: [ORANGE, BLUE, CYAN, GREEN],
  assignment: [CYAN, GREEN, ORANGE, BLUE],
  classwork: [BLUE, CYAN, GREEN, ORANGE],
  'School Notice': [CYAN, GREEN, ORANGE, BLUE],
  'Class Notice': [GREEN, BLUE, CYAN, ORANGE],
  lecture: [GREEN, ORANGE, RED, CYAN, BLUE],
}

/**
 * The remainder starts the list over: homework at position 5 gives 5 % 4 = 1, so BLUE. Each list
 * needs at least one colour for the ! to hold.
 */
export const cardColors = (kind: keyof typeof ORDERS, position: number): CardColors =>
  ORDERS[kind][position % ORDERS[kind].length]!
