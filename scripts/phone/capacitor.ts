import { execFile } from 'node:child_process'
import { statSync } from 'node:fs'
import { delimiter, join, resolve } from 'node:path'
import { promisify } from 'node:util'
import type { Platform, PhoneSettings } from './settings.ts'

/** Capacitor's command line has packages of its own, which only those get who make a phone project. */
const home = resolve(import.meta.dirname, 'capacitor')

interface RunOptions {
  cwd: string
  env?: NodeJS.ProcessEnv
  /** What is said before the program's own words when it fails. */
  failure: string
}

async function run(program: string, args: string[], { failure, ...options }: RunOptions) {
  try {
    await promisify(execFile)(program, args, { ...options, shell: process.platform === 'win32' })
  } catch (error) {
    const { stdout = '', stderr = '' } = error as { stdout?: string; stderr?: string }
    throw new Error(`${failure}\n${stdout}${stderr}`, { cause: error })
  }
}

const writtenAt = (file: string) => statSync(join(home, file), { throwIfNoEntry: false })?.mtimeMs ?? 0

async function install() {
  const isCurrent = writtenAt('package-lock.json') < writtenAt('node_modules/.package-lock.json')
  // An install that was broken off may have left its lock alone.
  if (isCurrent && writtenAt('node_modules/.bin/cap')) return
  console.log("Installing Capacitor's command line …")
  await run('npm', ['ci', '--loglevel=error'], {
    cwd: home,
    failure: 'It could not be installed; is there a network?',
  })
}

/** `add` makes the project of a platform in `root`; `sync` brings the app and its plugins in it up to date. */
export async function capacitor(
  action: 'add' | 'sync',
  platform: Platform,
  root: string,
  { id, name }: PhoneSettings,
) {
  await install()
  // Its own Node.js stands beside it.
  const PATH = [join(home, 'node_modules/.bin'), process.env.PATH].join(delimiter)
  await run('cap', [action, platform], {
    cwd: root,
    env: { ...process.env, PATH, APP_ID: id, APP_NAME: name },
    failure: `Capacitor's command line failed to ${action} the ${platform} project:`,
  })
}
