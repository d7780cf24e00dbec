import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import MarketTabBar from './MarketTabBar.vue'

export default defineLedger({
  title: '我的',
  head: () => ({
    tiles: [
      { name: '我买到的', icon: 'bag-o', opens: './order/sellerOrder' },
      { name: '我卖出的', icon: 'balance-list-o', opens: './order/buyerOrderList' },
      { name: '我的商品', icon: 'shop-o', opens: './goods/myGoodsList' },
      { name: '我的出价', icon: 'gold-coin-o', opens: './goods/myBidList' },
    ],
  }),
  panel: () => h('div', h(MarketTabBar)),
})
