import cors from '@fastify/cors'
import formBody from '@fastify/formbody'
import multipart from '@fastify/multipart'
import Fastify, { type FastifyRequest } from 'fastify'
import { Served } from './routes'
import { makeSchool, type DemoSchool } from './school'

const HUNDRED_MB = 100 * 1024 * 1024

/** All names lead to one school, but a name that begins with "own-" has one to itself. */
function nameOf({ hostname }: FastifyRequest) {
  const [slug = ''] = hostname.split('.')
  return slug.startsWith('own-') ? slug : 'demo'
}

/** Serves the demo school on this machine only, under any name before ".localhost". */
export async function serveSchool(port: number) {
  const server = Fastify({ bodyLimit: HUNDRED_MB })
  const schools = new Map<string, DemoSchool>()
  function schoolOf(request: FastifyRequest) {
    if (!schools.has(nameOf(request))) schools.set(nameOf(request), makeSchool())
    return schools.get(nameOf(request))!
  }

  await server.register(cors, { origin: true })
  await server.register(formBody)
  await server.register(multipart, { attachFieldsToBody: 'keyValues', limits: { fileSize: HUNDRED_MB } })

  server.get('/demo/requests', (request) => schoolOf(request).requests)
  server.post('/demo/next', (request) => {
    schoolOf(request).next(request.body as Parameters<DemoSchool['next']>[0])
    return {}
  })
  server.post('/demo/reset', (request) => {
    schools.set(nameOf(request), makeSchool(request.body as Parameters<typeof makeSchool>[0]))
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
      })
      if (body instanceof Served) return reply.type(body.type).send(body.bytes)
      if (typeof body === 'string') reply.type('text/html')
      return reply.status(status).send(body)
    },
  })
  await server.listen({ port, host: '127.0.0.1' })
  return server
}
