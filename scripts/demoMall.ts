import { createServer as createViteServer } from 'vite'
import type { Connect, Plugin, ViteDevServer } from 'vite'
import type { WireCall } from '../src/utils/transport'

type MallModule = typeof import('../mall')

async function readBody(request: Connect.IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

async function readCall(request: Connect.IncomingMessage): Promise<WireCall> {
  const headers = Object.fromEntries(Object.entries(request.headers).map(([name, value]) => [name, String(value)]))
  const call = { method: request.method ?? 'GET', url: request.originalUrl ?? '/', headers }
  const body = await readBody(request)
  const type = headers['content-type'] ?? ''
  if (!type.startsWith('multipart/')) return { ...call, body: body.toString() }
  const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData()
  const parts = [...form.entries()]
  const [field, file] = parts.find(([, value]) => typeof value !== 'string') ?? ['file', new Blob()]
  const fields = Object.fromEntries(parts.filter(([, value]) => typeof value === 'string')) as Record<string, string>
  return { ...call, upload: { field, file: file as Blob, fields } }
}

/** Answers `/api/` and `/static/` from the demo mall, whose code runs as the app's own modules do. */
function answerFromMall(vite: () => Promise<ViteDevServer>): Connect.NextHandleFunction {
  let opened: Promise<{ module: MallModule; mall: InstanceType<MallModule['Mall']> }> | undefined
  async function open() {
    const module = (await (await vite()).ssrLoadModule('/mall/index.ts')) as MallModule
    return { module, mall: new module.Mall(() => Date.now()) }
  }
  return (request, response, next) => {
    const path = (request.url ?? '').split('?')[0] ?? ''
    if (!path.startsWith('/api/') && !path.startsWith('/static/')) return next()
    opened ??= open()
    opened
      .then(async ({ module, mall }) => {
        const isPicture = path.startsWith('/static/')
        const body = isPicture ? module.drawPicture(decodeURIComponent(path)) : await mall.handle(await readCall(request))
        response.setHeader('content-type', isPicture ? 'image/svg+xml' : 'application/json')
        response.end(body)
      })
      .catch((error: unknown) => {
        opened = undefined
        next(error)
      })
  }
}

export function demoMall(): Plugin {
  return {
    name: 'demo-mall',
    configureServer(server) {
      server.middlewares.use(answerFromMall(async () => server))
    },
    configurePreviewServer(server) {
      let ssr: Promise<ViteDevServer> | undefined
      const open = () => (ssr ??= createViteServer({ server: { middlewareMode: true, ws: false }, appType: 'custom' }))
      server.middlewares.use(answerFromMall(open))
    },
  }
}
