import { spawnSync } from 'node:child_process'
import { rmSync } from 'node:fs'
import { preview } from 'vite'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  export interface ProvidedContext {
    /** The address, or what kept the app from being built. */
    server: string
  }
}

/** Builds the app as malls get it and serves it with the demo mall for as long as the journeys run. */
export default async function serve({ provide }: TestProject) {
  const outDir = `.cache/journeys-${process.pid}`
  // Others may build at the same time: this one has a folder of its own.
  const options = ['--mode', 'demo', '--outDir', outDir, '--logLevel', 'warn', '--bypass-lock']
  const { status, stdout, stderr } = spawnSync('npx', ['vite', 'build', ...options], {
    encoding: 'utf8',
    // The test runner's own mode would give a build for tests.
    env: { ...process.env, NODE_ENV: 'production', VITEST: undefined },
  })
  // Other tests run all the same.
  if (status !== 0) return provide('server', `The app doesn't build:\n${stdout}${stderr}`)
  const server = await preview({ build: { outDir }, preview: { port: 0 } })
  provide('server', server.resolvedUrls?.local[0] ?? '')
  return async () => {
    await server.close()
    rmSync(outDir, { recursive: true })
  }
}
