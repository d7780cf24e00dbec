import type { BleCharacteristicProperties } from '@capacitor-community/bluetooth-le'

/** Reaches whoever listens to one of the device's characteristics. */
export type Send = (bytes: number[]) => void

/** A device that the demo mall's radio finds nearby. */
export interface DemoDevice {
  deviceId: string
  name?: string
  /** The services that it advertises. */
  uuids?: string[]
  services: { uuid: string; characteristics: Record<string, (keyof BleCharacteristicProperties)[]> }[]
  /** Somebody has begun to listen. */
  heard?: (send: Send) => void
  /** Takes what is written, or throws. */
  written?: (bytes: number[], send: Send) => void
  /** So many ms after linking it goes away by itself. */
  leavesAfter?: number
  /** What a person reads on the device. */
  display?: () => string
  /** What a person can do with it while it is linked, by the words on it. */
  buttons?: Record<string, (send: Send) => void>
}

/** The whole form of a short identifier: "fff0". */
export const uuid = (short: string) => `0000${short}-0000-1000-8000-00805f9b34fb`

/** High byte first. */
export const twoBytes = (value: number) => [value >> 8, value & 0xff]

export const sumOf = (bytes: number[]) => bytes.reduce((sum, byte) => sum + byte, 0) & 0xff
