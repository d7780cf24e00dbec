import { readdirSync } from 'node:fs'
import type { Plugin } from 'vite'

const tables = 'virtual:page-tables'
const routes = 'src/routes'

/**
 * The app's pages as `virtual:page-tables`: a table for each top folder of the routes, which comes when a page of it is
 * opened. One of all would be long, and nobody needs more than a few.
 */
export function pageTables({ without }: { without: string[] }): Plugin {
  const topFolders = () =>
    readdirSync(routes, { withFileTypes: true }).filter(
      (entry) => entry.isDirectory() && !without.includes(entry.name),
    )

  return {
    name: 'page-tables',
    resolveId: (id) => (id.startsWith(tables) ? `\0${id}` : undefined),
    load(id) {
      if (id === `\0${tables}`) {
        const entries = topFolders().map(({ name }) => `'${name}': () => import('${tables}/${name}')`)
        return `export default { ${entries.join(', ')} }`
      }
      if (!id.startsWith(`\0${tables}/`)) return undefined
      const folder = id.slice(tables.length + 2)
      return `export default import.meta.glob('/${routes}/${folder}/**/*.page.{vue,ts}')`
    },
  }
}
