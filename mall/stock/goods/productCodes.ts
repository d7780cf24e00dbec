import { refuse, slice, type Mall } from '../../engine'
import { orders, type Order } from '../orders/orders'

interface BoundCode {
  id: string
  orderNo: string
  /** Of a submitted order. */
  enteredAt?: number
}

/** The codes that products carry, by the order in which each has left. */
export class ProductCodes {
  private readonly bound = new Map<string, BoundCode>()

  constructor(private readonly mall: Mall) {}

  of(orderNo: string) {
    return [...this.bound.values()].filter((code) => code.orderNo === orderNo)
  }

  find(id: string) {
    return this.bound.get(id)
  }

  /** When the codes of an order were submitted; nothing before that. */
  enteredAt(orderNo: string) {
    return this.of(orderNo).find(({ enteredAt }) => enteredAt)?.enteredAt
  }

  bind(orderNo: string, ids: readonly string[]) {
    for (const id of ids) this.bound.set(id, { id, orderNo })
  }

  clear(orderNo: string) {
    for (const { id } of this.of(orderNo)) this.bound.delete(id)
  }

  submit(orderNo: string) {
    const codes = this.of(orderNo)
    if (!codes.length) refuse('请先扫码录入产品码')
    for (const code of codes) code.enteredAt ??= this.mall.now()
  }
}

export const productCodes = slice((mall) => {
  const codes = new ProductCodes(mall)
  const [latest] = shippedOrders(mall).filter(({ receivedAt }) => receivedAt)
  if (latest) {
    codes.bind(latest.no, ['600100001'])
    codes.submit(latest.no)
  }
  return codes
})

/** What has left with a parcel. */
export function shippedOrders(mall: Mall): Order[] {
  return mall.of(orders).all.filter((order) => mall.of(orders).shippedAt(order))
}
