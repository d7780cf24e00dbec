import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { groupOrderRebateApi } from './api'

/** The orders that have earned one reward. */
export default withQuery({ id: 0 }, ({ id }) =>
  defineLedger({
    title: '奖励详情',
    list: async () => ({ list: await groupOrderRebateApi.getRewardDetail({ id }) }),
    unpaged: true,
    row: ({ order, goods }) => ({
      title: order && `订单编号 ${order.order_no || '--'}`,
      time: handleTime(order?.created_at),
      person: personOf(order?.user),
      goods: goods?.map(({ cover_pic, goods_name, goods_num }) => ({
        pic_url: cover_pic,
        goods_name,
        note: `数量：${goods_num || 0}`,
      })),
      lines: { 商品实付款: order ? `¥${order.pay_money || 0}` : '' },
    }),
  }),
)
