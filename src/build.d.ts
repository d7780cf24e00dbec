/** The build talks to the demo mall: `vite.config.ts` says so. */
declare const __IS_DEMO__: boolean
