import type { InstalmentGoodsConfig, InstalmentPayJump } from './api'
import { openOtherApp } from '@/platform/apps'
import { formatAddress, handOver } from '@/platform/pages'
import { toast } from '@/platform/toast'

/** Who lends the money, as orders have it in `order_type` and pages in `payType`; goods and requests name them. */
export const Provider = { alipay: 1, card: 2 } as const

export const cardProviderName = '微信分期购'

export interface ProviderChoice {
  name?: string
  value: number
  icon: string
}

/** The providers that a goods is offered with, in the mall's order. */
export function offeredProviders({ pay_type, baofu_diy_name, anxinfu_diy_name }: InstalmentGoodsConfig) {
  return (pay_type ?? []).map((type): ProviderChoice =>
    type === 'baofu'
      ? { name: baofu_diy_name, value: Provider.card, icon: 'icon-details_weixin' }
      : { name: anxinfu_diy_name, value: Provider.alipay, icon: 'icon-zhifubaozhifu' },
  )
}

/** Opens the payment in Alipay, which tells the mall alone what has come of it. */
export async function jumpToAlipay(scheme = '') {
  if (!(await openOtherApp(scheme))) toast('跳转失败')
}

/** The page that opens Alipay for a new order, and waits for the payment. */
export const toPayPage = ({ scheme = '', order_no = '' }: InstalmentPayJump) =>
  formatAddress({
    route: '/customAddons4/LeaseMallGoods/order/toPay',
    // Only who comes from the order is sent on to Alipay, and once.
    query: { alipayUrl: scheme, orderNo: order_no, jump: handOver(scheme) },
  })
