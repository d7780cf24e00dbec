import { Capacitor } from '@capacitor/core'
import { phoneServices } from './phoneServices'
import type { FoundPurifier, WeighedPerson, WeighStatus } from './phonePlugin'

/** Links the body-fat scale for one person. `close` ends the link, also one that is still being opened. */
export function openScale(person: WeighedPerson, heard: (status: WeighStatus) => void) {
  let isClosed = false
  // Before the link, else its first statuses would be missed.
  const listening = phoneServices.addListener('BluethStatus', ({ getWeighStatus }) => {
    if (!isClosed) heard(getWeighStatus)
  })
  const opened = listening.then(() => phoneServices.openBloth(person))
  async function close() {
    isClosed = true
    await (await listening).remove()
    await opened.catch(() => {})
    await phoneServices.closeBloth()
  }
  return { opened, close }
}

/** Links a purifier and answers the function that ends the link; `lost` is called when it ends by itself. */
export async function linkPurifier(purifier: FoundPurifier, lost: () => void) {
  let isLinked = false
  const listener = await phoneServices.addListener('purifierDisconnected', () => {
    if (isLinked) lost()
    isLinked = false
  })
  async function unlink() {
    isLinked = false
    await listener.remove()
    await phoneServices.disconnectPurifier()
  }
  try {
    await phoneServices.connectPurifier(purifier)
    isLinked = true
  } catch (error) {
    await listener.remove()
    throw error
  }
  return unlink
}

/** The kit of the health watches is there for Android alone. */
export const hasWatchKit = () => Capacitor.getPlatform() === 'android' || __IS_DEMO__

export async function isWatchLinked() {
  try {
    await phoneServices.initPlugin()
    return (await phoneServices.getBluetoothState()).data === 2
  } catch (error) {
    console.info('no answer about a linked watch', error)
    return false
  }
}

/** Looks for watches nearby, for which the linked one is let go. */
export async function findWatches() {
  try {
    await phoneServices.initPlugin()
    await phoneServices.requestPermissions({ permissions: ['watches'] })
    // Where none is linked there is nothing to end.
    phoneServices.disconnectDevice().catch(() => {})
    const { data } = await phoneServices.scanDevice({ type: 2 })
    return Array.from(data ?? [])
  } catch (cause) {
    throw Object.assign(new Error('no search for watches', { cause }), { msg: '搜索设备失败' })
  }
}

/** Answers whether the watch is linked now. */
export async function linkWatch(macAddress: string) {
  try {
    return (await phoneServices.connectDevice({ macAddress })).data === 1
  } catch (error) {
    console.info('watch not linked', error)
    return false
  }
}

/** All that the linked watch has measured, kind by kind; each answers by itself and holds nothing where there is nothing. */
export const readWatch = () => [
  ...[0, 1, 2, 3, 4].map((kind) => ({ kind, read: phoneServices.queryDeviceHealthData({ type: kind }) })),
  { kind: 8, read: phoneServices.queryCollectDataInfo({ types: [0, 1] }) },
]
