import { liveData } from './liveData'
import type { DiyBlock, Length } from './types'

export interface BroadcastData {
  /** Orders asked for. */
  dataNumber?: number
  /** From how many days back. */
  daysNumber?: number
  /** 1: real orders; 2: made up by the mall. */
  dataType?: number
  title?: string
  paddingTop?: Length
  paddingBottom?: Length
}

/** Nobody's whole name is told to others. */
export function shortName(name?: string | null) {
  const letters = [...String(name ?? '')]
  return letters.length > 2 ? `${letters.slice(0, 2).join('')}**` : letters.join('')
}

const units = [
  [86_400, '天前'],
  [3600, '小时前'],
  [60, '分钟前'],
  [1, '秒前'],
] as const

export function sinceText(seconds: number) {
  // The phone's clock and the server's may differ a little.
  const passed = Math.max(0, seconds)
  const [size, word] = units.find(([from]) => passed >= from) ?? units[3]
  return `${Math.floor(passed / size)}${word}`
}

export async function latestOrders({ data }: DiyBlock<BroadcastData>) {
  const { dataNumber = 5, daysNumber, dataType } = data
  const reply = await liveData({
    site: 0,
    component: 'order-broadcast',
    identify: 'order_broadcast',
    limit: dataNumber,
    params: { daysNumber, is_virtual: Number(dataType) === 2 ? 1 : 0 },
  })
  return reply?.[0] ?? []
}
