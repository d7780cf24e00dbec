import { computed } from 'vue'
import {
  BluetoothError,
  BluetoothFault,
  closeBluetoothAdapter,
  hasBluetooth,
  type FoundDevice,
} from '@/platform/bluetooth'
import { onPageHide, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useDeviceSearch } from '@/utils/phone/useDeviceSearch'
import { useSubmit } from '@/utils/session/useSubmit'
import { t, type MessageKey } from '@/utils/values/i18n'
import { ask } from './ask'

const scanMs = 8000
const contents: Record<number, MessageKey> = {
  [BluetoothFault.off]: 'moxibustion.BluetoothCloseContent',
  [BluetoothFault.forbidden]: 'moxibustion.BluetoothForbiddenContent',
  [BluetoothFault.unlocated]: 'moxibustion.BluetoothUnlocatedContent',
}

/** The moxibustion devices around. A linked one shows in no search, which therefore ends all links: after `leaveAll`. */
export function useNearbyDevices(leaveAll: () => Promise<unknown>) {
  const page = usePage()
  const { devices, isScanning, startScan, stopScan } = useDeviceSearch(
    ({ name }) => name.startsWith('moxibustion_'),
    scanMs,
  )
  onPageHide(stopScan)

  async function askForBluetooth(content: MessageKey) {
    if (await ask(t('moxibustion.tipsTitle'), t(content))) await reconnection()
    else page.back()
  }

  const { submit: reconnection, busy } = useSubmit(async () => {
    if (!hasBluetooth()) return toast(t('moxibustion.placeToWx'))
    await leaveAll()
    devices.value = []
    await closeBluetoothAdapter().catch((error: unknown) => console.info('links not ended', error))
    try {
      await startScan()
    } catch (error) {
      console.info('search not started', error)
      const content = error instanceof BluetoothError ? contents[error.errCode] : undefined
      if (content) page.later(1000, () => void askForBluetooth(content))
    }
  })
  if (!hasBluetooth()) toast(t('moxibustion.placeToWx'))

  function putFirst({ deviceId }: FoundDevice) {
    devices.value.sort((a, b) => Number(b.deviceId === deviceId) - Number(a.deviceId === deviceId))
  }
  return {
    devices,
    isSearching: computed(() => busy.value || isScanning.value),
    reconnection,
    stopScan,
    putFirst,
  }
}
