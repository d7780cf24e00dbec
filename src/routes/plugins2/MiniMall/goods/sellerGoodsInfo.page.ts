import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { ListKind, miniMallApi } from '../api'
import { goodsGrid } from '../goodsGrid'
import SellerCard from '../SellerCard.vue'

export default withQuery({ user_id: 0 }, ({ user_id }) =>
  defineLedger({
    title: 'TA的商品',
    info: () => miniMallApi.seller({ user_id }),
    panel: ({ id = 0, nickname = '', avatar_url = '', address = '' }) =>
      id ? h(SellerCard, { seller: { id, nickname, avatar_url, address } }) : undefined,
    list: miniMallApi.sellerGoods,
    query: { user_id },
    filters: [{ kind: 'search', placeholder: '搜索商品名称', query: (keyword) => ({ keyword }) }],
    emptyText: '暂无商品',
    rows: (goods) => goodsGrid(goods, ListKind.shopping),
  }),
)
