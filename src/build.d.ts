/** The build talks to the demo mall: `vite.config.ts` says so. */
declare const __IS_DEMO__: boolean

interface Window {
  /** What the page has asked the mall for before the app's script came: `scripts/headStart.ts`. */
  earlyCalls?: Map<
    string,
    { headers: Record<string, string>; control: AbortController; reply: Promise<Response> }
  >
}

/** The pages below each top folder of the routes, from `scripts/pageTables.ts`. */
declare module 'virtual:page-tables' {
  const tables: Record<
    string,
    () => Promise<{ default: Record<string, import('./platform/pages').PageLoader> }>
  >
  export default tables
}
