import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import EntryList from '@/modules/records/EntryList.vue'
import { withTabBar } from '../withTabBar'

const folder = '/customAddons3/QrCodeQueue/personal'
const userList = [
  { name: '活动明细', icon: 'orders-o', opens: `${folder}/activity/list` },
  { name: '助力次数', icon: 'fire-o', opens: `${folder}/assistance/list` },
  { name: '奖励明细', icon: 'gold-coin-o', opens: `${folder}/reward/list` },
]

export default withTabBar(
  defineLedger({
    title: '个人中心',
    head: () => ({}),
    panel: () => h(EntryList, { entries: userList }),
  }),
)
