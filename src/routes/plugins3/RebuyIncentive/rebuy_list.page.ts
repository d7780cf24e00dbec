/*
 * Lists the orders behind one reward, with one search field for buyer, goods and order number. The
 * fixed `reward_id` and the typed keyword go to the server, which does the matching.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { rebuyApi } from './api'

export default withQuery({ reward_id: 0 }, ({ reward_id }) =>
  defineLedger({
    title: '奖励订单',
    filters: [
      {
        kind: 'search',
        placeholder: '请输入用户昵称/ID/商品名称/订单编号',
        query: (keyword) => ({ keyword }),
      },
    ],
    list: rebuyApi.orders,
    query: { reward_id },
    limit: 10,
    // Name and quantity both come from the first goods, and both are undefined when `goods` is
    // null, absent or empty.
    row: ({ user, goods, order_price, order_no }) => ({
      person: personOf(user),
      lines: {
        商品名称: goods?.[0]?.goods_name,
        商品数量: goods?.[0]?.num,
        总金额: order_price,
        订单编号: order_no,
      },
    }),
  }),
)
