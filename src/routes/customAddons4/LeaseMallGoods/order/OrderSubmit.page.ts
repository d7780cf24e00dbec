import { h } from 'vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { addressOf } from '@/modules/checkout/previewRows'
import { readOrder } from '@/modules/checkout/submitQuery'
import orderAddress from '@/modules/orderPieces/orderAddress.vue'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { InstalmentStatus, leaseMallGoodsApi, type InstalmentBankCard } from '../api'
import { askCard } from '../bank/askCard'
import { Provider, toPayPage } from '../providers'
import { instalmentOrders } from '../withTabBar'
import InstalmentPlan from './InstalmentPlan.vue'
import { asMallPreview, isOrdered } from './preview'

export default withQuery({ params: '', payType: String(Provider.alipay) }, ({ params, payType }) => {
  const page = usePage()
  const order_type = payType === String(Provider.alipay) ? Provider.alipay : Provider.card
  const isInAlipay = order_type === Provider.alipay
  const order = { ...readOrder(params), pay_type: isInAlipay ? 'anxinfu' : 'baofu' }

  async function waiting() {
    const unconfirmed = { page: 1, limit: 10, keyword: '', order_status: InstalmentStatus.unconfirmed }
    return (await leaseMallGoodsApi.getLeaseOrderList(unconfirmed, { showLoading: true })).list
  }
  /** Those from before say nothing of an order whose reply gets lost. */
  let known: number[] = []
  let card: InstalmentBankCard | undefined

  return defineCheckout({
    order,
    previews: 'once',
    preview: async (request, options) =>
      asMallPreview(await given(leaseMallGoodsApi.leasePreview(request, options))),
    create: leaseMallGoodsApi.leaseCreate,
    body({ type, data }, preview) {
      const { latitude, longitude } = addressOf(preview) ?? {}
      return { type, data: { ...data, latitude, longitude } }
    },
    async ask(preview) {
      if (!addressOf(preview)) return void toast('请选择收货地址')
      if (!isInAlipay) card = await askCard(page, { goodsId: order.goods_id ?? 0, chosen: card?.id })
      if (!card && !isInAlipay) return undefined
      known = (await waiting()).map(({ id }) => id)
      return card ? { agreement_bank_id: card.agreement_bank_id } : {}
    },
    results: (made) => ({ success: isInAlipay ? toPayPage(made) : instalmentOrders }),
    async findLost(preview) {
      const wanted = { goods_id: order.goods_id, order_type }
      const made = (await waiting()).filter(({ id }) => !known.includes(id))
      return made.some((one) => isOrdered(one, wanted, preview)) ? 'waiting' : undefined
    },
    failPage: instalmentOrders,
    remark: 'none',
    totalName: '商品小计',
    submitName: '去支付',
    delivery: (checkout) =>
      h(orderAddress, {
        address: checkout.address,
        missing: '请添加地址',
        editable: true,
        onClick: () => void checkout.goAddress(),
      }),
    panel: (_, { baofu_info, baofu_deduct_info }) =>
      payType === String(Provider.card)
        ? h(InstalmentPlan, { summary: baofu_info, plan: baofu_deduct_info, unit: '次' })
        : undefined,
  })
})
