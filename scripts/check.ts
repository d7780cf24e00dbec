/** Type-checks the given folders or files with what they import: npm run check -- src/routes/plugins/bargain */
import { spawnSync } from 'node:child_process'
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'

const places = process.argv.slice(2)
const config = resolve(`.cache/check-${process.pid}.json`)
mkdirSync('.cache', { recursive: true })
const include = places.length
  ? [...places, 'src/utils/install.ts', 'src/build.d.ts'].map((place) => resolve(place))
  : undefined
writeFileSync(config, JSON.stringify({ extends: resolve('tsconfig.json'), ...(include && { include }) }))
const { status } = spawnSync('npx', ['vue-tsc', '--noEmit', '-p', config], {
  stdio: 'inherit',
  env: { ...process.env, NODE_OPTIONS: '--max-old-space-size=8192' },
})
rmSync(config)
process.exit(status ?? 1)
