import { cloudStockApi } from '@/editions/cloudStock/api'
import { defineStockCheckout } from '@/editions/cloudStock/defineStockCheckout'
import { freightLine } from '@/editions/cloudStock/freight'
import { pickedLines } from '@/editions/cloudStock/pickedLines'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { accepted } from '@/utils/server/failure'
import { orderQuery, readOrder } from './orderQuery'

export default withQuery(orderQuery, (query) => {
  const { goods, missing } = readOrder(query)
  return defineStockCheckout({
    title: '提货到线下',
    sendsTo: query.address_id,
    missing,
    preview: (addr_id) => cloudStockApi.previewPickUp({ addr_id, ...goods }),
    shown: (preview) => ({
      goods: pickedLines(preview.group_order_goods),
      lines: freightLine(preview),
      total: preview.total_pay_money,
      isFree: !(Number(preview.pay_money) > 0),
    }),
    async create({ preview, addressId, password }) {
      const { pay_money } = preview
      const order = { addr_id: addressId, ...goods, password, remark: query.remark, pay_money }
      const reply = await cloudStockApi.pickOffline.reply(order, { showLoading: true })
      const trade = await accepted(reply)
      toast(reply.msg)
      return trade
    },
    placed: {
      page: '/plugins/CloudStock/extractGoods',
      list: () => cloudStockApi.list({ page: 1, limit: 10 }, { showLoading: true }),
      payAgain: cloudStockApi.payAgain,
    },
    paidPage: () => '/plugins/CloudStock/deliverySuccess?type=pickup',
    failPage: '/plugins/CloudStock/deliverySuccess?type=replenish_f',
  })
})
