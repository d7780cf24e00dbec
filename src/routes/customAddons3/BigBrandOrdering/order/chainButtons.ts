/*
 * Decides which buttons an order of a chain carries and what each does. The status picks the
 * buttons; each `act` gets the order, and two of them also take helpers from the order page to
 * settle a call or open the cashier.
 */
import type { OrderButton } from '@/modules/orders/orderButtons'
import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import { brandFoodApi, ChainOrderStatus, type ChainOrder } from '../api'
import TakeCode from './TakeCode.vue'

type Button = OrderButton<ChainOrder>

const cancel: Button = {
  key: 'cancel',
  name: '取消订单',
  async act({ id, order_status }, { settle }) {
    const isPaid = order_status === ChainOrderStatus.paid
    const content = isPaid ? '确定取消订单吗？已支付的款项将原路退回。' : '确定取消订单吗？'
    // The call is made only after the person agrees; a declined question changes nothing.
    if (await askModal({ content })) await settle(brandFoodApi.cancel.reply({ id }))
  },
}

const pay: Button = {
  key: 'pay',
  name: '去支付',
  look: 'main',
  async act({ id, total_pay_price = 0 }, { openCashier }) {
    // Serves twice: for the first payment data, and for the cashier to fetch it anew.
    const renew = () => brandFoodApi.toPay({ id })
    await openCashier({ ...(await renew()), renew }, total_pay_price)
  },
}

const takeCode: Button = {
  key: 'takeCode',
  name: '取餐码',
  look: 'main',
  act: (order) => openDialog(TakeCode, { order }),
}

/** What can be done with an order: until the chain has begun it can be cancelled. */
export function chainButtons({ order_status, takeCode: code, qrdata }: ChainOrder): Button[] {
  // Status goes before code: an unpaid or paid order shows no code even if it has one.
  if (order_status === ChainOrderStatus.unpaid) return [cancel, pay]
  if (order_status === ChainOrderStatus.paid) return [cancel]
  return code || qrdata ? [takeCode] : []
}
