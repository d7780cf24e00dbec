import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { PlaceStatus, qrCodeQueueApi } from '../../api'
import ActivityItem from './ActivityItem.vue'
import { JoinByCode } from './JoinByCode'

export default defineLedger({
  title: '活动明细',
  panel: () => h(JoinByCode),
  tabs: [
    { name: '全部' },
    { name: '进行中', query: { scheduling_status: PlaceStatus.running } },
    { name: '已出局', query: { scheduling_status: PlaceStatus.out } },
    { name: '已结束', query: { scheduling_status: PlaceStatus.ended } },
  ],
  list: qrCodeQueueApi.getSchedulingList,
  limit: 10,
  row: (item, infos) => h(ActivityItem, { item, infos }),
  reload: 'list',
})
