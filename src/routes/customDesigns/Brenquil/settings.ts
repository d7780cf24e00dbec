import { storedRecord } from '@/platform/storage'
import { datingApi, type DatingSettings } from './api'

const kept = storedRecord<DatingSettings>('brenquilConfig', () => ({}))

/** Asks for the community's settings and keeps them for the pages that come after. */
export async function loadDatingSettings() {
  const settings = (await datingApi.settings()) ?? {}
  kept.set(settings)
  return settings
}

/** The settings as they were kept last: names of jobs, reasons to report somebody. */
export async function datingSettings() {
  const settings = kept.get()
  return Object.keys(settings).length ? settings : loadDatingSettings()
}
