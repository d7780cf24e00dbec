import { h } from 'vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { leaseMallApi } from './api'
import HeldRights from './HeldRights.vue'
import { leaseShelf } from './leaseShelf'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineGoodsList({
    ...leaseShelf('activity'),
    title: '活动',
    panel: () => h(HeldRights),
    list: leaseMallApi.activityGoods,
    limit: 10,
  }),
)
