import { Capacitor } from '@capacitor/core'

/** What the server is told in `x-app-platform`. */
export function getPlatform() {
  const platform = Capacitor.getPlatform()
  return platform === 'web' ? 'h5' : platform
}
