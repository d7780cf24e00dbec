import { onScopeDispose, readonly, ref } from 'vue'
import {
  openBluetoothAdapter,
  startBluetoothDevicesDiscovery,
  stopBluetoothDevicesDiscovery,
} from '@/platform/bluetooth'
import type { FoundDevice } from '@/platform/bluetooth'
import { toast } from '@/platform/toast'

const scanMs = 10_000

/** Trainers are known by their names. */
const isTrainer = ({ name }: FoundDevice) => ['呼吸', 'Breath', 'Health'].some((word) => name.includes(word))

/** The trainers around; a search ends after a while, and with its page. */
export function useTrainerSearch() {
  const availableDevices = ref<FoundDevice[]>([])
  const isScanning = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined

  function add(device: FoundDevice) {
    const isListed = availableDevices.value.some(({ deviceId }) => deviceId === device.deviceId)
    if (isTrainer(device) && !isListed) availableDevices.value.push(device)
  }

  async function stopScan() {
    if (!isScanning.value) return
    clearTimeout(timer)
    isScanning.value = false
    await stopBluetoothDevicesDiscovery().catch((error: unknown) => console.info('search not stopped', error))
  }

  /** Answers whether it could begin. */
  async function startScan() {
    isScanning.value = true
    try {
      await openBluetoothAdapter()
      await startBluetoothDevicesDiscovery(add)
    } catch (error) {
      console.info('search not started', error)
      isScanning.value = false
      toast('搜索设备失败')
      return false
    }
    // The page may have been left meanwhile.
    if (isScanning.value) timer = setTimeout(stopScan, scanMs)
    else await stopBluetoothDevicesDiscovery()
    return true
  }
  onScopeDispose(stopScan)

  return {
    availableDevices: readonly(availableDevices),
    isScanning: readonly(isScanning),
    startScan,
    stopScan,
  }
}
