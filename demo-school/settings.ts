import { branches } from './people'
import { NOT_FOUND, type Routes, type School } from './routes'

const makeSettings = () => branches.map((): Record<string, unknown> => ({}))

/** An area adds its own settings when it starts, each with a value for the three branches in their order. */
export function addSettings(school: School, settings: Record<string, [unknown, unknown, unknown]>) {
  school.book(makeSettings).forEach((branch, at) => {
    for (const [name, values] of Object.entries(settings)) branch[name] = values[at]
  })
}

export const settings = (school: School): Routes => ({
  'GET v1/api/get-branch-notification/:branch': ({ params }) => {
    const data = school.book(makeSettings)[Number(params.branch) - 1]
    return data ? { status: true, data } : NOT_FOUND
  },
})
