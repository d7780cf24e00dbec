import tables from 'virtual:page-tables'

/** A page's route is its file's path. Nothing for a route that the app doesn't have. */
export async function findAppPage(route: string) {
  const [, top = ''] = route.split('/')
  // Every object has a `toString`.
  const table = Object.hasOwn(tables, top) ? await tables[top]?.() : undefined
  const file = `/src/routes${route}.page`
  return table?.default[`${file}.vue`] ?? table?.default[`${file}.ts`]
}

/** The routes of all pages. */
export async function allRoutes() {
  const found = await Promise.all(
    Object.values(tables).map(async (load) => Object.keys((await load()).default)),
  )
  return found
    .flat()
    .map((file) => file.replace(/^\/src\/routes|\.page\.\w+$/g, ''))
    .sort()
}
