/*
 * Looks for Bluetooth trainers by name and turns a search that can't begin into a toast and the
 * answer false, so that a caller need not catch anything.
 */
import type { FoundDevice } from '@/platform/bluetooth'
import { toast } from '@/platform/toast'
import { noBluetooth } from '@/utils/phone/noBluetooth'
import { useDeviceSearch } from '@/utils/phone/useDeviceSearch'

/** Trainers are known by their names. */
const isTrainer = ({ name }: FoundDevice) => ['呼吸', 'Breath', 'Health'].some((word) => name.includes(word))

const failed = '搜索设备失败'

export function useTrainerSearch() {
  const { devices: availableDevices, startScan: start, ...search } = useDeviceSearch(isTrainer, 10_000)

  /** Answers whether it could begin. */
  async function startScan() {
    try {
      // Awaited within the try, or a rejected start would slip past the catch.
      await start()
      return true
    } catch (error) {
      console.info('search not started', error)
      toast(noBluetooth(error, failed) ?? failed)
      return false
    }
  }
  return { ...search, availableDevices, startScan }
}
