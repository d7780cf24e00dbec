/*
 * Lists the draws, 5 to a page, under tabs that filter by their state; the first tab sends no
 * state and so gets all.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { DrawStatus, luckDrawApi } from './api'
import LuckItem from './LuckItem.vue'

export default defineLedger({
  title: '幸运抽奖',
  list: luckDrawApi.getLuckDrawApiList,
  limit: 5,
  tabs: [
    { name: '全部' },
    { name: '进行中', query: { draw_status: DrawStatus.running } },
    { name: '已结束', query: { draw_status: DrawStatus.ended } },
    { name: '未开始', query: { draw_status: DrawStatus.coming } },
  ],
  // Ties an item to its campaign, so that a result drawn in it stays there when newer ones push it
  // down.
  key: ({ id }) => id,
  row: (info) => h(LuckItem, { info, isList: true }),
})
