/*
 * Lists the goods bought again behind one reward, searchable by name. The `reward_id` from the
 * address goes along as the fixed part of the query, beside the search's keyword.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { moneyText } from '@/utils/values/money'
import { rebuyApi } from './api'

export default withQuery({ reward_id: 0 }, ({ reward_id }) =>
  defineLedger({
    title: '复购商品',
    filters: [{ kind: 'search', placeholder: '请输入商品名称', query: (keyword) => ({ keyword }) }],
    list: rebuyApi.goods,
    query: { reward_id },
    limit: 10,
    // A row without `num` reads as a quantity of 0.
    row: ({ pic_url, goods_name, goods_price, num = 0 }) => ({
      goods: [{ pic_url, goods_name, note: `复购数量：${num}`, price: moneyText(goods_price) }],
    }),
  }),
)
