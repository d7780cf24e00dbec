import {
  BluetoothError,
  BluetoothFault,
  closeBLEConnection,
  createBLEConnection,
  getBLEDeviceCharacteristics,
  getBLEDeviceServices,
  notifyBLECharacteristicValueChange,
  writeBLECharacteristicValue,
} from '@/platform/bluetooth'
import { reportFailure } from '@/utils/server/failure'
import { NoReply } from '@/utils/server/transport'
import { moxibustionApi } from './api'
import { Command, frameText, moxibustionFrame, parseResponse, type CommandCode } from './frame'

/** A linked device, and the place on it that takes frames. */
export interface DeviceLink {
  deviceId: string
  serviceId: string
  writeId: string
  /** The mall's record of the device; 0 until the mall has heard of the link. */
  recordId: number
  /** Until it was told to go out: it may have burned on since an earlier link. */
  mayBurn: boolean
}

async function findCharacteristics(deviceId: string) {
  const [service] = await getBLEDeviceServices(deviceId)
  if (!service) throw new BluetoothError(BluetoothFault.notDone, 'no service')
  try {
    const all = await getBLEDeviceCharacteristics(deviceId, service.uuid)
    const takes = ({ properties }: (typeof all)[number]) =>
      properties.write || properties.writeWithoutResponse
    const writing = all.findLast(takes)
    if (!writing) throw new Error('the device takes no frames')
    const telling = all.findLast((one) => !takes(one) && (one.properties.notify || one.properties.indicate))
    return { serviceId: service.uuid, writeId: writing.uuid, notifyId: telling?.uuid }
  } catch (cause) {
    throw new Error('监听蓝牙设备某个服务中所有特征值(characteristic)错误', { cause })
  }
}

function hear(bytes: number[]) {
  const fault = parseResponse(bytes)
  if (fault) console.info('reply of the moxibustion device', fault)
}

/** `lost` is called when the link ends by itself. */
export async function linkDevice(deviceId: string, lost: () => void): Promise<DeviceLink> {
  await createBLEConnection(deviceId, lost)
  try {
    const { notifyId, ...place } = await findCharacteristics(deviceId)
    if (notifyId) {
      notifyBLECharacteristicValueChange(deviceId, place.serviceId, notifyId, hear).catch((error: unknown) =>
        console.info('the moxibustion device tells nothing', error),
      )
    }
    return { deviceId, ...place, recordId: 0, mayBurn: true }
  } catch (error) {
    // Else no search would find it again.
    await closeBLEConnection(deviceId).catch((open: unknown) => console.info('a device stays linked', open))
    throw error
  }
}

/** The mall logs what was sent; nothing waits for that. */
async function setCommandData(device_id: number, frame: string) {
  try {
    await moxibustionApi.setCommandData({ device_id, command_data: [frame] })
  } catch (error) {
    // The device has done it: nobody shall try again.
    if (!(error instanceof NoReply)) reportFailure(error)
  }
}

async function writeFrame(link: DeviceLink, code: CommandCode, value: number) {
  const frame = moxibustionFrame(code, value)
  if (code === Command.ignition && value) link.mayBurn = true
  await writeBLECharacteristicValue(link.deviceId, link.serviceId, link.writeId, frame)
  if (code === Command.ignition) link.mayBurn = value > 0
  return frameText(frame)
}

/** What a person does. */
export async function sendFrame(link: DeviceLink, code: CommandCode, value: number) {
  const frame = await writeFrame(link, code, value)
  void setCommandData(link.recordId, frame)
}

/** What the app does by itself: of a device that the mall doesn't know it says nothing. */
export async function switchOff(link: DeviceLink, code: CommandCode) {
  const frame = await writeFrame(link, code, 0)
  if (link.recordId) void setCommandData(link.recordId, frame)
}
