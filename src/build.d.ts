/** The build talks to the demo mall: `vite.config.ts` says so. */
declare const __IS_DEMO__: boolean

/** The pages below each top folder of the routes, from `scripts/pageTables.ts`. */
declare module 'virtual:page-tables' {
  const tables: Record<
    string,
    () => Promise<{ default: Record<string, import('./platform/pages').PageLoader> }>
  >
  export default tables
}
