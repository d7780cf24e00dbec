import { spawn } from 'node:child_process'

/** Builds the app into a folder; the output where that fails. */
export function build(outDir: string, settings: Record<string, string>, ...options: string[]) {
  // Others may build at the same time: this one has a folder of its own.
  const usual = ['--outDir', outDir, '--logLevel', 'warn', '--bypass-lock']
  const child = spawn('npx', ['vite', 'build', ...usual, ...options], {
    // The test runner's own mode would give a build for tests.
    env: { ...process.env, ...settings, NODE_ENV: 'production', VITEST: undefined },
    shell: process.platform === 'win32',
  })
  let output = ''
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text))
  return new Promise<string | undefined>((resolve) =>
    child.on('close', (status) => resolve(status === 0 ? undefined : `The app doesn't build:\n${output}`)),
  )
}
