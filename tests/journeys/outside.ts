import { readFile } from 'node:fs/promises'
import { createServer, type IncomingMessage, type RequestListener, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'

/** Listens on a port of its own and tells its address. */
export async function listen(answer: RequestListener) {
  const server = createServer(answer)
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  return { server, address: `http://127.0.0.1:${(server.address() as AddressInfo).port}` }
}

export const close = (...servers: Server[]) => servers.forEach((server) => server.close())

async function bodyOf(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return chunks.length ? new Uint8Array(Buffer.concat(chunks)) : undefined
}

/** A mall's server at an address of its own, which lets web pages of another one ask it; the demo mall does its work. */
export function mallServer(demo: () => string): RequestListener {
  return async (request, response) => {
    const { method = 'GET', url = '', headers } = request
    if (headers.origin) response.setHeader('access-control-allow-origin', headers.origin)
    response.setHeader('vary', 'origin')
    response.setHeader(
      'access-control-allow-headers',
      headers['access-control-request-headers'] ?? 'content-type',
    )
    response.setHeader('access-control-allow-methods', 'GET,POST,PUT,DELETE')
    if (method === 'OPTIONS') return response.writeHead(204).end()
    const own = Object.entries(headers).filter(([name]) => /^x-|^content-type$/.test(name))
    const reply = await fetch(new URL(url, demo()), {
      method,
      headers: { ...(Object.fromEntries(own) as Record<string, string>), cookie: 'mall=outside' },
      body: await bodyOf(request),
    })
    const type = reply.headers.get('content-type') ?? ''
    response.writeHead(reply.status, { 'content-type': type })
    if (!type.includes('json')) return response.end(Buffer.from(await reply.arrayBuffer()))
    // A mall names its files in full.
    response.end((await reply.text()).replaceAll(/(["(])\/static\//g, `$1http://${headers.host}/static/`))
  }
}

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
}

/** The names of the next release, whose files are called otherwise. */
const nextNames = (text: string) => text.replaceAll(/(-[\w-]{8})(\.(?:js|css)\b)/g, '$1.next$2')

/** The README's own; a mall has no certificate here. */
async function readPolicy() {
  const [, policy] = /content-security-policy "(.*)"/.exec(await readFile('README.md', 'utf8')) ?? []
  if (!policy) throw new Error('README.md has no content security policy')
  return policy.replace('https:', 'http:')
}

/**
 * A plain web server with the app's files: each release has its own, and unknown paths are the first page. A browser with
 * the cookie `release` sees the next one.
 */
export async function webServer(folder: string): Promise<RequestListener> {
  const policy = await readPolicy()
  return async ({ url = '/', headers }, response) => {
    const isNext = Boolean(headers.cookie?.includes('release=next'))
    const path = url.split('?')[0] ?? '/'
    const isAsset = path.startsWith('/assets/')
    if (isAsset && path.includes('.next.') !== isNext) return response.writeHead(404).end()
    const file = isAsset || path === '/favicon.svg' ? path.replace('.next.', '.') : '/index.html'
    const content = await readFile(join(folder, file)).catch(() => undefined)
    if (!content) return response.writeHead(404).end()
    response.writeHead(200, {
      'content-type': types[extname(file)] ?? 'application/octet-stream',
      'cache-control': isAsset ? 'max-age=31536000' : 'no-cache',
      'content-security-policy': policy,
    })
    const isText = /\.(html|js|css)$/.test(file)
    response.end(isNext && isText ? nextNames(content.toString()) : content)
  }
}
