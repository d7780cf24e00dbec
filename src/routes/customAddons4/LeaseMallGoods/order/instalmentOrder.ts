import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { InstalmentStatus, leaseMallGoodsApi, type InstalmentOrder } from '../api'
import { askCard } from '../bank/askCard'
import { jumpToAlipay, Provider } from '../providers'

type Button = OrderButton<InstalmentOrder>

export function goodsLines({ goods, num = 1 }: InstalmentOrder): OrderLine[] {
  if (!goods) return []
  return [{ goods_name: goods.goods_name || '--', pic_url: goods.pic_url, num, price: goods.price ?? 0 }]
}

/** The next one to pay, with its day where the plan tells it. */
export function nextInstalment({ nums, baofu_deduct_info }: InstalmentOrder) {
  const next = baofu_deduct_info?.[nums]
  return `第${nums + 1}期${next?.date ? `（${next.date}）` : ''}`
}

const confirmOrder: Button = {
  key: 'confirmOrder',
  name: '确认订单',
  look: 'main',
  async act({ id, goods_id }, { changed }) {
    const card = await askCard(pageInFront(), { goodsId: goods_id })
    if (!card) return
    await leaseMallGoodsApi.toPay(
      { id, agreement_bank_id: String(card.agreement_bank_id) },
      { showLoading: true },
    )
    toast('确认成功')
    await changed()
  },
}

const payEarly: Button = {
  key: 'payEarly',
  name: '提前付款',
  look: 'main',
  async act(order) {
    const page = pageInFront()
    const card = await askCard(page, { goodsId: order.goods_id, nums: nextInstalment(order) })
    if (!card) return
    const { agreement_bank_id, mobile } = card
    page.open('../bank/sendCode', { type: 2, orderId: order.id, agreement_bank_id, mobile })
  },
}

const payInAlipay: Button = {
  key: 'payInAlipay',
  name: '去付款',
  look: 'main',
  async act({ id }, { changed }) {
    const payment = await leaseMallGoodsApi.toPay({ id }, { showLoading: true })
    await jumpToAlipay(payment?.scheme)
    await changed()
  },
}

const earlyStates: number[] = [InstalmentStatus.confirmed, InstalmentStatus.underway]

export function instalmentButtons({ order_status, order_type }: InstalmentOrder): Button[] {
  const isByCard = order_type === Provider.card
  if (order_status === InstalmentStatus.unconfirmed) return [isByCard ? confirmOrder : payInAlipay]
  return isByCard && earlyStates.includes(order_status) ? [payEarly] : []
}
