/** What Capacitor's command line makes Android and iOS projects from; each mall has an id and a name of its own. */
export default {
  appId: process.env.APP_ID ?? 'com.example.mall',
  appName: process.env.APP_NAME ?? '商城',
  webDir: 'dist',
}
