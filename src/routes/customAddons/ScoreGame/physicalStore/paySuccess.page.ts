/*
 * Tells that the order is paid and leads on to the orders or the shop. The amounts and the shop's
 * id come as JSON in the `params` query.
 */
import type { ScoreShopOrder } from '@/editions/scoreGame/orderApi'
import { scoreOrderAmounts } from '@/editions/scoreGame/scoreOrder'
import { defineResult } from '@/modules/result/defineResult'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'

/** One use of a service card has paid the order. */
export default withQuery({ params: '' }, ({ params }) => {
  // The shop's id is split off for the way back; the rest goes to `scoreOrderAmounts`.
  const { shop_id, ...amounts } = safeParseJSON<Partial<ScoreShopOrder> & { shop_id?: number }>(params, {})
  return defineResult({
    title: '支付结果',
    // Compared with undefined so that a `pay_money` of 0 still shows the amounts. Without a
    // `shop_id` the way back leads to the list of shops.
    result: () => ({
      look: 'done',
      title: '支付成功',
      text: '已使用次卡支付，请等待理疗师接单',
      lines: amounts.pay_money === undefined ? undefined : scoreOrderAmounts(amounts),
      buttons: [
        { name: '查看订单', leads: './orderList' },
        { name: '返回店铺', leads: shop_id ? `./storeDetails?shop_id=${shop_id}` : './storeList' },
      ],
    }),
  })
})
