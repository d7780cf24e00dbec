import { Capacitor } from '@capacitor/core'
import type { BleCharacteristicProperties, ScanResult } from '@capacitor-community/bluetooth-le'
import type { Radio } from './radio'

export const BluetoothFault = {
  off: 10001,
  /** The person has refused it to the app. */
  forbidden: 10002,
  notLinked: 10006,
  notDone: 10008,
  /** The phone has none, or a browser gives it to no page. */
  missing: 10009,
  /** Before Android 12 no device is found where the app may not know the place, or the phone doesn't. */
  unlocated: 10016,
}

export class BluetoothError extends Error {
  override name = 'BluetoothError'
  constructor(
    readonly errCode: number,
    readonly errMsg: string,
    options?: ErrorOptions,
  ) {
    super(errMsg, options)
  }
}

/** Identifiers are in capitals throughout: mall servers know devices by them. */
export interface FoundDevice {
  deviceId: string
  /** Empty when it tells none. */
  name: string
  advertisServiceUUIDs: readonly string[]
}

export interface Characteristic {
  uuid: string
  properties: BleCharacteristicProperties
}

/** Services and characteristics may be named in short: "FFE0". */
const wholeUuid = (uuid: string) =>
  (uuid.length === 4 ? `0000${uuid}-0000-1000-8000-00805F9B34FB` : uuid).toUpperCase()

/** What is called when a link is lost, by the linked devices' ids. */
const links = new Map<string, () => void>()
const stateListeners = new Set<(isOn: boolean) => void>()

function loseLink(deviceId: string) {
  const lost = links.get(deviceId)
  links.delete(deviceId)
  lost?.()
}

function changeState(isOn: boolean) {
  // Not every phone tells the end of each link then.
  if (!isOn) for (const deviceId of [...links.keys()]) loseLink(deviceId)
  for (const listener of [...stateListeners]) listener(isOn)
}

/** A web page gets none, whatever the phone has. */
export const hasBluetooth = () => Capacitor.isNativePlatform() || __IS_DEMO__

async function loadRadio(): Promise<Radio> {
  if (Capacitor.isNativePlatform()) return (await import('@capacitor-community/bluetooth-le')).BleClient
  if (__IS_DEMO__) return (await import('./demoDevices/radio')).demoRadio
  throw new Error('Bluetooth is not available in a browser')
}

/** Newer web views may call every phone "Android 10; K". */
const findsByPlace = () =>
  Capacitor.getPlatform() === 'android' && /Android (8|9|10|11)\b(?!; K\))/.test(navigator.userAgent)

async function startRadio() {
  try {
    const radio = await loadRadio()
    await radio.initialize({ androidNeverForLocation: true })
    await radio.startEnabledNotifications(changeState)
    return radio
  } catch (cause) {
    started = undefined
    if (!(cause instanceof Error && /denied/i.test(cause.message)))
      throw new BluetoothError(BluetoothFault.missing, 'not supported', { cause })
    const fault = findsByPlace() ? BluetoothFault.unlocated : BluetoothFault.forbidden
    throw new BluetoothError(fault, 'not allowed', { cause })
  }
}

/** Once in a run: another start ends all links on iOS. */
let started: Promise<Radio> | undefined

async function ask<Answer>(call: (radio: Radio) => Promise<Answer>) {
  const radio = await (started ??= startRadio())
  try {
    return await call(radio)
  } catch (cause) {
    if (cause instanceof BluetoothError) throw cause
    const isOn = await radio.isEnabled()
    const words = cause instanceof Error ? cause.message : String(cause)
    throw new BluetoothError(isOn ? BluetoothFault.notDone : BluetoothFault.off, words, { cause })
  }
}

/** Fails where Bluetooth is switched off, forbidden or missing. */
export async function openBluetoothAdapter() {
  if (!(await ask((radio) => radio.isEnabled())))
    throw new BluetoothError(BluetoothFault.off, 'not available')
}

/** Ends the search and all links, since a linked device would show in no search, and forgets what was found. */
export async function closeBluetoothAdapter() {
  await stopBluetoothDevicesDiscovery()
  known.clear()
  await Promise.all([...links.keys()].map(closeBLEConnection))
}

/** Tells when Bluetooth is switched on or off; returns the function that stops listening. */
export function onBluetoothAdapterStateChange(changed: (isOn: boolean) => void) {
  stateListeners.add(changed)
  return () => void stateListeners.delete(changed)
}

/** What each device has told of itself so far: an iPhone's first report may lack its name and services. */
const known = new Map<string, FoundDevice>()

function learn({ device: { deviceId, name }, localName, uuids = [] }: ScanResult) {
  const before = known.get(deviceId)
  const services = new Set([...(before?.advertisServiceUUIDs ?? []), ...uuids.map(wholeUuid)])
  const device = {
    deviceId,
    name: localName || before?.name || name || '',
    advertisServiceUUIDs: [...services],
  }
  if (before?.name === device.name && before.advertisServiceUUIDs.length === services.size) return before
  known.set(deviceId, device)
  return device
}

/** Tells the devices around until the search is stopped, each again as it is heard; only those with one of the services when some are named. */
export async function startBluetoothDevicesDiscovery(
  found: (device: FoundDevice) => void,
  { services = [] }: { services?: string[] } = {},
) {
  await ask(async (radio) => {
    if (findsByPlace() && !(await radio.isLocationEnabled()))
      throw new BluetoothError(BluetoothFault.unlocated, 'location is off')
    // iOS refuses a second search beside the first.
    await radio.stopLEScan()
    await radio.requestLEScan({ services: services.map(wholeUuid), allowDuplicates: true }, (report) =>
      found(learn(report)),
    )
  })
}

export async function stopBluetoothDevicesDiscovery() {
  await ask((radio) => radio.stopLEScan())
}

/** Whether this app has linked the device: phones also name those of others. */
export const isLinked = (deviceId: string) => links.has(deviceId)

/** `lost` is called once when the link ends by itself, not by `closeBLEConnection`. */
export async function createBLEConnection(deviceId: string, lost: () => void = () => {}) {
  if (!links.has(deviceId)) {
    await ask(async (radio) => {
      // It links what it has found in an earlier run only after being asked for it.
      if (Capacitor.getPlatform() === 'ios') await radio.getDevices([deviceId])
      await radio.connect(deviceId, loseLink)
    })
  }
  links.set(deviceId, lost)
}

export async function closeBLEConnection(deviceId: string) {
  const lost = links.get(deviceId)
  if (!lost) return
  links.delete(deviceId)
  try {
    await ask((radio) => radio.disconnect(deviceId))
  } catch (error) {
    links.set(deviceId, lost)
    throw error
  }
}

/** Those that any device may have, such as its name, its maker and its battery: none is what a device is for. */
const isGeneral = (uuid: string) => /^0000180[01AF]-/i.test(uuid)

async function servicesOf(deviceId: string) {
  if (!links.has(deviceId)) throw new BluetoothError(BluetoothFault.notLinked, 'no connection')
  const services = await ask((radio) => radio.getServices(deviceId))
  return services.filter(({ uuid }) => !isGeneral(uuid))
}

const isSame = (uuid: string, other: string) => wholeUuid(uuid) === wholeUuid(other)

export async function getBLEDeviceServices(deviceId: string) {
  return (await servicesOf(deviceId)).map(({ uuid }) => ({ uuid: wholeUuid(uuid) }))
}

export async function getBLEDeviceCharacteristics(
  deviceId: string,
  serviceId: string,
): Promise<Characteristic[]> {
  const service = (await servicesOf(deviceId)).find(({ uuid }) => isSame(uuid, serviceId))
  if (!service) throw new BluetoothError(BluetoothFault.notDone, 'no such service')
  return service.characteristics.map(({ uuid, properties }) => ({ uuid: wholeUuid(uuid), properties }))
}

/** Switches notification on. Whoever listens to a characteristic takes the place of who did before. */
export async function notifyBLECharacteristicValueChange(
  deviceId: string,
  serviceId: string,
  characteristicId: string,
  received: (bytes: number[]) => void,
) {
  await ask((radio) =>
    radio.startNotifications(
      deviceId,
      wholeUuid(serviceId),
      wholeUuid(characteristicId),
      ({ buffer, byteOffset, byteLength }) => received([...new Uint8Array(buffer, byteOffset, byteLength)]),
    ),
  )
}

export async function writeBLECharacteristicValue(
  deviceId: string,
  serviceId: string,
  characteristicId: string,
  bytes: readonly number[],
) {
  const characteristics = await getBLEDeviceCharacteristics(deviceId, serviceId)
  const target = characteristics.find(({ uuid }) => isSame(uuid, characteristicId))
  const place = [deviceId, wholeUuid(serviceId), wholeUuid(characteristicId)] as const
  const value = new DataView(new Uint8Array(bytes).buffer)
  await ask((radio) =>
    target?.properties.write ? radio.write(...place, value) : radio.writeWithoutResponse(...place, value),
  )
}
