import cors from '@fastify/cors'
import formBody from '@fastify/formbody'
import multipart from '@fastify/multipart'
import Fastify from 'fastify'
import { makeSchool } from './school'

const HUNDRED_MB = 100 * 1024 * 1024

/** Serves the demo school on this machine only, under any name before ".localhost". */
export async function serveSchool(port: number) {
  const server = Fastify({ bodyLimit: HUNDRED_MB })
  let school = makeSchool()

  await server.register(cors, { origin: true })
  await server.register(formBody)
  await server.register(multipart, { attachFieldsToBody: 'keyValues', limits: { fileSize: HUNDRED_MB } })

  server.get('/demo/requests', () => school.requests)
  server.post('/demo/next', (request) => {
    school.next(request.body as Parameters<typeof school.next>[0])
    return {}
  })
  server.post('/demo/reset', () => {
    school = makeSchool()
    return {}
  })
  server.route({
    method: ['GET', 'POST', 'PUT', 'DELETE'],
    url: '/*',
    handler: async (request, reply) => {
      const { status, body } = await school.answer({
        method: request.method,
        path: request.url.split('?')[0]!.slice(1),
        query: request.query as Record<string, unknown>,
        headers: request.headers as Record<string, string>,
        body: request.body,
      })
      if (typeof body === 'string') reply.type('text/html')
      return reply.status(status).send(body)
    },
  })
  await server.listen({ port, host: '127.0.0.1' })
  return server
}
