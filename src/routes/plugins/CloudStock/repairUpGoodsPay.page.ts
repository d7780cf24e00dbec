import { cloudStockApi, type FillPreview } from '@/editions/cloudStock/api'
import { defineStockCheckout } from '@/editions/cloudStock/defineStockCheckout'
import { freightLine } from '@/editions/cloudStock/freight'
import { batchReductionHint } from '@/editions/cloudStock/replenishment'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { orderQuery, readOrder } from './orderQuery'

const totalOf = ({ total_amount }: FillPreview) => total_amount?.replenish_price ?? 0

export default withQuery(orderQuery, (query) => {
  const { goods, missing } = readOrder(query)
  const stock = { addr_id: query.address_id, ...goods }
  return defineStockCheckout({
    title: '批量补货',
    missing,
    preview: () => cloudStockApi.previewFill(stock),
    shown: (preview) => ({
      goods: (preview.goods_list ?? []).map(({ goods_info, num }) => ({
        goods_name: goods_info?.goods_name,
        pic_url: goods_info?.cover_pic,
        price: goods_info?.price,
        num,
      })),
      lines: freightLine(preview),
      total: totalOf(preview),
      due: preview.total_pay_money,
      hint: batchReductionHint(preview, totalOf(preview)),
    }),
    create: ({ preview, password }) =>
      cloudStockApi.batchFill(
        { ...stock, password, remark: query.remark, pay_money: totalOf(preview) },
        { showLoading: true },
      ),
    paidPage: ({ is_enable_rand_fee, batch_order_id }) =>
      is_enable_rand_fee === 1
        ? formatAddress({ route: '/plugins/CloudStock/replenish_order_detail', query: { batch_order_id } })
        : '/plugins/CloudStock/deliverySuccess?type=replenish_s',
    failPage: '/plugins/CloudStock/deliverySuccess?type=replenish_f',
  })
})
