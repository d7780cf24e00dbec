import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { miniMallApi } from '../api'
import OwnGoodsCard from '../OwnGoodsCard.vue'

export default defineLedger({
  title: '我的商品',
  list: miniMallApi.own,
  tabs: [
    { name: '全部' },
    { name: '在售中', query: { is_on_sale: 1 } },
    { name: '已下架', query: { is_on_sale: 0 } },
  ],
  row: (goods) => h(OwnGoodsCard, { goods }),
  emptyText: '暂无商品',
})
