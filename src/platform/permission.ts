import { Capacitor } from '@capacitor/core'
import type { PermissionStatus } from '@capacitor/geolocation'
import { toast } from './toast'

export type Permission =
  'ACCESS_FINE_LOCATION' | 'CALL_PHONE' | 'CAMERA_EXTERNAL_STORAGE' | 'EXTERNAL_STORAGE'

/** Opens this app's permissions in the phone's settings. */
export async function openPermissionSettings() {
  if (!Capacitor.isNativePlatform()) return toast('请在浏览器的网站设置中修改权限')
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App })
}

let asking: Promise<void> | undefined

/** Says for what the phone has to allow something, once for several pictures, and leads to where it does. */
export function askForPermission(content: string) {
  async function ask() {
    const { askModal } = await import('./modal')
    if (await askModal({ content, confirmText: '去设置' })) await openPermissionSettings()
  }
  asking ??= ask().finally(() => (asking = undefined))
  return asking
}

/** To be told roughly where somebody is is enough. */
const isAllowed = ({ location, coarseLocation }: PermissionStatus) =>
  location === 'granted' || coarseLocation === 'granted'

async function mayLocate() {
  // Safari before 16 can't be asked beforehand.
  if (!Capacitor.isNativePlatform() && !('permissions' in navigator)) return true
  const { Geolocation } = await import('@capacitor/geolocation')
  let status = await Geolocation.checkPermissions()
  // A browser asks by itself when the position is taken.
  if (Capacitor.isNativePlatform() && !isAllowed(status) && status.location !== 'denied')
    status = await Geolocation.requestPermissions({ permissions: ['location'] })
  return isAllowed(status) || status.location !== 'denied'
}

/**
 * Answers 1 when the phone lets the app do this, asking the person where it must. `silent` says nothing to whom has
 * refused it before.
 * Only the position needs the app's own question: dialling, the camera and the album ask when they open.
 */
export async function premissionCheck(kind: Permission, { silent = false } = {}): Promise<0 | 1> {
  if (kind !== 'ACCESS_FINE_LOCATION') return 1
  try {
    if (await mayLocate()) return 1
  } catch (error) {
    // Thrown when the phone's location service is switched off as a whole.
    console.info('location service is off', error)
  }
  if (silent) return 0
  await askForPermission('需要使用您的位置，请先在设置中允许定位')
  return 0
}
