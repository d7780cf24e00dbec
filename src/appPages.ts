import type { PageLoader } from '@/platform/pages'

type PageTable = Record<string, PageLoader>

/** The pages below each top folder of the routes: a table of all would be long, and nobody needs more than a few. */
const tables = {
  ...import.meta.glob<{ default: PageTable }>(['./routes/*/table.ts', '!./routes/dev/**']),
  // The galleries for developers stay out of a real mall's build.
  ...(__IS_DEMO__ ? import.meta.glob<{ default: PageTable }>('./routes/dev/table.ts') : {}),
}

/** A page's route is its file's path. Nothing for a route that the app doesn't have. */
export async function findAppPage(route: string) {
  const [, top = '', ...path] = route.split('/')
  const table = await tables[`./routes/${top}/table.ts`]?.()
  const file = `./${path.join('/')}.page`
  return table?.default[`${file}.vue`] ?? table?.default[`${file}.ts`]
}

/** The routes of all pages. */
export async function allRoutes() {
  const found = await Promise.all(
    Object.entries(tables).map(async ([file, load]) => {
      const folder = file.replace(/^\.\/routes|\/table\.ts$/g, '')
      return Object.keys((await load()).default).map((page) =>
        page.replace(/^\./, folder).replace(/\.page\.\w+$/, ''),
      )
    }),
  )
  return found.flat().sort()
}
