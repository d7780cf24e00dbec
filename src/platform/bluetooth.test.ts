import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import {
  closeBLEConnection,
  closeBluetoothAdapter,
  createBLEConnection,
  getBLEDeviceCharacteristics,
  getBLEDeviceServices,
  notifyBLECharacteristicValueChange,
  onBluetoothAdapterStateChange,
  openBluetoothAdapter,
  startBluetoothDevicesDiscovery,
  stopBluetoothDevicesDiscovery,
  writeBLECharacteristicValue,
  type FoundDevice,
} from './bluetooth'

const stove = 'D1:33:70:00:00:01'
const service = '0000FFF0-0000-1000-8000-00805F9B34FB'
const [listened, written] = [service.replace('FFF0', 'FFF1'), service.replace('FFF0', 'FFF2')]

async function openRadio() {
  const app = await openApp('/nowhere')
  await openBluetoothAdapter()
  await app.settle()
  /** Moves the clock while something is under way. */
  const meanwhile = async <Answer>(work: Promise<Answer>, ms = 1000) => {
    const [answer] = await Promise.all([work, app.wait(ms)])
    return answer
  }
  const search = async () => {
    const found: FoundDevice[] = []
    await startBluetoothDevicesDiscovery((device) => found.push(device))
    await app.wait(10_000)
    await stopBluetoothDevicesDiscovery()
    return found.map(({ deviceId }) => deviceId)
  }
  return { app, meanwhile, search }
}

it('adds to what a device has told of itself, and forgets none of it', async () => {
  const { app } = await openRadio()
  await closeBluetoothAdapter()
  const found: FoundDevice[] = []
  await startBluetoothDevicesDiscovery((device) => found.push(device))
  await app.wait(3000)
  const told = found.filter(({ deviceId }) => deviceId === stove)
  expect(told.map(({ name, advertisServiceUUIDs: [first] }) => [name, first])).toEqual([
    ['', undefined],
    ['moxibustion_01', undefined],
    ...Array(3).fill(['moxibustion_01', service]),
  ])
})

it('names services in capitals, without those that any device may have', async () => {
  const { meanwhile } = await openRadio()
  await meanwhile(createBLEConnection(stove))
  expect(await getBLEDeviceServices(stove)).toEqual([{ uuid: service }])
  const characteristics = await getBLEDeviceCharacteristics(stove, service)
  expect(characteristics.map(({ uuid }) => uuid)).toEqual([listened, written])
})

it.each([
  ['whole', service, listened, written],
  ['short', 'FFF0', 'fff1', 'FFF2'],
])('writes to a device and hears its answer by %s identifiers', async (_, service, listened, written) => {
  const { meanwhile } = await openRadio()
  await meanwhile(createBLEConnection(stove))
  const heard = vi.fn()
  await notifyBLECharacteristicValueChange(stove, service, listened, heard)
  const ignite = [0x5a, 0x5c, 3, 0x80, 0, 1, 0x80, 0x1c]
  await meanwhile(writeBLECharacteristicValue(stove, service, written, ignite))
  expect(heard).toHaveBeenCalledWith([0x5a, 0x5b, 3, 0x80, 0, 1, expect.any(Number), expect.any(Number)])
})

it('finds a device again whose link somebody has left open', async () => {
  const { meanwhile, search } = await openRadio()
  await meanwhile(createBLEConnection(stove))
  expect(await search()).not.toContain(stove)
  await meanwhile(closeBluetoothAdapter())
  expect(await search()).toContain(stove)
})

it('tells that a link is lost, but not to who ends it', async () => {
  const { app, meanwhile } = await openRadio()
  const lost = vi.fn()
  await meanwhile(createBLEConnection(stove, lost))
  await meanwhile(closeBLEConnection(stove))
  expect(lost).not.toHaveBeenCalled()

  await meanwhile(createBLEConnection(stove, lost))
  const changed = vi.fn()
  const stop = onBluetoothAdapterStateChange(changed)
  await app.tap('演示设备')
  await app.tap('关闭手机蓝牙')
  stop()
  expect(lost).toHaveBeenCalledOnce()
  expect(changed.mock.calls).toEqual([[false]])
  await expect(getBLEDeviceServices(stove)).rejects.toMatchObject({ errCode: 10006 })
  await expect(openBluetoothAdapter()).rejects.toMatchObject({ errCode: 10001 })
})
