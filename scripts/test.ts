/** Checks everything: lint, import rules, format, types, tests, and the journeys in a real browser. */
import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { installChromium } from './browser.ts'

const report = '.cache/tests.json'
const count = { passed: 0, failed: 0 }

function run(command: string, { shown = false } = {}) {
  const child = spawn('npx', command.split(' '), {
    stdio: ['ignore', shown ? 'inherit' : 'pipe', shown ? 'inherit' : 'pipe'],
    shell: process.platform === 'win32',
  })
  let output = ''
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text) => (output += text))
  return new Promise<{ ok: boolean; output: string }>((resolve) =>
    child.on('close', (code) => resolve({ ok: code === 0, output })),
  )
}

async function check(name: string, command: string) {
  const started = Date.now()
  const { ok, output } = await run(command)
  count[ok ? 'passed' : 'failed'] += 1
  console.log(`${ok ? 'ok    ' : 'FAILED'} ${name} (${Math.round((Date.now() - started) / 1000)} s)`)
  if (!ok) console.log(output)
}

/** Counts from the runner's own report; a runner that died leaves none, which is a failure too. */
function readReport() {
  try {
    const { numPassedTests, numFailedTests, success } = JSON.parse(readFileSync(report, 'utf8'))
    return { passed: Number(numPassedTests), failed: Number(numFailedTests) || (success ? 0 : 1) }
  } catch {
    return { passed: 0, failed: 1 }
  }
}

/** Without a browser all but the journeys can run; that they couldn't is a failure. */
function findBrowser() {
  try {
    installChromium()
    return true
  } catch (error) {
    console.log(`FAILED journeys: ${String(error)}`)
    count.failed += 1
    return false
  }
}

const projects = findBrowser() ? '' : ' --project=!journeys'
mkdirSync('.cache', { recursive: true })
rmSync(report, { force: true })

await check('lint', 'oxlint --deny-warnings')
await check('import rules', 'tsx scripts/boundaries.ts')
await check('format', 'prettier --check --log-level warn --cache --cache-location .cache/prettier .')
const types = check('types', 'tsx scripts/check.ts --types-only')
// A machine that is busy with all of them may let a short notice vanish before its test has read it: once more, then.
await run(`vitest run${projects} --retry=2 --reporter=default --reporter=json --outputFile.json=${report}`, {
  shown: true,
})
await types

const tests = readReport()
const failed = count.failed + tests.failed
console.log(`\n${count.passed + tests.passed} passed, ${failed} failed`)
process.exitCode = failed ? 1 : 0
