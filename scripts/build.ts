/** Builds the web pages into dist/: npm run build */
import { build } from 'vite'

await build()
