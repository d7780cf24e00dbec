import { defineStockCheckout } from '@/editions/cloudStock/defineStockCheckout'
import { freightLine } from '@/editions/cloudStock/freight'
import { pickedLines } from '@/editions/cloudStock/pickedLines'
import { formatAddress, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'
import { moneyText } from '@/utils/values/money'
import { cloudStockThreeApi } from './api'

const nothing = { addr_id: 0, goods_id: 0, number: '', remark: '' }

export default withQuery({ type: '', pick_up_data: '', remarks: '' }, ({ type, pick_up_data, remarks }) => {
  const page = usePage()
  /** One goods item; a batch lies in the cart, of which the mall knows. */
  const single = type !== 'batch' && pick_up_data ? safeParseJSON(pick_up_data, nothing) : undefined
  const goods = single && { goods_id: single.goods_id, number: Number(single.number) }
  return defineStockCheckout({
    title: '提货',
    sendsTo: single?.addr_id ?? 0,
    missing: () => (goods && !(goods.number > 0) ? '数量不能为空' : undefined),
    preview: (addr_id) => cloudStockThreeApi.previewPickUp({ addr_id, ...goods }),
    shown: (preview) => ({
      goods: pickedLines(preview.group_order_goods),
      lines: { ...freightLine(preview), 运费抵扣: moneyText(preview.deduct_shipping_money ?? 0) },
      total: preview.total_pay_money,
    }),
    async create({ addressId }) {
      const sent = { addr_id: addressId, ...goods, remark: single?.remark ?? remarks }
      const made = await cloudStockThreeApi.pickUp(sent)
      page.answer('update', undefined)
      // The cashier comes only to who has stayed.
      if (page.hasLeft()) toast('订单已提交')
      return made
    },
    placed: {
      page: '/customAddons2/CloudStockThree/delivery-order',
      list: () => cloudStockThreeApi.orders({ page: 1, status: '-1' }, { showLoading: true }),
      payAgain: cloudStockThreeApi.payAgain,
    },
    refusedPage: (msg) =>
      formatAddress({ route: './payment-status', query: { type: 'insufficient_stock', msg } }),
    paidPage: () => './payment-status?type=replenish_s',
    failPage: './payment-status?type=replenish_f',
  })
})
