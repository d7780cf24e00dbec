import { rmSync } from 'node:fs'
import { preview } from 'vite'
import type { TestProject } from 'vitest/node'
import { build } from './builds'
import { close, listen, mallServer, webServer } from './outside'

declare module 'vitest' {
  export interface ProvidedContext {
    /** The address, or what kept the app from being built. */
    server: string
    /** The same for a real mall's build, whose server has another address. */
    outside: string
  }
}

/**
 * Builds the app and serves it for as long as the journeys run: with the demo mall behind the same address, and as owners
 * have it, on a plain web server beside their mall's.
 */
export default async function serve({ provide }: TestProject) {
  const folder = `.cache/journeys-${process.pid}`
  const [demoFolder, outsideFolder] = [`${folder}/demo`, `${folder}/outside`]
  let demo = ''
  const mall = await listen(mallServer(() => demo))
  const [broken, brokenOutside] = await Promise.all([
    build(demoFolder, {}, '--mode', 'demo'),
    build(outsideFolder, {
      api_root: `${mall.address}/api/`,
      STATIC_DOMAIN: `${mall.address}/static/`,
      domain: mall.address,
    }),
  ])
  const web = await listen(await webServer(outsideFolder))
  const server = broken ? undefined : await preview({ build: { outDir: demoFolder }, preview: { port: 0 } })
  demo = server?.resolvedUrls?.local[0] ?? ''
  // Other tests run all the same.
  provide('server', broken ?? demo)
  provide('outside', brokenOutside ?? web.address)
  return async () => {
    close(mall.server, web.server)
    await server?.close()
    rmSync(folder, { recursive: true })
  }
}
