import type { WatchDevice } from '../phonePlugin'
import { pause } from '../pause'
import { giveRemote } from './remote'

/** The kit of a maker of health watches, with some of them nearby. */

/** The second lets nobody link it; the third takes no electrocardiograms. */
const watches: WatchDevice[] = [
  { name: '健康手表 W1', macAddress: 'C0:5A:00:00:00:01' },
  { name: '健康手表 W2', macAddress: 'C0:5A:00:00:00:02' },
  { name: '健康手表 W3', macAddress: 'C0:5A:00:00:00:03' },
]

let around = watches
let linked: string | undefined

const placeAround = (text: string, some: WatchDevice[]) => ({ text, value: () => void (around = some) })
const actions = () => [
  placeAround('健康手表：附近没有', []),
  placeAround('健康手表：附近有一块', watches.slice(0, 1)),
  placeAround('健康手表：附近有三块', watches),
]

export async function initPlugin() {
  giveRemote(actions)
}

export const requestPermissions = async () => ({})

export const getBluetoothState = async () => ({ data: linked ? 2 : 0 })

export async function scanDevice() {
  await pause(1500)
  return { data: around }
}

export async function connectDevice({ macAddress }: { macAddress: string }) {
  await pause(600)
  if (macAddress === watches[1]?.macAddress) return { data: 0 }
  linked = macAddress
  return { data: 1 }
}

export async function disconnectDevice() {
  linked = undefined
}

export async function queryDeviceHealthData({ type }: { type: number }) {
  await pause(200 + type * 50)
  return { data: [{ type, time: Date.now(), value: 60 + type }] }
}

export async function queryCollectDataInfo() {
  await pause(100)
  return linked === watches[2]?.macAddress ? {} : { data: [{ time: Date.now(), points: [0, 12, -4, 38] }] }
}

/** Nobody has linked a watch, for the next test. */
export function resetWatches() {
  around = watches
  linked = undefined
}
