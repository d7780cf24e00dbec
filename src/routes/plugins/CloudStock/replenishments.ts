import { cloudStockApi } from '@/editions/cloudStock/api'
import type { OrderLine } from '@/modules/orderPieces/orderLine'
import { handleTime } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** What one payment has bought, alike for one goods item and for a cart. */
interface PaidStock {
  orders: { goods: OrderLine; lines: { 订单编号: string; 创建时间: string; 支付时间: string } }[]
  total: Amount
  reduction: Amount
  paid: Amount
}

const lineOf = (
  { cover_pic, ...goods }: { cover_pic?: string; goods_name?: string; price?: Amount } = {},
  num: number,
) => ({
  goods_name: goods.goods_name,
  price: goods.price,
  pic_url: cover_pic,
  num,
})

export async function replenishment(trade_id: number): Promise<PaidStock> {
  const order = await cloudStockApi.replenishment({ trade_id })
  const lines = {
    订单编号: order.order_no,
    创建时间: handleTime(order.created_at),
    支付时间: handleTime(order.pay_time),
  }
  return {
    orders: [{ goods: lineOf(order, order.num), lines }],
    total: order.order_money,
    reduction: order.rand_fee,
    paid: order.pay_fee,
  }
}

export async function batchReplenishment(batch_order_id: number): Promise<PaidStock> {
  const { list, trade } = await cloudStockApi.batchReplenishment({ batch_order_id })
  return {
    orders: list.map(({ goods, num, order_no, created_at_text }) => ({
      goods: lineOf(goods, num),
      lines: { 订单编号: order_no, 创建时间: created_at_text, 支付时间: trade.pay_time_text },
    })),
    total: trade.total_fee,
    reduction: trade.rand_fee,
    paid: trade.pay_fee,
  }
}
