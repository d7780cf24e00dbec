import { oldest } from './phone.config'

/** What `npm run phone` makes the Android and iOS projects from, with the mall's settings. */
export default {
  appId: process.env.APP_ID,
  appName: process.env.APP_NAME,
  webDir: 'dist',
  android: { minWebViewVersion: oldest.webView },
  // In place of an empty screen where the phone's web view is too old.
  server: { errorPath: 'unsupported.html' },
  // The app is light throughout, also where the phone is dark: the bars over it are written in dark.
  plugins: { SystemBars: { style: 'LIGHT' } },
}
