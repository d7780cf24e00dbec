/**
 * Checks the types of the given folders or files with what they import and what the demo mall answers them, and that fields
 * of replies arrive as these say:
 * npm run check -- src/routes/plugins/bargain
 */
import { spawnSync } from 'node:child_process'
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { parseArgs } from 'node:util'

// All tests bring those of the fields along.
const { values, positionals: places } = parseArgs({
  options: { 'types-only': { type: 'boolean' } },
  allowPositionals: true,
})
const config = resolve(`.cache/check-${process.pid}.json`)
mkdirSync('.cache', { recursive: true })
/** The demo mall's answers to an add-on are called as its folder. */
const withAnswers = (place: string) => {
  const [, addon] = /^src\/routes\/(.*\w)/.exec(place) ?? []
  return addon ? [place, `mall/answers/${addon}`, `mall/answers/${addon}.*`] : [place]
}
const include = places.length
  ? [...places.flatMap(withAnswers), 'src/utils/install.ts', 'src/build.d.ts'].map((place) => resolve(place))
  : undefined
writeFileSync(config, JSON.stringify({ extends: resolve('tsconfig.json'), ...(include && { include }) }))

function run(...command: string[]) {
  const { status } = spawnSync('npx', command, {
    stdio: 'inherit',
    env: { ...process.env, NODE_OPTIONS: '--max-old-space-size=8192' },
  })
  return status === 0
}

const checks = [run('vue-tsc', '--noEmit', '-p', config)]
rmSync(config)
if (!values['types-only'])
  checks.push(run('vitest', 'run', 'tests/fieldKinds.test.ts', '--project=app', '--reporter=dot'))
process.exit(checks.every(Boolean) ? 0 : 1)
