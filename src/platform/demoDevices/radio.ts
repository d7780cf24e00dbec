import type { BleCharacteristicProperties, BleService, ScanResult } from '@capacitor-community/bluetooth-le'
import { pause } from '../pause'
import type { Radio } from '../radio'
import { uuid, type DemoDevice } from './device'
import { moxibustionDevices } from './moxibustion'
import { giveRemote } from './remote'
import { scales } from './scales'
import { trainers } from './trainers'

/** Plays the phone's radio as the plugin does, whose identifiers are in lower case. */

class Nearby {
  isOn = true
  lost?: (deviceId: string) => void
  readonly listeners = new Map<string, (value: DataView) => void>()

  constructor(readonly device: DemoDevice) {}

  readonly send = (bytes: number[]) => {
    for (const listener of [...this.listeners.values()]) listener(new DataView(new Uint8Array(bytes).buffer))
  }

  unlink() {
    const { lost } = this
    this.lost = undefined
    this.listeners.clear()
    lost?.(this.device.deviceId)
  }

  switch() {
    this.isOn = !this.isOn
    if (!this.isOn) this.unlink()
  }
}

const layOut = () => [...trainers(), ...moxibustionDevices(), ...scales()].map((device) => new Nearby(device))

let nearby = layOut()

let isOn = true
let stateChanged: (isOn: boolean) => void = () => {}
/** Each search has one of its own: a late find belongs to nobody. */
let search: object | undefined

function switchBluetooth() {
  isOn = !isOn
  search = undefined
  if (!isOn) for (const each of nearby) each.unlink()
  stateChanged(isOn)
}

const remoteActions = () => [
  { text: isOn ? '关闭手机蓝牙' : '打开手机蓝牙', value: switchBluetooth },
  ...nearby
    .filter((each) => each.lost)
    .flatMap((each) =>
      Object.entries(each.device.buttons ?? {}).map(([text, press]) => ({
        text,
        note: each.device.name,
        value: () => press(each.send),
      })),
    ),
  ...nearby
    .filter((each) => each.lost || !each.isOn)
    .map((each) => ({
      text: `${each.isOn ? '关掉' : '打开'} ${each.device.name}`,
      note: each.device.display?.(),
      value: () => each.switch(),
    })),
]

const noProperties: BleCharacteristicProperties = {
  broadcast: false,
  read: false,
  writeWithoutResponse: false,
  write: false,
  notify: false,
  indicate: false,
  authenticatedSignedWrites: false,
}

const serviceOf = ({ uuid, characteristics }: DemoDevice['services'][number]): BleService => ({
  uuid,
  characteristics: Object.entries(characteristics).map(([uuid, can]) => ({
    uuid,
    properties: { ...noProperties, ...Object.fromEntries(can.map((property) => [property, true])) },
    descriptors: [],
  })),
})

/** Those that any device may have. */
const generalServices: DemoDevice['services'] = [
  { uuid: uuid('1800'), characteristics: {} },
  { uuid: uuid('180a'), characteristics: { [uuid('2a29')]: ['read'] } },
  { uuid: uuid('180f'), characteristics: { [uuid('2a19')]: ['read', 'notify'] } },
]

/** As an iPhone hears a device: its name and its services may come later, one without the other, and be left out again. */
function reportsOf({ deviceId, name: localName, uuids }: DemoDevice): ScanResult[] {
  const told = [{}, { localName }, { uuids }, { localName, uuids }, {}]
  return told.map((part) => ({ device: { deviceId }, ...part }))
}

function linked(deviceId: string) {
  const found = nearby.find(({ device, lost }) => device.deviceId === deviceId && lost)
  if (!found) throw new Error('Not connected to device.')
  return found
}

/** A linked device that has the characteristic, by the whole identifiers. */
function reached(deviceId: string, service: string, characteristic: string) {
  const found = linked(deviceId)
  const { characteristics } = found.device.services.find(({ uuid }) => uuid === service.toLowerCase()) ?? {}
  if (!characteristics?.[characteristic.toLowerCase()]) throw new Error('Characteristic not found.')
  return found
}

async function write(deviceId: string, service: string, characteristic: string, { buffer }: DataView) {
  await pause(50)
  const { device, send } = reached(deviceId, service, characteristic)
  device.written?.([...new Uint8Array(buffer)], send)
}

export const demoRadio: Radio = {
  initialize: async () => {},
  // Asked by every page that uses the radio.
  async isEnabled() {
    giveRemote(remoteActions)
    return isOn
  },
  isLocationEnabled: async () => true,
  async startEnabledNotifications(changed) {
    stateChanged = changed
  },
  async requestLEScan({ services = [], allowDuplicates }, found) {
    if (!isOn) throw new Error('Starting the search failed.')
    const mine = {}
    search = mine
    const isAsked = ({ uuids }: Pick<ScanResult, 'uuids'>) =>
      !services.length || services.some((service) => uuids?.includes(service.toLowerCase()))
    const inReach = nearby.filter(({ device }) => isAsked(device))
    inReach.forEach((each, index) => {
      const reports = reportsOf(each.device).filter(isAsked)
      reports.slice(0, allowDuplicates ? undefined : 1).forEach((report, place) =>
        setTimeout(
          () => {
            if (search === mine && each.isOn && !each.lost) found(report)
          },
          400 * (index + 1) + 50 * place,
        ),
      )
    })
  },
  async stopLEScan() {
    search = undefined
  },
  getDevices: async (deviceIds) => deviceIds.map((deviceId) => ({ deviceId })),
  async connect(deviceId, lost = () => {}) {
    const found = nearby.find(({ device }) => device.deviceId === deviceId)
    await pause(found?.isOn ? 500 : 3000)
    if (!isOn || !found?.isOn) throw new Error('Connection timeout.')
    found.lost = lost
    const { leavesAfter } = found.device
    if (leavesAfter) setTimeout(() => found.lost === lost && found.unlink(), leavesAfter)
  },
  async disconnect(deviceId) {
    await pause(50)
    nearby.find(({ device }) => device.deviceId === deviceId)?.unlink()
  },
  getServices: async (deviceId) => [...generalServices, ...linked(deviceId).device.services].map(serviceOf),
  async startNotifications(deviceId, service, characteristic, received) {
    const { device, listeners, send } = reached(deviceId, service, characteristic)
    listeners.set(`${service} ${characteristic}`, received)
    setTimeout(() => device.heard?.(send), 300)
  },
  write,
  writeWithoutResponse: write,
}

/** A radio that nobody has used, for the next test. */
export function resetRadio() {
  for (const each of nearby) each.unlink()
  nearby = layOut()
  isOn = true
  search = undefined
}
