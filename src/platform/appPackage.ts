import { Capacitor } from '@capacitor/core'
import { phoneServices } from './phoneServices'

/** A browser loads the newest at each start. */
const browserVersion = { version: '1.0.0', versionCode: Infinity }

/** The installed app's version: its name for people, its code for comparing. */
export async function installedVersion() {
  if (!Capacitor.isNativePlatform()) return browserVersion
  const { App } = await import('@capacitor/app')
  const { version, build } = await App.getInfo()
  return { version, versionCode: Number(build) }
}

/** Rejects when the phone refuses the package, also when somebody else signed it. */
export function installPackage(path: string) {
  return phoneServices.installPackage({ path })
}

export function restartApp() {
  return phoneServices.restart()
}
