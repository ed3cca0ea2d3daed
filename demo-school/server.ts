import cors from '@fastify/cors'
import formBody from '@fastify/formbody'
import multipart from '@fastify/multipart'
import Fastify, { type FastifyRequest } from 'fastify'
import { Upload, type Parts } from './forms'
import { Served } from './routes'
import { makeSchool, ORIGIN, type DemoSchool } from './school'

const HUNDRED_MB = 100 * 1024 * 1024
/** An own school takes 5 MB, and every journey opens one. */
const MOST_SCHOOLS = 50

/** All host names lead to the same school, except that a name beginning with "own-" gets a school to itself. */
function nameOf({ hostname }: FastifyRequest) {
  const [slug = ''] = hostname.split('.')
  return slug.startsWith('own-') ? slug : 'demo'
}

async function partsOf(request: FastifyRequest) {
  const parts: Parts = []
  for await (const part of request.parts()) {
    const value =
      part.type === 'file' ? new Upload(part.filename, part.mimetype, await part.toBuffer()) : String(part.value)
    parts.push([part.fieldname, value])
  }
  return parts
}

/** Serves the demo school on this machine only, under any name before ".localhost". */
export async function serveSchool(port: number) {
  const server = Fastify({ bodyLimit: HUNDRED_MB })
  const schools = new Map<string, DemoSchool>()
  /** The school that was asked last moves to the end, so that the one at the start can go. */
  function keep(name: string, school: DemoSchool) {
    schools.delete(name)
    schools.set(name, school)
    const oldest = [...schools.keys()].find((other) => other.startsWith('own-'))
    if (schools.size > MOST_SCHOOLS) schools.delete(oldest!)
    return school
  }
  const schoolOf = (request: FastifyRequest) => keep(nameOf(request), schools.get(nameOf(request)) ?? makeSchool())

  await server.register(cors, { origin: true, methods: ['GET', 'HEAD', 'POST', 'PUT', 'DELETE'] })
  await server.register(formBody)
  await server.register(multipart, { limits: { fileSize: HUNDRED_MB, fieldSize: HUNDRED_MB, parts: Infinity } })

  // A phone finds this machine at "localhost", and only a browser is sure to find the names before it.
  server.addHook('onSend', async ({ host }, _reply, body) =>
    typeof body === 'string' ? body.replaceAll(ORIGIN, `http://${host}`) : body,
  )

  // An error such as an unknown right is the school's own, and the app can only say that something went wrong.
  server.addHook('onError', async (_request, _reply, error) => console.error(error.message))

  server.get('/demo/requests', (request) => schoolOf(request).requests)
  server.post('/demo/next', (request) => {
    schoolOf(request).next(request.body as Parameters<DemoSchool['next']>[0])
    return {}
  })
  server.post('/demo/reset', (request) => {
    keep(nameOf(request), makeSchool(request.body as object))
    return {}
  })
  server.route({
    method: ['GET', 'POST', 'PUT', 'DELETE'],
    url: '/*',
    handler: async (request, reply) => {
      const { status, body } = await schoolOf(request).answer({
        method: request.method,
        path: request.url.split('?')[0]!.slice(1),
        query: request.query as Record<string, unknown>,
        headers: request.headers as Record<string, string>,
        body: request.body,
        parts: request.isMultipart() ? await partsOf(request) : undefined,
      })
      if (body instanceof Served) return reply.type(body.type).send(body.bytes)
      if (typeof body === 'string') reply.type('text/html')
      return reply.status(status).send(body)
    },
  })
  await server.listen({ port, host: '127.0.0.1' })
  return server
}
