/** Builds the web pages into dist/: npm run build */
import { build, loadEnv } from 'vite'

await build()
if (!loadEnv('production', process.cwd(), '').api_root)
  console.log('\nThese pages belong to the demo mall: .env.local names no server (api_root).')
