import { mallApi } from '@/utils/api'
import { orderApi } from '@/utils/api/orders'
import { OrderStatus } from '@/utils/api/records/order'
import type { CreatedOrder, OrderPreview, OrderRecord } from '@/utils/api/records/order'
import { accepted } from '@/utils/failure'
import { exactAdd } from '@/utils/util'
import { addressOf, sortedLines } from './previewRows'

const textOf = (lines: { goods_id: number; attr: number; num: number }[]) =>
  lines
    .map(({ goods_id, attr, num }) => `${goods_id}-${attr}x${num}`)
    .sort()
    .join()

const orderText = ({ detail }: OrderRecord) =>
  textOf(detail.map(({ goods_id, goods_attr_id: attr, num }) => ({ goods_id, attr, num })))

/**
 * What a create call has made whose reply was lost: the unpaid orders of the same goods, price and receiver, one for
 * each merchant, with a new trade for them. Nothing when the call never arrived.
 */
export async function findLostOrder(preview: OrderPreview): Promise<CreatedOrder | undefined> {
  const receiver = addressOf(preview)
  const { list } = await accepted(
    orderApi.list({ page: 1, limit: 10, order_status: OrderStatus.unpaid }, { showLoading: true }),
  )
  const candidates = list.filter(({ mobile }) => !mobile || !receiver || mobile === receiver.mobile)
  const found = preview.group_order_goods.map((group) => {
    const wanted = textOf(
      sortedLines(group).map(({ goods_id, attr_id: attr, num }) => ({ goods_id, attr, num })),
    )
    return candidates.find((order) => orderText(order) === wanted)
  })
  const orders = found.filter((order) => order !== undefined)
  if (!orders.length || orders.length < found.length) return undefined
  const price = orders.reduce((sum, { pay_money }) => exactAdd(sum, pay_money), 0)
  if (price !== Number(preview.pay_money ?? preview.total_pay_money)) return undefined
  const order_ids = orders.map(({ id }) => id)
  const trade = await accepted(mallApi.order.toPay({ id: order_ids }, { showLoading: true }))
  return { transaction: { ...trade, order_ids }, surplus_second: orders[0]?.payment_remaining_seconds }
}
