import type { FoundPurifier, PhoneEvents, PurifierFilter } from '../phonePlugin'
import { pause } from '../pause'
import { giveRemote } from './remote'

/** The kits of two makers, with a scale and some purifiers nearby. */

type Heard = { [Name in keyof PhoneEvents]: (event: PhoneEvents[Name]) => void }
type Listener = { [Name in keyof PhoneEvents]: { name: Name; heard: Heard[Name] } }[keyof PhoneEvents]

const listeners = new Set<Listener>()

export async function addListener(name: Listener['name'], heard: Listener['heard']) {
  const listener = { name, heard } as Listener
  listeners.add(listener)
  return { remove: async () => void listeners.delete(listener) }
}

function tellStatus(errCode: number, baseData?: object) {
  for (const listener of [...listeners]) {
    if (listener.name === 'BluethStatus')
      listener.heard({ getWeighStatus: { status: errCode, baseData, res: { errCode } } })
  }
}

/** Each link's weighing, which ends with it or when a person takes over. */
let weighing: object | undefined
let isScaleLinked = false

const measured = { weight: 62.4, bodyFat: 27.8, muscle: 42.6, water: 50.4, bone: 2.4, visceralFat: 6 }
const weightAlone = { weight: 63.1, bodyFat: 0 }

async function weigh() {
  const mine = {}
  weighing = mine
  // The maker's kit tells a measurement twice now and then.
  for (const status of [200, 201, 204, 205, 205]) {
    await pause(1200)
    if (weighing !== mine) return
    tellStatus(status, status === 205 ? measured : undefined)
  }
}

function scaleActions() {
  const tell = (text: string, status: number, baseData?: object) => ({
    text: `体脂秤：${text}`,
    note: `状态码 ${status}`,
    value() {
      weighing = undefined
      tellStatus(status, baseData)
    },
  })
  if (!isScaleLinked) return []
  return [
    tell('正在连接', 200),
    tell('已连接', 201),
    tell('正在测量', 204),
    tell('测量完成', 205, measured),
    tell('穿鞋测量完成', 205, weightAlone),
    tell('连接失败', 500),
    tell('测量异常', 505),
    tell('连接超时', 10012),
  ]
}

export async function openBloth() {
  giveRemote(scaleActions)
  isScaleLinked = true
  void weigh()
}

export async function closeBloth() {
  isScaleLinked = false
  weighing = undefined
}

/** The mall knows the first as activated; the second is out of order and can't be; the others belong to nobody yet. */
export const purifiersAround: FoundPurifier[] = [
  { deviceId: 'F4:12:FA:00:00:01', name: '净水器 R1' },
  { deviceId: 'F4:12:FA:00:00:02', name: '净水器 R2' },
  { deviceId: 'F4:12:FA:00:00:03' },
  { deviceId: 'F4:12:FA:00:00:04', name: '净水器 R3' },
]

const filters: PurifierFilter[] = [
  { id: 'PP', name: 'PP棉滤芯', remaining: 62 },
  { id: 'RO', name: 'RO反渗透滤芯', remaining: 85 },
  { id: 'CB', name: '后置活性炭滤芯', remaining: 8 },
]

let purifier: string | undefined
const purifierActions = () => (purifier ? [{ text: '关掉净水器', value: disconnectPurifier }] : [])

export async function findPurifiers() {
  await pause(2000)
  return { devices: purifiersAround.filter(({ deviceId }) => deviceId !== purifier) }
}

export async function connectPurifier({ deviceId }: FoundPurifier) {
  await pause(600)
  purifier = deviceId
  giveRemote(purifierActions)
}

export async function disconnectPurifier() {
  if (!purifier) return
  purifier = undefined
  for (const listener of [...listeners]) if (listener.name === 'purifierDisconnected') listener.heard({})
}

export const readPurifierFilterIds = async () => ({ ids: filters.map(({ id }) => id) })

export async function readPurifierFilters({ ids }: { ids: string[] }) {
  await pause(300)
  const isActive = purifier !== purifiersAround[1]?.deviceId
  return { status: Number(isActive), filters: filters.filter(({ id }) => ids.includes(id)) }
}

/** Kits that nobody has used, for the next test. */
export function resetKits() {
  listeners.clear()
  weighing = purifier = undefined
  isScaleLinked = false
}
