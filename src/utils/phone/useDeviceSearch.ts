import { onScopeDispose, readonly, ref } from 'vue'
import {
  openBluetoothAdapter,
  startBluetoothDevicesDiscovery,
  stopBluetoothDevicesDiscovery,
  type FoundDevice,
} from '@/platform/bluetooth'

/**
 * The Bluetooth devices around that fit, each once; only those with one of the services when some are named. A search
 * ends after `ms`, and with its page.
 */
export function useDeviceSearch(fits: (device: FoundDevice) => boolean, ms: number, services?: string[]) {
  const devices = ref<FoundDevice[]>([])
  const isScanning = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined

  function add(device: FoundDevice) {
    if (!fits(device)) return
    const place = devices.value.findIndex(({ deviceId }) => deviceId === device.deviceId)
    if (place < 0) devices.value.push(device)
    else devices.value[place] = device
  }

  async function stopScan() {
    if (!isScanning.value) return
    clearTimeout(timer)
    isScanning.value = false
    await stopBluetoothDevicesDiscovery().catch((error: unknown) => console.info('search not stopped', error))
  }

  /** Fails where it can't begin. */
  async function startScan() {
    isScanning.value = true
    try {
      await openBluetoothAdapter()
      await startBluetoothDevicesDiscovery(add, { services })
    } catch (error) {
      isScanning.value = false
      throw error
    }
    // The page may have been left meanwhile.
    if (isScanning.value) timer = setTimeout(stopScan, ms)
    else await stopBluetoothDevicesDiscovery()
  }
  onScopeDispose(stopScan)

  return { devices, isScanning: readonly(isScanning), startScan, stopScan }
}
