/**
 * Runs a script of this folder and installs what it needs before: node scripts/run.mjs start
 * Plain JavaScript without packages, since on a fresh machine there are none yet.
 */
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'

const [major = 0, minor = 0] = process.versions.node.split('.').map(Number)
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Node.js 20.19 or newer is needed; this is ${process.versions.node}.`)
  process.exit(1)
}

function lockedPackages(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8')).packages
  } catch {
    return {}
  }
}

function isInstalled() {
  const there = lockedPackages('node_modules/.package-lock.json')
  return Object.entries(lockedPackages('package-lock.json')).every(
    ([path, { version, optional }]) =>
      path === '' || (there[path] ? there[path].version === version : optional),
  )
}

if (!isInstalled()) {
  console.log('Installing packages …')
  const { status } = spawnSync('npm', ['install'], { stdio: 'inherit', shell: process.platform === 'win32' })
  if (status !== 0) process.exit(status ?? 1)
}

const [script, ...rest] = process.argv.slice(2)
process.argv.splice(1, Infinity, new URL(`${script}.ts`, import.meta.url).pathname, ...rest)
const { register } = await import('tsx/esm/api')
register()
await import(`./${script}.ts`)
