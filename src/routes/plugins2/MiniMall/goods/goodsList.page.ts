import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { useRootStore } from '@/store/root'
import { ListKind, miniMallApi } from '../api'
import { goodsGrid } from '../goodsGrid'
import MarketHead from '../MarketHead.vue'

const kinds = [
  { name: '共享商品', status: ListKind.shared },
  { name: '购物商品', status: ListKind.shopping },
  { name: '填表有奖', status: ListKind.form },
  { name: '我的关注', status: ListKind.followed },
]

export default defineLedger({
  title: '商品列表',
  panel: () => h(MarketHead),
  keepsFilters: true,
  reload: 'list',
  tabs: kinds.map(({ name, status }) => ({
    name,
    own: ledgerList({
      list: (query: Parameters<typeof miniMallApi.list>[0]) =>
        miniMallApi.list({ ...query, city: useRootStore().location?.city }),
      query: { status },
      filters: [{ kind: 'search', placeholder: '搜索商品名称', query: (keyword: string) => ({ keyword }) }],
      emptyText: '暂无商品',
      rows: (goods) => goodsGrid(goods, status),
    }),
  })),
})
