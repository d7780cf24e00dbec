/*
 * Lists flash sales in three tabs, one for each sale state. The tab's `status` goes out with the
 * request and later picks the button's words, while card, button and link all open the sale's own
 * page.
 */
import { h } from 'vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { inState } from '@/modules/goods/tabState'
import { seckillPage } from '@/decorate/campaigns/seckill'
import { SaleState } from '@/utils/api/records/goods'
import { seckillApi } from './api'
import SaleLine from './SaleLine.vue'
import SoldShare from './SoldShare.vue'

/**
 * Coming sales have no entry and fall back to '立即查看' in `button`.
 */
const buttons: Record<number, string> = { [SaleState.running]: '立即抢购', [SaleState.over]: '查看商品' }

/**
 * `SeckillItem` has no `status`, yet `button` reads one from its item: it comes with this wrapper.
 */
const list = inState(seckillApi.list)

export default defineGoodsList({
  title: '限时秒杀',
  list,
  tabs: [
    { name: '抢购中', query: { status: SaleState.running } },
    { name: '即将开始', query: { status: SaleState.coming } },
    { name: '已结束', query: { status: SaleState.over } },
  ],
  card: ({ cover_pic, title, price, goods_original_price }) => ({
    picture: cover_pic,
    title,
    price,
    priceNote: '起',
    listPrice: goods_original_price,
  }),
  parts: { head: (item) => h(SaleLine, { item }), strip: (item) => h(SoldShare, { item }) },
  link: seckillPage,
  button: (item) => ({
    name: buttons[item.status] ?? '立即查看',
    goods: { id: item.goods_id ?? item.id },
    opens: seckillPage(item),
  }),
})
