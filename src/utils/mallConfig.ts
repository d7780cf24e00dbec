import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { frameApi } from './api'
import { accepted } from './failure'

// For whoever shows the logo without reading the whole configuration.
const logoEntries = [storedText('wxConfigIcon'), storedText('logo')]

const patienceMs = 5000
const pauseMs = 1500

let loading: Promise<void> | undefined

async function load() {
  const config = await accepted(frameApi.config())
  useRootStore().setMallConfig(config)
  for (const entry of logoEntries) entry.set(config.basic?.logo ?? '')
}

/** Asks the mall for its configuration; a failure keeps the stored one. */
export function refreshMallConfig() {
  loading ??= load().finally(() => {
    loading = undefined
  })
  return loading
}

function pause(ms: number) {
  return new Promise<void>((resolve) => setTimeout(resolve, ms))
}

/**
 * Settles when the configuration of this start is there; after a while without one the app goes on with the stored,
 * and keeps trying.
 */
export async function firstMallConfig() {
  const untilLoaded = async (): Promise<void> => {
    try {
      await refreshMallConfig()
    } catch (error) {
      console.info('mall configuration not loaded yet', error)
      await pause(pauseMs)
      return untilLoaded()
    }
  }
  await Promise.race([untilLoaded(), pause(patienceMs)])
}
