import type { ExpressInfo } from '@/modules/orders/parcelApi'
import type { Mall } from '../../engine'
import { hourMs, timeText } from '../../engine/format'
import { orders, type Order } from './orders'

export const carriers = [
  { code: 'SF', name: '顺丰速运', express_id: 1 },
  { code: 'ZTO', name: '中通快递', express_id: 2 },
  { code: 'YTO', name: '圆通速递', express_id: 3 },
] as const

const journey = [
  [0, '揽收', '【杭州市】青禾生活馆已发货，快件已揽收'],
  [5, '运输中', '【嘉兴市】快件已离开嘉兴转运中心'],
  [16, '运输中', '【杭州市】快件已到达杭州西湖营业点'],
  [20, '派送中', '【杭州市】快递员正在为您派送，请保持电话畅通'],
] as const

interface Shipment {
  id: number
  /** Of the goods: each line travels in a parcel of its own. */
  pictures: readonly string[]
  shippedAt: number
  isReceived: boolean
  waybill?: Order['waybill']
}

export function parcelsFor(
  { id, pictures, shippedAt, isReceived, waybill }: Shipment,
  mall: Mall,
): ExpressInfo[] {
  return pictures.map((pic_url, index) => {
    const carrier = carriers[index % carriers.length] ?? carriers[0]
    const leftAt = shippedAt + index * hourMs
    const steps = journey
      .map(([hours, state, words]) => ({ state, words, at: leftAt + hours * hourMs }))
      .filter(({ at }) => at <= mall.now())
      .toReversed()
    return {
      pic_url,
      status: isReceived ? '已签收' : steps[0]?.state,
      express_name: waybill?.carrier ?? carrier.name,
      express_no: waybill?.number ?? `${carrier.code}${id}${String(1000 + index)}`,
      list: { Traces: steps.map(({ words, at }) => ({ AcceptStation: words, AcceptTime: timeText(at) })) },
    }
  })
}

/** A parcel with several goods shows the first. */
function partsOf({ id, price, shipments = [], receivedAt }: Order, mall: Mall) {
  return shipments.flatMap(({ at: shippedAt, waybill, counts }) => {
    const packed = price.lines.filter((_, line) => counts[line])
    const pictures = packed.slice(0, 1).map(({ picture }) => picture)
    return parcelsFor({ id, pictures, shippedAt, isReceived: receivedAt > 0, waybill }, mall)
  })
}

export function parcelsOf(order: Order, mall: Mall) {
  if (order.shipments) return partsOf(order, mall)
  const shippedAt = mall.of(orders).shippedAt(order)
  if (!shippedAt) return []
  const pictures = order.price.lines.map(({ picture }) => picture)
  return parcelsFor({ ...order, pictures, shippedAt, isReceived: Boolean(order.receivedAt) }, mall)
}
