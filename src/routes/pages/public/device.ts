import { storedRecord, storedText } from '@/platform/storage'
import type { DeviceFields } from '@/utils/api/records/account'

const typeEntry = storedRecord<{ platform?: string }>('deviceType', () => ({}))
const macEntry = storedText('deviceMac')

/** What start-up has noted of this phone; the mall keeps it with each login. */
export function deviceFields(): DeviceFields {
  return { device_type: typeEntry.get().platform, device_mac: macEntry.get() || undefined }
}
