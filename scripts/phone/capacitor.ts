import { spawnSync } from 'node:child_process'
import { statSync } from 'node:fs'
import { delimiter, join, resolve } from 'node:path'
import type { Platform, PhoneSettings } from './settings.ts'

/** Capacitor's command line has packages of its own, which only those get who make a phone project. */
const home = resolve(import.meta.dirname, 'capacitor')

function run(program: string, args: string[], options: { cwd: string; env?: NodeJS.ProcessEnv }) {
  const { status, stdout, stderr } = spawnSync(program, args, {
    ...options,
    encoding: 'utf8',
    shell: process.platform === 'win32',
  })
  return { isDone: status === 0, words: `${stdout}${stderr}`.trim() }
}

const writtenAt = (file: string) => statSync(join(home, file), { throwIfNoEntry: false })?.mtimeMs ?? 0

function install() {
  if (writtenAt('package-lock.json') < writtenAt('node_modules/.package-lock.json')) return
  console.log("Installing Capacitor's command line …")
  const { isDone, words } = run('npm', ['ci'], { cwd: home })
  if (!isDone) throw new Error(`It could not be installed; is there a network?\n${words}`)
}

/** `add` makes the project of a platform in `root`; `sync` brings the app and its plugins in it up to date. */
export function capacitor(
  action: 'add' | 'sync',
  platform: Platform,
  root: string,
  { id, name }: PhoneSettings,
) {
  install()
  const { isDone, words } = run('cap', [action, platform], {
    cwd: root,
    env: {
      ...process.env,
      // Its own Node.js stands there beside it.
      PATH: [join(home, 'node_modules/.bin'), process.env.PATH].join(delimiter),
      APP_ID: id,
      APP_NAME: name,
    },
  })
  if (!isDone)
    throw new Error(`Capacitor's command line failed to ${action} the ${platform} project:\n${words}`)
}
