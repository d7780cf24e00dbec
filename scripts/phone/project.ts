import { existsSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { dressAndroid, setAndroidIcon, settleAndroid } from './android.ts'
import { capacitor } from './capacitor.ts'
import { dressIos, setIosIcon, settleIos } from './ios.ts'
import type { PhoneSettings, Platform } from './settings.ts'

const steps = {
  android: { dress: dressAndroid, settle: settleAndroid, setIcon: setAndroidIcon },
  ios: { dress: dressIos, settle: settleIos, setIcon: setIosIcon },
}

/** For malls without one of their own. */
const defaultIcon = join(import.meta.dirname, 'icon.png')

/** Makes the phone project of a platform in `root`, or refreshes it: what was changed in it by hand stays. */
export async function refreshProject(root: string, platform: Platform, settings: PhoneSettings) {
  const { dress, settle, setIcon } = steps[platform]
  const project = join(root, platform)
  const isNew = !existsSync(project)
  try {
    await capacitor(isNew ? 'add' : 'sync', platform, root, settings)
    if (isNew) dress(project, settings)
    settle(project, settings)
    const icon = settings.icon || (isNew && defaultIcon)
    if (icon) setIcon(project, icon)
  } catch (error) {
    // The next run would take half a project for a whole one.
    if (isNew) rmSync(project, { recursive: true, force: true })
    throw error
  }
}
