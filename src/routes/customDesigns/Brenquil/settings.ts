import { storedRecord } from '@/platform/storage'
import { datingApi, type DatingSettings } from './api'

const kept = storedRecord<DatingSettings>('brenquilConfig', () => ({}))

/** Asks for the community's settings and keeps them for the pages that come after. */
export async function loadDatingSettings() {
  const settings = (await datingApi.settings()) ?? {}
  kept.set({ ...kept.get(), ...settings })
  return settings
}

/** Names of jobs, or reasons to report somebody, by key: some malls have them among what members choose from. */
export async function datingNames(kind: 'job' | 'report') {
  const known = kept.get()[kind] ?? (await loadDatingSettings())[kind]
  if (known) return known
  const { [kind]: names } = (await datingApi.options()) ?? {}
  kept.set({ ...kept.get(), [kind]: names })
  return names
}
