import type { FoundDevice } from '@/platform/bluetooth'
import type { KnownDevice } from './api'

/** A device nearby, with what the mall knows of it. */
export interface ListedDevice extends FoundDevice, Partial<Omit<KnownDevice, 'device_num'>> {
  /** Its number at the mall. */
  mac: string
}

export function deviceNumber({ name, advertisServiceUUIDs: [service] }: FoundDevice) {
  return service ? `${name}-${service.slice(-8)}` : name
}

export function listDevice(found: FoundDevice, log: readonly KnownDevice[]): ListedDevice {
  const mac = deviceNumber(found)
  return { ...log.findLast(({ device_num }) => device_num === mac), ...found, mac }
}

export const isExpired = ({ end_time = 0 }: Partial<KnownDevice>) =>
  end_time > 0 && end_time * 1000 < Date.now()
