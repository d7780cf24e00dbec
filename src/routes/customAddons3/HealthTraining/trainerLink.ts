import {
  closeBLEConnection,
  createBLEConnection,
  getBLEDeviceCharacteristics,
  getBLEDeviceServices,
  type Characteristic,
  type FoundDevice,
} from '@/platform/bluetooth'
import { pause } from '@/platform/pause'
import { emitAppEvent } from '@/utils/page/eventHub'
import { subscribeAndListen } from './bluetoothListener'
import { boundTrainer } from './boundTrainer'

const TARGET_SERVICE_UUID = '0000AE3A-0000-1000-8000-00805F9B34FB'

const tells = ({ properties }: Characteristic) => properties.notify || properties.indicate

async function findCharacteristics(deviceId: string, ofOwnService: 'first' | 'last') {
  const services = (await getBLEDeviceServices(deviceId)).map(({ uuid }) => uuid)
  // The trainer's own service comes first.
  services.sort((a, b) => Number(b === TARGET_SERVICE_UUID) - Number(a === TARGET_SERVICE_UUID))
  let writeCharId = ''
  for (const serviceId of services) {
    const characteristics = await getBLEDeviceCharacteristics(deviceId, serviceId)
    if (serviceId === TARGET_SERVICE_UUID && ofOwnService === 'last') characteristics.reverse()
    writeCharId ||= characteristics.find(({ properties }) => properties.write)?.uuid ?? ''
    const notifyCharId = characteristics.find(tells)?.uuid
    if (notifyCharId) return { serviceId, notifyCharId, writeCharId }
  }
  throw new Error('未找到支持通知的特征值')
}

/** Where the trainer tells what it measures; a trainer that was just linked may need a moment to know. */
async function discover(deviceId: string, ofOwnService: 'first' | 'last', triesLeft = 2) {
  try {
    return await findCharacteristics(deviceId, ofOwnService)
  } catch (error) {
    if (!triesLeft) throw error
    console.info('trainer services not found, trying again', error)
    await pause(1000)
    return discover(deviceId, ofOwnService, triesLeft - 1)
  }
}

const tellLink = (isLinked: boolean) => emitAppEvent('ble-status-change', isLinked)

type FoundTrainer = Pick<FoundDevice, 'deviceId' | 'name'>

async function endLink(deviceId: string) {
  await closeBLEConnection(deviceId).catch((error: unknown) => console.info('a trainer stays linked', error))
}

/** Links a trainer in place of the one before, and binds the phone to it. It needs `settleMs` before it can be asked. */
export async function linkTrainer({ deviceId, name }: FoundTrainer, settleMs: number) {
  const former = boundTrainer.get().deviceId
  if (former !== deviceId) await endLink(former)
  try {
    await createBLEConnection(deviceId, () => tellLink(false))
    await pause(settleMs)
    const trainer = { deviceId, name, ...(await discover(deviceId, 'last')) }
    await subscribeAndListen(trainer)
    boundTrainer.set(trainer)
  } catch (error) {
    // Else no search would find it again.
    await endLink(deviceId)
    tellLink(false)
    throw error
  }
  tellLink(true)
}

export async function unlinkTrainer() {
  await closeBLEConnection(boundTrainer.get().deviceId)
  boundTrainer.forget('deviceId', 'name', 'serviceId', 'notifyCharId', 'writeCharId')
  tellLink(false)
}

/** Tells whether the bound trainer is still linked, and forgets where to find one that isn't. */
export async function checkBluetoothConnection() {
  const { deviceId, serviceId, notifyCharId } = boundTrainer.get()
  if (!deviceId) return
  const services = await getBLEDeviceServices(deviceId).catch(() => [])
  if (!services.length) {
    boundTrainer.forget('deviceId', 'serviceId', 'notifyCharId', 'writeCharId')
    return tellLink(false)
  }
  tellLink(true)
  try {
    if (!serviceId || !notifyCharId) boundTrainer.set(await discover(deviceId, 'first'))
    await subscribeAndListen(boundTrainer.get())
  } catch (error) {
    console.info('检查蓝牙连接失败', error)
  }
}
