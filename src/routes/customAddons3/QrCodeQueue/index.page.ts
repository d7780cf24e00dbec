import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { ActivityStatus, qrCodeQueueApi } from './api'
import { BoostByCode } from './BoostByCode'
import IndexItem from './IndexItem.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineLedger({
    title: '扫码排队',
    panel: () => h(BoostByCode),
    tabs: [
      { name: '全部' },
      { name: '未开始', query: { activity_status: ActivityStatus.coming } },
      { name: '进行中', query: { activity_status: ActivityStatus.running } },
      { name: '已结束', query: { activity_status: ActivityStatus.ended } },
    ],
    list: qrCodeQueueApi.getActivityList,
    limit: 10,
    row: (item) => h(IndexItem, { item }),
    reload: 'list',
  }),
)
