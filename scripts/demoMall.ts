import { gzipSync } from 'node:zlib'
import { createServer, type Connect, type InlineConfig, type Plugin, type ViteDevServer } from 'vite'
import type { WireCall } from '../src/utils/server/transport'
import { playable } from './media/playable.ts'

type MallModule = typeof import('../mall')
type Mall = InstanceType<MallModule['Mall']>

async function readBody(request: Connect.IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

async function readCall(request: Connect.IncomingMessage): Promise<WireCall> {
  const headers = Object.fromEntries(
    Object.entries(request.headers).map(([name, value]) => [name, String(value)]),
  )
  const call = { method: request.method ?? 'GET', url: request.originalUrl ?? '/', headers }
  const body = await readBody(request)
  const type = headers['content-type'] ?? ''
  if (!type.startsWith('multipart/')) return { ...call, body: body.toString() }
  const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData()
  const parts = [...form.entries()]
  const isFile = (part: (typeof parts)[number]): part is [string, File] => typeof part[1] !== 'string'
  const [field, file] = parts.find(isFile) ?? ['file', new File([], '')]
  const fields = Object.fromEntries(parts.filter(([, value]) => typeof value === 'string')) as Record<
    string,
    string
  >
  return { ...call, upload: { field, file, name: file.name, fields } }
}

const isForMall = (path: string) => path.startsWith('/api/') || path.startsWith('/static/')

/** From where to where a player wants a film: it skips by asking for what comes there. */
function wantedPart(range: string | undefined, length: number) {
  const [, first = '', last = ''] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? []
  if (!first && !last) return undefined
  const from = first ? Number(first) : Math.max(0, length - Number(last))
  const to = Math.min(length - 1, first && last ? Number(last) : Infinity)
  return from <= to ? { from, to } : undefined
}

/** Answers `/api/` and `/static/` from the demo mall, whose code runs as the app's own modules do. */
function answerFromMall(openVite: () => Promise<ViteDevServer>): Connect.NextHandleFunction {
  let module: MallModule | undefined
  const malls = new Map<string, Mall>()

  /** A browser with a cookie `mall` has a mall of its own: journeys that run side by side don't share a stock. */
  async function mallOf(cookies = '') {
    const current = (await (await openVite()).ssrLoadModule('/mall/index.ts')) as MallModule
    // Changed code opens new malls.
    if (current !== module) malls.clear()
    module = current
    const name = /\bmall=(\w+)/.exec(cookies)?.[1] ?? ''
    const mall = malls.get(name) ?? new current.Mall(() => Date.now())
    malls.set(name, mall)
    return { ...current, mall }
  }

  async function answer(path: string, request: Connect.IncomingMessage) {
    const { mall, uploads, drawPicture, servicePage } = await mallOf(request.headers.cookie)
    const upload = mall.of(uploads).find(path)
    if (upload) return { type: upload.type, body: Buffer.from(await upload.arrayBuffer()) }
    const known = servicePage(path) ?? playable(path)
    if (known) return known
    if (path.startsWith('/static/'))
      return {
        type: 'image/svg+xml',
        body: drawPicture(decodeURIComponent(path), `http://${request.headers.host}`),
      }
    return { type: 'application/json', body: await mall.handle(await readCall(request)) }
  }

  return (request, response, next) => {
    const path = (request.url ?? '').split('?')[0] ?? ''
    if (!isForMall(path)) return next()
    answer(path, request)
      .then(({ type, body }) => {
        response.setHeader('content-type', type)
        const part = Buffer.isBuffer(body) && wantedPart(request.headers.range, body.length)
        if (part) {
          response.statusCode = 206
          response.setHeader('content-range', `bytes ${part.from}-${part.to}/${body.length}`)
          return response.end(body.subarray(part.from, part.to + 1))
        }
        const isCompressed = /\bgzip\b/.test(request.headers['accept-encoding'] ?? '')
        if (isCompressed) response.setHeader('content-encoding', 'gzip')
        return response.end(isCompressed ? gzipSync(body) : body)
      })
      // Who stops an upload waits for nothing more.
      .catch((error) => request.readableAborted || next(error))
  }
}

/** Runs the app's and the mall's modules without a browser. */
export const mallRunner = {
  appType: 'custom',
  cacheDir: '.cache/mall',
  plugins: [
    {
      name: 'mall-runner',
      // Nobody asks it for pages, so no package is made ready for a browser and no file is watched.
      config(config) {
        config.optimizeDeps = { noDiscovery: true }
        config.server = { middlewareMode: true, ws: false, watch: null }
      },
    },
  ],
} satisfies InlineConfig

export function demoMall(): Plugin {
  return {
    name: 'demo-mall',
    configureServer(server) {
      server.middlewares.use(answerFromMall(async () => server))
    },
    configurePreviewServer(server) {
      // The mall's code isn't in the build: a second server without an address runs it.
      let running: Promise<ViteDevServer> | undefined
      const open = () => (running ??= createServer(mallRunner))
      server.middlewares.use(answerFromMall(open))
      server.httpServer.on('close', () => void running?.then((vite) => vite.close()))
    },
  }
}
