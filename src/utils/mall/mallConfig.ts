import { pause } from '@/platform/pause'
import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { frameApi } from '@/utils/api'

// For whoever shows the logo without reading the whole configuration.
const logoEntries = [storedText('wxConfigIcon'), storedText('logo')]

const patienceMs = 5000
const firstPauseMs = 1500
const longestPauseMs = 60_000

let loading: Promise<void> | undefined
/** The token of whoever asks. */
let asker = ''

async function load() {
  const root = useRootStore()
  root.setMallConfig(await frameApi.config())
  for (const entry of logoEntries) entry.set(root.mallConfig.basic?.logo ?? '')
}

/**
 * Asks the mall for its configuration; a failure keeps the stored one. It also says what the person has set up: who logs
 * in while it is on its way to a visitor asks again after that.
 */
export function refreshMallConfig() {
  const { token } = useRootStore()
  if (loading && token === asker) return loading
  const call = loading ? loading.catch(() => {}).then(load) : load()
  const mine = call.finally(() => {
    if (loading === mine) loading = undefined
  })
  asker = token
  loading = mine
  return mine
}

async function refreshLater(pauseMs = firstPauseMs): Promise<void> {
  await pause(pauseMs)
  await refreshMallConfig().catch(() => refreshLater(Math.min(pauseMs * 2, longestPauseMs)))
}

/**
 * Settles when the configuration of this start is there; where it fails, or takes long, the app goes on with the stored,
 * and keeps trying, less and less often.
 */
export async function firstMallConfig() {
  const first = refreshMallConfig().catch((error: unknown) => {
    console.info('mall configuration not loaded yet', error)
    void refreshLater()
  })
  await Promise.race([first, pause(patienceMs)])
}
